import { Keyboard } from 'react-native';
import { useTimeout } from '@/components/theme/timerHooks';
import { KEYBOARD_DISMISS_DELAY } from '../constants';

/** Hides the keyboard once all digits are typed. */
export const useKeyboardDismissal = (text: string, fullLength: number) =>
  useTimeout(() => Keyboard.dismiss(), text.length === fullLength && KEYBOARD_DISMISS_DELAY);
