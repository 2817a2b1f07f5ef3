import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { Modal, View, type ViewStyle } from 'react-native';
import { getFocusedField } from './focusedField.web';
import type { ModalWindowProps } from './ModalWindow';
import { WindowContent } from './WindowContent';

/**
 * On the handheld an open window takes the scans and the back key at once, and gives both back the moment it
 * closes. The browser's modal does so only after its animations, and then hands the focus to the field that
 * had it before, even when another field has taken it meanwhile. So the modal gets no animation of its own
 * here, and the focus is handed back below.
 */
export function ModalWindow({
  visible,
  animationType = 'slide',
  transparent,
  children,
  ...props
}: ModalWindowProps) {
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
    <Modal animationType="none" transparent {...props}>
      {/* The modal focuses the first element that it can: better the page than one of its buttons. */}
      <View style={[PAGE, ENTRIES[animationType ?? 'none']]} tabIndex={-1}>
        <WindowContent backgroundColor={transparent ? undefined : 'white'}>{children}</WindowContent>
      </View>
    </Modal>
  );
}

/** Styles that only the browser knows. */
type BrowserStyle = ViewStyle & Record<string, unknown>;

const PAGE: ViewStyle = { flex: 1, outlineColor: 'transparent' };

const enter = (from: object, to: object): BrowserStyle => ({
  animationDuration: '250ms',
  animationKeyframes: [{ from, to }],
  animationTimingFunction: 'cubic-bezier(0.215, 0.61, 0.355, 1)',
});

const ENTRIES = {
  fade: enter({ opacity: 0 }, { opacity: 1 }),
  none: undefined,
  slide: enter({ transform: 'translateY(100%)' }, { transform: 'translateY(0%)' }),
};
