import { type ReactNode, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { Modal, StyleSheet, View, type ViewStyle } from 'react-native';
import { getFocusedField } from './focusedField.web';

export interface ModalWindowProps {
  visible: boolean;
  onRequestClose: () => void;
  transparent?: boolean;
  testID?: string;
  children?: ReactNode;
}

/**
 * On the handheld an open window takes the scans and the back key at once, and gives both back the moment it
 * closes. The browser's modal does so only after its animations, and then hands the focus to the field that
 * had it before, even when that one is gone or another was opened. So it gets no animation of its own here,
 * and the focus is handed back below.
 */
export function ModalWindow({ visible, ...props }: ModalWindowProps) {
  const [wasVisible, setWasVisible] = useState(false);
  const focusedBefore = useRef<HTMLElement | null>(null);
  if (visible !== wasVisible) {
    setWasVisible(visible);
    if (visible) focusedBefore.current = getFocusedField();
  }

  useLayoutEffect(() => {
    if (visible) focusedBefore.current?.blur();
  }, [visible]);
  useEffect(() => {
    if (!visible) return;
    return () => {
      if (!getFocusedField()) focusedBefore.current?.focus();
    };
  }, [visible]);

  if (!visible) return null;
  return (
    <Modal animationType="none" {...props}>
      <View style={[styles.page, slideIn]}>{props.children}</View>
    </Modal>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });

const slideIn: ViewStyle & Record<string, unknown> = {
  animationDuration: '250ms',
  animationTimingFunction: 'cubic-bezier(0.215, 0.61, 0.355, 1)',
  animationKeyframes: [{ from: { transform: 'translateY(100%)' }, to: { transform: 'translateY(0%)' } }],
};
