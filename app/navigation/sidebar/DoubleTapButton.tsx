import { type ReactNode, useRef } from 'react';
import { Pressable, type StyleProp, type ViewStyle } from 'react-native';
import { takesRepeats } from '@/platform/strayPress';

const LONGEST_PAUSE_MS = 1000;

interface Props {
  onDoubleTap: () => void;
  style?: StyleProp<ViewStyle>;
  testId?: string;
  children: ReactNode;
}

export function DoubleTapButton({ onDoubleTap, style, testId, children }: Props) {
  const lastPress = useRef(0);
  const onPress = () => {
    const now = Date.now();
    const isSecond = now - lastPress.current < LONGEST_PAUSE_MS;
    lastPress.current = now;
    if (isSecond) onDoubleTap();
  };
  return (
    <Pressable onPress={onPress} ref={takesRepeats} style={style} testID={testId}>
      {children}
    </Pressable>
  );
}
