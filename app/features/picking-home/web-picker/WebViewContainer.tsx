import { type ReactElement, useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Defaults, ScreenNamesForInstrumentation } from '@/core/logging/analyticsVocabulary';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { useClose } from '@/core/navigation/useCloseScreen';
import { useHardwareBackHandler } from '@/core/navigation/useHardwareBackHandler';
import { onAuthRevoked } from '@/core/session/sessionService';
import type { AppDispatch } from '@/core/store/store';
import { useSelectorWrapper } from '@/core/store/storeHooks';
import { EVENT_TYPE } from '@/core/webview/eventTypes';
import {
  sendBackPressBtnEventToWeb,
  sendCustomNativeEventToWeb,
  setWebViewRef,
  type WebViewRef,
  webEventDataToSend,
} from '@/core/webview/webViewBridge';
import { hostEvents } from '@/platform/hostModules';
import type { HostEvents } from '@/platform/hostModuleTypes';
import type { WebViewHandle } from '@/platform/WebView';
import { CustomizedWebView } from './CustomizedWebView';
import { makeHostBridge } from './hostBridge';
import { getPageHeaders, getStorageScript, type PageIdentity } from './pageIdentity';
import { selectResults, sharedBridge } from './sharedBridge';

interface Props extends PageIdentity {
  dispatch: AppDispatch;
  url: string;
  manufacturer: string;
  setErrorMsg: (message: string) => void;
  renderLoading: () => ReactElement;
}

const { ORDER_SUMMARY_PICKER_PAGE } = ScreenNamesForInstrumentation;
const { logClick } = createScreenEvents(ORDER_SUMMARY_PICKER_PAGE, Defaults.CONTEXT);

function passPrinterStatus(webViewRef: WebViewRef, { eventName }: HostEvents['PRINTER_STATUS']) {
  if (webViewRef.current) {
    sendCustomNativeEventToWeb(webViewRef, webEventDataToSend(EVENT_TYPE.PRINTER_STATUS, eventName));
    return;
  }
  recordNREvent({
    eventName: NR_EVENT_NAMES.WEBVIEW_INSTANCE_LOST_PRINTER_EVENT,
    printerDetails: JSON.stringify(eventName ?? ''),
  });
}

/** Hosts one page of the web picker, from its first request to its end. */
export function WebViewContainer({
  dispatch,
  url,
  manufacturer,
  setErrorMsg,
  renderLoading,
  ...identity
}: Props) {
  const close = useClose();
  const webViewRef = useRef<WebViewHandle>(null);
  const takesBackKey = useRef(false);
  const canGoBack = useRef(false);
  const results = useSelectorWrapper(selectResults);
  // A changed source would load the page again.
  const [source] = useState(() => ({ uri: url, headers: getPageHeaders(identity, manufacturer) }));

  useEffect(() => setWebViewRef(webViewRef), []);

  useEffect(() => {
    const subscriptions = [
      hostEvents.addListener(EVENT_TYPE.EVENT_GTM_TAG_NAME, (event) =>
        logClick(ORDER_SUMMARY_PICKER_PAGE, event),
      ),
      hostEvents.addListener(EVENT_TYPE.PRINTER_STATUS, (event) => passPrinterStatus(webViewRef, event)),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, []);

  useHardwareBackHandler(() => {
    if (takesBackKey.current) {
      sendBackPressBtnEventToWeb(webViewRef);
      return true;
    }
    if (!webViewRef.current || !canGoBack.current) return false;
    webViewRef.current.goBack();
    return true;
  });

  const navigateBackToLogin = useCallback(() => dispatch(onAuthRevoked()), [dispatch]);
  const { storeId, user } = identity;
  const mobile = user?.mobile;
  const rootObj = useMemo(() => {
    const hostBridge = makeHostBridge({
      webViewRef,
      storeId,
      mobile,
      close,
      navigateBackToLogin,
      setTakesBackKey: (isWanted) => {
        takesBackKey.current = isWanted;
      },
    });
    return { ...hostBridge, ...sharedBridge };
  }, [storeId, mobile, close, navigateBackToLogin]);

  return (
    <CustomizedWebView
      injectedJavaScript={getStorageScript(identity)}
      navigateBackToLogin={navigateBackToLogin}
      ref={webViewRef}
      renderLoading={renderLoading}
      results={results}
      rootObj={rootObj}
      setCanGoBack={(isPossible) => {
        canGoBack.current = isPossible;
      }}
      setErrorMsg={setErrorMsg}
      source={source}
      style={styles.fill}
      whitelistedUrls={[url]}
    />
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
