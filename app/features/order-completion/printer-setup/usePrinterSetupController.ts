import { useState } from 'react';
import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { Constants } from '@/core/config/constants';
import { Defaults, ScreenNamesForInstrumentation } from '@/core/logging/analyticsVocabulary';
import { LoggerUtil } from '@/core/logging/loggerUtil';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { useClose } from '@/core/navigation/useCloseScreen';
import { useHardwareBackHandler } from '@/core/navigation/useHardwareBackHandler';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { useRunOnce } from '@/core/utils/timerHooks';
import { EVENT_TYPE } from '@/core/webview/eventTypes';
import { performPrinterSetup } from '@/orders/billing/billPrinting';
import { isAndroid, osName } from '@/platform/device';
import { hostEvents } from '@/platform/hostModules';
import { PRINTER_SETUP_TEXTS } from '../texts';

const { PRINTER_SETUP_PAGE } = ScreenNamesForInstrumentation;
const { logClick } = createScreenEvents(PRINTER_SETUP_PAGE, Defaults.CONTEXT);

/** Only the close button leads away. */
const ignoreBackKey = () => true;

function openPrinterSetup(close: () => void) {
  if (!isAndroid) {
    LoggerUtil.logErrorEvent(Object.assign(new Error(osName), { name: 'Platform not supported' }));
    close();
    return;
  }
  try {
    performPrinterSetup();
  } catch (error) {
    LoggerUtil.logErrorEvent(error);
    BottomSnackBar(ERROR_TEXTS.SOMETHING_WENT_WRONG);
  }
}

export function usePrinterSetupController() {
  const close = useClose();
  const [password, setPassword] = useState('');
  const [error, setError] = useState('');
  useHardwareBackHandler(ignoreBackKey);
  useRunOnce(() => {
    const subscription = hostEvents.addListener(EVENT_TYPE.EVENT_GTM_TAG_NAME, ({ eventName, eventValue }) =>
      logClick(PRINTER_SETUP_PAGE, { eventName, eventValue }),
    );
    return () => subscription.remove();
  });

  return {
    password,
    error,
    close,
    onChange(text: string) {
      setPassword(text);
      setError('');
    },
    confirm() {
      setPassword('');
      if (password === Constants.printerSettingsPassword) openPrinterSetup(close);
      else setError(PRINTER_SETUP_TEXTS.INCORRECT_PASSWORD);
    },
  };
}
