import { type ReactElement, type RefObject, useEffect, useMemo, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { ObjectNames } from '@/core/logging/analyticsVocabulary';
import { LoggerUtil } from '@/core/logging/loggerUtil';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { countLogouts } from '@/core/network/logouts';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { safeJsonParse } from '@/core/utils/jsonUtils';
import { format } from '@/core/utils/stringUtils';
import { useTimeout } from '@/core/utils/timerHooks';
import { getWebviewTimeout } from '@/core/webview/pageTimeout';
import { type PageError, WebView, type WebViewHandle } from '@/platform/WebView';
import { isFromPickerPage, makeInterfaceScript, type PageCall } from './pageScripts';

/** Methods of the app that a page may call. They get the values that the page passes. */
export type PageMethods = Record<string, (...values: never[]) => unknown>;

interface Props {
  ref: RefObject<WebViewHandle | null>;
  /** The methods of the page's global object `Android`. */
  rootObj: PageMethods;
  /** What the page's calls return, by method name. Methods that only return a value aren't in `rootObj`. */
  results: Record<string, unknown>;
  source: { uri: string; headers: Record<string, string> };
  whitelistedUrls: string[];
  /** Runs in every page once it has loaded. */
  injectedJavaScript: string;
  style?: StyleProp<ViewStyle>;
  setErrorMsg: (message: string) => void;
  setCanGoBack: (canGoBack: boolean) => void;
  navigateBackToLogin: () => void;
  renderLoading: () => ReactElement;
}

/** A browser reports an address with its quotes encoded. */
const encodeQuotes = (address: string) => address.replace(/"/g, '%22');

/** Only the failure of the page itself counts, not that of its pictures or of pages that it leads to. */
export const shouldProcessError = ({ url }: Pick<PageError, 'url'>, whitelistedUrls: string[]) =>
  whitelistedUrls.some((prefix) => encodeQuotes(url).startsWith(encodeQuotes(prefix)));

/** The web view of a page, with its way into the app. */
export function CustomizedWebView({
  ref,
  rootObj,
  results,
  whitelistedUrls,
  injectedJavaScript,
  setErrorMsg,
  setCanGoBack,
  navigateBackToLogin,
  ...props
}: Props) {
  const [timeoutMs] = useState(getWebviewTimeout);
  const [logoutsBefore] = useState(countLogouts);
  const [isLoading, setIsLoading] = useState(true);
  useTimeout(() => {
    const message = format(ERROR_TEXTS.WEB_VIEW_ERROR_TIMEOUT, timeoutMs);
    recordNREvent({
      eventName: ObjectNames.WEBVIEW_LOADING_TIMEOUT_EVENT,
      data: { description: message },
    });
    setErrorMsg(message);
  }, isLoading && timeoutMs);

  const interfaceScript = useMemo(
    () => makeInterfaceScript(Object.keys(rootObj), results),
    [rootObj, results],
  );
  // The page that is open learns of new results, too.
  useEffect(() => ref.current?.injectJavaScript(interfaceScript), [interfaceScript, ref]);

  const onError = (error: PageError) => {
    if (!shouldProcessError(error, whitelistedUrls)) return;
    const { description, statusCode } = error;
    recordNREvent({
      eventName: ObjectNames.WEBVIEW_LOADING_ERROR_EVENT,
      webViewStatusCode: statusCode ?? '',
      data: { description },
    });
    if (statusCode === undefined) setErrorMsg(ERROR_TEXTS.CHECK_NETWORK_CONNECTIVITY);
    else if (statusCode === 401) navigateBackToLogin();
    else setErrorMsg(`Error Code: ${statusCode}`);
  };

  const receive = (text: string, address: string, sender: string) => {
    // After a logout the page lives on until its screen is out of sight, and could lead away from the login.
    if (!isFromPickerPage(address, sender) || countLogouts() > logoutsBefore) return;
    const message = safeJsonParse<PageCall>(text);
    const method = message && Object.entries(rootObj).find(([name]) => name === message.call)?.[1];
    if (!method) return;
    try {
      // JSON has turned what the page left out into null, which no default value covers.
      method(...((message.values ?? []).map((value) => value ?? undefined) as never[]));
    } catch (error) {
      LoggerUtil.logErrorEvent(error);
    }
  };

  return (
    <WebView
      {...props}
      // Android can miss the start of a page, and with it the first script.
      loadedScript={interfaceScript + injectedJavaScript}
      onError={onError}
      onLoadEnd={() => {
        setIsLoading(false);
        ref.current?.requestFocus();
      }}
      onLoadProgress={(canGoBack = false) => setCanGoBack(canGoBack)}
      onMessage={receive}
      ref={ref}
      startScript={interfaceScript}
    />
  );
}
