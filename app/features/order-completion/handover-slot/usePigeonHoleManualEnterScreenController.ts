import { useMemo, useState } from 'react';
import { Keyboard } from 'react-native';
import { navigate, useRouteWrapper } from '@/core/navigation/navigationService';
import { useLeaveWhen } from '@/core/navigation/screenFocus';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useCloseScreen } from '@/core/navigation/useCloseScreen';
import { generateRandomDigits } from '@/core/utils/numberUtils';
import {
  canShowInvalidPigeonHoleOtpError,
  PIGEON_HOLE_MAX_LENGTH,
  PIGEON_HOLE_OTP_MAX_LENGTH,
} from '../handoverSlotRules';
import { useHandoverSlotViewModel } from './useHandoverSlotViewModel';

/** What the keypad has typed, and where it types now: into the code, or into the number. */
interface Entry {
  otp: string;
  pigeonHoleNumber: string;
  isOTPFocussed: boolean;
  showKeyboard: boolean;
}

const NOTHING_TYPED: Entry = { otp: '', pigeonHoleNumber: '', isOTPFocussed: true, showKeyboard: true };

function typeDigit(entry: Entry, digit: string, shownCode: string): Entry {
  if (!entry.isOTPFocussed) {
    const pigeonHoleNumber = (entry.pigeonHoleNumber + digit).slice(0, PIGEON_HOLE_MAX_LENGTH);
    return { ...entry, pigeonHoleNumber };
  }
  const otp = (entry.otp + digit).slice(0, PIGEON_HOLE_OTP_MAX_LENGTH);
  // The right code leads on to the number at once.
  return { ...entry, otp, isOTPFocussed: otp !== shownCode };
}

export function usePigeonHoleManualEnterScreenController(randomOtp?: string) {
  const close = useCloseScreen();
  const { orderId } = useRouteWrapper<typeof ScreenNames.PIGEON_HOLE_MANUAL_ENTER_SCREEN>().params;
  const { orderJobId } = useHandoverSlotViewModel();
  // If the flow is about another order by now, the scanning screen below, which takes the number, closes too.
  useLeaveWhen(orderId !== orderJobId, close);
  const [randomotp] = useState(() => randomOtp || generateRandomDigits(PIGEON_HOLE_OTP_MAX_LENGTH));
  const [entry, setEntry] = useState(NOTHING_TYPED);
  const { otp, pigeonHoleNumber, isOTPFocussed } = entry;
  const canShowError = canShowInvalidPigeonHoleOtpError(randomotp, otp);

  // The keypad is drawn again only when these change.
  const keys = useMemo(
    () => ({
      handleKeyPress: (digit: string) => setEntry((typed) => typeDigit(typed, digit, randomotp)),
      handleBackPress: () =>
        setEntry((typed) => ({ ...typed, [typed.isOTPFocussed ? 'otp' : 'pigeonHoleNumber']: '' })),
      handleSubmit() {
        // Takes the focus away: a tap on a field that still had it would not show the keypad again.
        Keyboard.dismiss();
        setEntry((typed) => ({ ...typed, showKeyboard: false }));
      },
    }),
    [randomotp],
  );
  const focus = (isCode: boolean) => () =>
    setEntry((typed) => ({ ...typed, isOTPFocussed: isCode, showKeyboard: true }));

  return {
    ...entry,
    ...keys,
    randomotp,
    canShowError,
    enablePlaceButton: pigeonHoleNumber !== '' && !canShowError,
    isPigeonHoleFocussed: !isOTPFocussed,
    handleOTPFocussed: focus(true),
    handlePigeonHoleFocussed: focus(false),
    onBack: close,
    /** The scanning screen below goes on with the number. */
    handlePlace: () => navigate(ScreenNames.PIGEON_HOLE_SCANNING_SCREEN, { orderId, pigeonHoleNumber }),
  };
}
