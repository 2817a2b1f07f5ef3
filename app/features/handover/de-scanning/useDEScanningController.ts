import { useEffect, useState } from 'react';
import { navigateScreen, replaceCurrentScreen } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useCloseScreen } from '@/core/navigation/useCloseScreen';
import { HTTPStatusCode } from '@/core/network/networkTypes';
import { useRequest } from '@/core/requests/useRequest';
import { useDispatchWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import { checkCameraPermission } from '@/core/webview/cameraPermission';
import { goHomeWithoutOrders } from '../handoverNavigation';
import { updateHandoverScannedText } from '../handoverReducer';
import {
  DeIdentifier,
  getErrorMessageOnScan,
  getLookupErrorTexts,
  HANDOVER_IN_PROGRESS,
  identifyDe,
} from '../handoverRules';
import { getHandoverOrderApiController } from '../handoverService';
import { type HandoverErrorText, type HandoverScannedText, SCANNED_TYPE } from '../types';
import { recordLookupFailed, recordOrdersFound } from './lookupEvents';

/** What the camera area shows. */
export const DeScanningViewState = {
  CAMERA_OPEN: 'CAMERA_OPEN',
  LOADING: 'LOADING',
  SCAN_ERROR: 'SCAN_ERROR',
  SCAN_COMPLETE: 'SCAN_COMPLETE',
  /** Nothing: the code is typed. */
  DISABLE_SCAN_VIEW: 'DISABLE_SCAN_VIEW',
} as const;
type DeScanningViewState = (typeof DeScanningViewState)[keyof typeof DeScanningViewState];

const { CAMERA_OPEN, LOADING, SCAN_ERROR, SCAN_COMPLETE, DISABLE_SCAN_VIEW } = DeScanningViewState;
const CODE_LENGTHS: readonly number[] = [DeIdentifier.HANDOVER_CODE_LENGTH, DeIdentifier.DE_ID_LENGTH];

interface LookupError {
  texts: HandoverErrorText;
  /** Another handler serves this delivery executive (DE): there is nothing to scan again. */
  isTaken: boolean;
}

export function useDEScanningController() {
  const dispatch = useDispatchWrapper();
  const tid = useSelectorWrapper(({ Auth }) => Auth.tid);
  const storeId = useSelectorWrapper(({ Auth }) => Auth.storeId);
  const mobile = useSelectorWrapper(({ Auth }) => Auth.user?.mobile ?? '');
  const wasCode = useSelectorWrapper(
    ({ HandoverFlow }) => HandoverFlow.scannedText?.type === SCANNED_TYPE.HANDOVER_ID,
  );
  const [view, setView] = useState<DeScanningViewState>(CAMERA_OPEN);
  const [error, setError] = useState<LookupError | null>(null);
  const [typedText, setTypedText] = useState('');
  const [isTypedLookup, setTypedLookup] = useState(false);
  const close = useCloseScreen();

  useEffect(() => {
    checkCameraPermission(storeId, mobile);
  }, [storeId, mobile]);

  const { run: lookUp, isLoading } = useRequest(
    async (live, scanned: HandoverScannedText, isTyped: boolean) => {
      setTypedLookup(isTyped);
      const getError = (httpStatus?: number, statusCode?: number | null): LookupError => ({
        texts: getLookupErrorTexts(!isTyped, scanned, httpStatus, statusCode),
        isTaken: statusCode === HANDOVER_IN_PROGRESS,
      });
      const request = getHandoverOrderApiController(
        tid,
        scanned.value,
        scanned.type === SCANNED_TYPE.HANDOVER_ID,
        storeId,
        dispatch,
        live((firstOrderId, _count, orders) => {
          recordOrdersFound(scanned, isTyped, firstOrderId, orders);
          setView(SCAN_COMPLETE);
          replaceCurrentScreen(ScreenNames.HANDLER_ORDER_DETAILS_SCREEN, { disableLoadData: true });
        }),
        live((_isFailure, httpStatus, statusCode) => {
          if (httpStatus === HTTPStatusCode.NOT_FOUND) {
            goHomeWithoutOrders();
            return;
          }
          setError(getError(httpStatus, statusCode));
          recordLookupFailed(scanned, isTyped, httpStatus, statusCode);
        }),
      );
      // Stored before the answer comes, since the next screen uses it to fetch the orders again.
      dispatch(updateHandoverScannedText(scanned));
      await request;
      // After HTTP 403 neither callback has run, and an open camera would read the same code again.
      live(() => setError((told) => told ?? getError()))();
    },
    { latest: true },
  );

  const getViewState = () => {
    if (error) return SCAN_ERROR;
    return view === CAMERA_OPEN && isLoading ? LOADING : view;
  };

  return {
    viewState: getViewState(),
    isManualEntry: view === DISABLE_SCAN_VIEW,
    error,
    setTypedText,
    canConfirm: CODE_LENGTHS.includes(typedText.length) && !(isLoading && isTypedLookup),
    isConfirming: isLoading && isTypedLookup,
    close,
    openManualEntry: () => setView(DISABLE_SCAN_VIEW),
    scan(text: string) {
      const scanned = identifyDe(text, true);
      if (scanned) lookUp(scanned, false);
      else setError({ texts: getErrorMessageOnScan(true, wasCode), isTaken: false });
    },
    confirm() {
      const typed = identifyDe(typedText, false);
      if (typed) lookUp(typed, true);
    },
    closeError() {
      if (error?.isTaken) navigateScreen(ScreenNames.HANDLER_HOME_SCREEN);
      setError(null);
      setView(CAMERA_OPEN);
    },
  };
}
