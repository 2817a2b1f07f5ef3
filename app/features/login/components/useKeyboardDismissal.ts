import { Keyboard } from 'react-native';
import { useNavigationWrapper } from '@/core/navigation/navigationService';
import { useTimeout } from '@/core/utils/timerHooks';
import { KEYBOARD_DISMISS_DELAY } from '../constants';

/** Hides the keyboard once all digits are typed, unless the worker is typing on the next screen already. */
export function useKeyboardDismissal(text: string, fullLength: number) {
  const navigation = useNavigationWrapper();
  useTimeout(
    () => {
      if (navigation.isFocused()) Keyboard.dismiss();
    },
    text.length === fullLength && KEYBOARD_DISMISS_DELAY,
  );
}
