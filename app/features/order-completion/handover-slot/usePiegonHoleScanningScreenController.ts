import { useEffect, useState } from 'react';
import { ObjectNames, ScreenNamesForInstrumentation } from '@/core/logging/analyticsVocabulary';
import { createScreenEvents } from '@/core/logging/screenEvents';
import {
  navigate,
  useIsFocusedWrapper,
  useNavigationWrapper,
  useRouteWrapper,
} from '@/core/navigation/navigationService';
import { useLeaveWhen } from '@/core/navigation/screenFocus';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useCloseScreen } from '@/core/navigation/useCloseScreen';
import { validatePiegonHole } from '../handoverSlotRules';
import { HANDOVER_SLOT_TEXTS } from '../texts';
import { useHandoverSlotViewModel } from './useHandoverSlotViewModel';
import { useMarkReady } from './useMarkReady';

/** What lies over the scan prompt. */
export const IPigeonHoleScanPopupType = {
  NONE: '',
  ERROR: 'ERROR',
  SUCCESS: 'SUCCESS',
  OPTIONS: 'OPTIONS',
} as const;
export type IPigeonHoleScanPopupType =
  (typeof IPigeonHoleScanPopupType)[keyof typeof IPigeonHoleScanPopupType];

interface ScanPopup {
  type: IPigeonHoleScanPopupType;
  /** The pigeon hole scanned or typed last. Its sheet still shows it while sliding away. */
  value: string;
}

const { NONE, ERROR, SUCCESS, OPTIONS } = IPigeonHoleScanPopupType;

export function usePiegonHoleScanningScreenController() {
  const close = useCloseScreen();
  const { orderId, pigeonHoleNumber } =
    useRouteWrapper<typeof ScreenNames.PIGEON_HOLE_SCANNING_SCREEN>().params;
  const navigation = useNavigationWrapper();
  const { orderJobId } = useHandoverSlotViewModel();
  const scanEvents = createScreenEvents(ScreenNamesForInstrumentation.PIGEON_WHOLE_SCAN, orderJobId);
  const issueEvents = createScreenEvents(ScreenNamesForInstrumentation.SCANNING_ISSUE, orderJobId);
  const [showPopup, setShowPopup] = useState<ScanPopup>({ type: NONE, value: '' });
  const marking = useMarkReady(orderId);
  const isFocused = useIsFocusedWrapper();
  // The app's state names one order for this flow. If that has changed, this screen would mark the wrong one.
  useLeaveWhen(orderId !== orderJobId, close);

  const show = (type: IPigeonHoleScanPopupType) => setShowPopup(({ value }) => ({ type, value }));
  const toggleErrorPopup = (isOpen: boolean) => show(isOpen ? ERROR : NONE);
  const toggleSuccessPopup = (value: string) => (value ? setShowPopup({ type: SUCCESS, value }) : show(NONE));

  // Manual entry leads back here with what was typed.
  useEffect(() => {
    if (!pigeonHoleNumber) return;
    navigation.setParams({ pigeonHoleNumber: undefined });
    setShowPopup({ type: SUCCESS, value: pigeonHoleNumber });
  }, [pigeonHoleNumber, navigation]);

  return {
    ...marking,
    isFocused,
    showPopup,
    onBack: close,
    toggleErrorPopup,
    toggleSuccessPopup,

    // While the order is being marked ready, no other pigeon hole can be typed or scanned for it.
    toggleScanIssuePopup(isOpen: boolean) {
      if (!marking.loading) show(isOpen ? OPTIONS : NONE);
    },
    onScan(text: string) {
      if (marking.loading) return;
      const code = text.trim();
      const isValid = validatePiegonHole(code);
      if (isValid) toggleSuccessPopup(code);
      else toggleErrorPopup(true);
      scanEvents.logClick(ObjectNames.SCAN, {
        msg: isValid
          ? HANDOVER_SLOT_TEXTS.PIGEON_HOLE_SCANNED_SUCCESSFULLY
          : HANDOVER_SLOT_TEXTS.PIGEON_HOLE_SCANNING_ISSUE,
        orderId: orderJobId,
      });
    },
    openManualEntry(reason: string) {
      issueEvents.logClick(ObjectNames.MANUAL_SLOT, { issue: reason, orderID: orderJobId });
      show(NONE);
      navigate(ScreenNames.PIGEON_HOLE_MANUAL_ENTER_SCREEN, { orderId: orderJobId });
    },
  };
}
