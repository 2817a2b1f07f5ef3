import { useState } from 'react';
import { Keyboard } from 'react-native';
import type { EventValue } from '@/core/logging/analyticsEvents';
import { Defaults, ObjectNames, ScreenNamesForInstrumentation } from '@/core/logging/analyticsVocabulary';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { useCloseScreen } from '@/core/navigation/useCloseScreen';
import { isRequestFailed } from '@/core/network/networkModule';
import { useRequest } from '@/core/requests/useRequest';
import { useDispatchWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import { TEXTS } from '@/core/texts/texts';
import { fetchBagReturnAPI } from '../handoverService';
import { CameraType } from '../scanRules';

const { CAMERA_OPEN, ENTER_MANUAL_VIEW, LOADING, SCAN_ERROR, SCAN_SUCCESS } = CameraType;
const { BAG_RETURNED_FAILED, BAG_RETURNED_SUCCESS, RETURN_REUSABLE_BAG_SCAN } = ScreenNamesForInstrumentation;
const { SOME_THING_WENT_WRONG, WRONG_QR_CODE_ENTERED, WRONG_QR_CODE_SCANNED } = TEXTS.HANDOVER_FLOW;

const recordReturn = (screen: string, value: EventValue) =>
  createScreenEvents(screen, Defaults.CONTEXT).logImpression(ObjectNames.RETURN_BAG, value);

export function useBagReturnController() {
  const dispatch = useDispatchWrapper();
  const tid = useSelectorWrapper(({ Auth }) => Auth.tid);
  const [view, setView] = useState<CameraType>(CAMERA_OPEN);
  const [isTorchOff, setTorchOff] = useState(true);
  const [qrCodeText, setQrCodeText] = useState('');
  const [errorMessage, setErrorMessage] = useState('');
  const close = useCloseScreen();

  const { run: returnBag, isLoading } = useRequest(async (live, code: string, isScanned: boolean) => {
    // Shown unless an answer brings a better message.
    setErrorMessage(SOME_THING_WENT_WRONG);
    recordReturn(RETURN_REUSABLE_BAG_SCAN, code);
    await fetchBagReturnAPI(
      tid,
      code,
      dispatch,
      live(() => {
        setView(SCAN_SUCCESS);
        recordReturn(BAG_RETURNED_SUCCESS, code);
      }),
      live((err, answer) => {
        const isWrong = isScanned ? WRONG_QR_CODE_SCANNED : WRONG_QR_CODE_ENTERED;
        setErrorMessage(err || (isRequestFailed(answer) ? SOME_THING_WENT_WRONG : isWrong));
        setView(SCAN_ERROR);
        recordReturn(BAG_RETURNED_FAILED, { barcode: code, err, isAPIError: true });
      }),
    );
    live(() => {
      // Keeps the text if the worker has typed the next bag's code meanwhile.
      setQrCodeText((typed) => (typed.trim() === code ? '' : typed));
      // After HTTP 403 neither callback has run, and an open camera would read the same bag again.
      setView((shown) => (shown === LOADING ? SCAN_ERROR : shown));
    })();
  });

  const submit = (text: string, isScanned: boolean) => {
    // The last bag is still being returned. A loading sign would wrongly suggest that the new one is sent.
    if (isLoading) return;
    Keyboard.dismiss();
    const code = text.trim();
    setView(code ? LOADING : CAMERA_OPEN);
    if (code) returnBag(code, isScanned);
  };

  return {
    view,
    isTorchOff,
    toggleFlashLight: () => setTorchOff(!isTorchOff),
    errorMessage,
    close,
    scan: (text: string) => submit(text, true),
    scanAgain: () => setView(CAMERA_OPEN),
    input: {
      qrCodeText,
      setQrCodeText,
      btnLoading: isLoading,
      isManualEnterModeOpen: view === ENTER_MANUAL_VIEW,
      setCameraState: setView,
      onBarcodeScan: (text: string) => submit(text, false),
    },
  };
}
