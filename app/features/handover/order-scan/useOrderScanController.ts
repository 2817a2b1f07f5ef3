import { useState } from 'react';
import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { ObjectNames, ScreenNamesForInstrumentation } from '@/core/logging/analyticsVocabulary';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { useRouteWrapper } from '@/core/navigation/navigationService';
import { useScreenTimeout } from '@/core/navigation/screenFocus';
import type { ScreenNames } from '@/core/navigation/screenNames';
import { useCloseScreen } from '@/core/navigation/useCloseScreen';
import { isRequestFailed } from '@/core/network/networkModule';
import { useRequest } from '@/core/requests/useRequest';
import { useDispatchWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import { TEXTS } from '@/core/texts/texts';
import { checkIfNoBillFlow, validateBarcodeAndQrCode } from '../handoverRules';
import { fetchScanOrderBillAPI } from '../handoverService';
import {
  BARCODE_LENGTH_FOR_BAG_SCAN,
  BARCODE_LENGTH_FOR_ORDER_SCAN,
  CameraType,
  validateScannedBarcode,
} from '../scanRules';

const CLOSE_DELAY_MS = 1000;
const NO_BAGS: readonly string[] = [];
const { CAMERA_OPEN, ENTER_MANUAL_VIEW, LOADING, SCAN_ERROR, SCAN_SUCCESS } = CameraType;

/** Why the alert shows. A request that failed says nothing against what was scanned. */
export type ScanFault = 'wrong' | 'refused' | 'failed';

const NO_PARAMS = { orderJobId: '', bags: 0, pigeonHoleSlot: '' };

export function useOrderScanController() {
  const dispatch = useDispatchWrapper();
  const { params } = useRouteWrapper<typeof ScreenNames.HANDLER_ORDER_SCAN_SCREEN>();
  const { orderJobId, bags, pigeonHoleSlot } = { ...NO_PARAMS, ...params };
  const tid = useSelectorWrapper(({ Auth }) => Auth.tid);
  const stored = useSelectorWrapper(({ HandoverFlow }) =>
    HandoverFlow.orders.find(({ order_job_id }) => order_job_id === orderJobId),
  );
  const [order, setOrder] = useState(stored);
  const [view, setView] = useState<CameraType>(CAMERA_OPEN);
  const [fault, setFault] = useState<ScanFault>('wrong');
  const [typedText, setTypedText] = useState('');
  const close = useCloseScreen();

  // Keeps the last record of the order, since the list may lose it while its bill is being scanned.
  if (stored && stored !== order) setOrder(stored);
  const isNoBill = checkIfNoBillFlow(order) ?? false;
  const bagQrCodes = order?.packaging_bag_qr_codes ?? NO_BAGS;
  const codeLength = isNoBill ? BARCODE_LENGTH_FOR_BAG_SCAN : BARCODE_LENGTH_FOR_ORDER_SCAN;

  const { logClick } = createScreenEvents(ScreenNamesForInstrumentation.HANDLER_BILL_SCAN_SCREEN, orderJobId);
  const recordOutcome = (text: string, isScanned: boolean, success: boolean) =>
    logClick(isScanned ? ObjectNames.BILL_SCAN : ObjectNames.ENTER_ORDER_ID, {
      success,
      order_id: orderJobId,
      order_id_scanned: text,
      ...(!success && { bill_generation_disabled: isNoBill, order_bags: bagQrCodes }),
    });

  const showFault = (found: ScanFault) => {
    setFault(found);
    setView(SCAN_ERROR);
  };

  const { run: reportScan, isLoading } = useRequest(async (live, text: string, isScanned: boolean) => {
    if (isScanned) setView(LOADING);
    // Holds unless an answer gives another reason.
    setFault('failed');
    await fetchScanOrderBillAPI(
      tid,
      orderJobId,
      dispatch,
      live(() => {
        setView(SCAN_SUCCESS);
        recordOutcome(text, isScanned, true);
      }),
      live((message, answer) => {
        // What was typed stays, for another try.
        if (isScanned) showFault(isRequestFailed(answer) ? 'failed' : 'refused');
        else if (!message) BottomSnackBar(TEXTS.HANDOVER_FLOW.SOME_THING_WENT_WRONG);
        recordOutcome(text, isScanned, false);
      }),
    );
    // After HTTP 403 neither callback has run, and an open camera would read the same bill again.
    live(() => setView((shown) => (shown === LOADING ? SCAN_ERROR : shown)))();
  });

  const check = (text: string, isScanned: boolean) => {
    if (validateScannedBarcode(text, isScanned, orderJobId, isNoBill, order)) {
      reportScan(text, isScanned);
    } else {
      showFault('wrong');
      recordOutcome(text, isScanned, false);
    }
  };

  useScreenTimeout(close, view === SCAN_SUCCESS && CLOSE_DELAY_MS);

  return {
    view,
    fault,
    orderJobId,
    bags,
    pigeonHoleSlot,
    isNoBill,
    bagQrCodes,
    codeLength,
    setTypedText,
    canConfirm: typedText.length === codeLength && !isLoading,
    isLoading,
    close,
    openManualEntry: () => setView(ENTER_MANUAL_VIEW),
    handleModalClose() {
      // After a refusal a new scan would be refused too. The list of orders shows what has changed.
      if (fault === 'refused') close();
      else setView(CAMERA_OPEN);
    },
    confirm: () => check(typedText, false),
    scan(read: string) {
      const text = read.trim();
      if (!text) return;
      if (isNoBill || validateBarcodeAndQrCode(text, BARCODE_LENGTH_FOR_ORDER_SCAN, true)) {
        check(text, true);
        return;
      }
      // Other codes on the bill and around it: the camera goes on looking.
      logClick(ObjectNames.WRONG_BILL_SCAN, {
        success: false,
        order_to_be_scan: orderJobId,
        order_id_scanned: text,
        bill_generation_disabled: isNoBill,
        order_bags: bagQrCodes,
      });
    },
  };
}
