import { useImperativeHandle, useRef, useState } from 'react';
import { type TurboModule, TurboModuleRegistry } from 'react-native';
import { WebView as DeviceWebView } from 'react-native-webview';
import type { BlankPageProps, WebViewProps } from './webViewTypes';

export type * from './webViewTypes';

const ANY_ORIGIN = ['*'];
/** Draws nothing over the page with which the device itself reports a failure. */
const renderNothing = () => <></>;

/** A page from the network, as part of a screen. */
export function WebView({
  ref,
  source,
  startScript,
  loadedScript,
  onMessage,
  onLoadProgress,
  onError,
  ...props
}: WebViewProps) {
  const view = useRef<DeviceWebView>(null);
  // Set from the start: the page's first message may come before `onLoadStart`.
  const shownAddress = useRef(source.uri);
  /**
   * Android ends a page's process when memory is short, as a rule while the app is away. The view then stays
   * blank, so a new one is made.
   */
  const [lostViews, setLostViews] = useState(0);

  useImperativeHandle(
    ref,
    () => ({
      injectJavaScript: (script) => view.current?.injectJavaScript(script),
      goBack: () => view.current?.goBack(),
      requestFocus: () => view.current?.requestFocus(),
    }),
    [],
  );

  return (
    <DeviceWebView
      {...props}
      allowsInlineMediaPlayback
      androidLayerType="hardware"
      injectedJavaScript={loadedScript}
      injectedJavaScriptBeforeContentLoaded={startScript}
      javaScriptEnabled
      key={lostViews}
      mediaPlaybackRequiresUserAction={false}
      onError={({ nativeEvent: { url, description } }) => onError({ url, description })}
      onHttpError={({ nativeEvent: { url, description, statusCode } }) =>
        onError({ url, description, statusCode })
      }
      onLoadProgress={({ nativeEvent }) => onLoadProgress(nativeEvent.canGoBack)}
      onLoadStart={({ nativeEvent }) => {
        shownAddress.current = nativeEvent.url;
      }}
      onMessage={({ nativeEvent: { data, url } }) => onMessage(data, shownAddress.current, url)}
      onRenderProcessGone={() => {
        shownAddress.current = source.uri;
        setLostViews((count) => count + 1);
      }}
      originWhitelist={ANY_ORIGIN}
      ref={view}
      renderError={renderNothing}
      sharedCookiesEnabled
      source={source}
      startInLoadingState
      thirdPartyCookiesEnabled
    />
  );
}

interface CookieStore extends TurboModule {
  clearCookies(onCleared: () => void): void;
}

/** Deletes all cookies. The pages share them with the app's own requests, which `Networking` sends. */
const clearCookies = (onCleared: () => void) =>
  TurboModuleRegistry.getEnforcing<CookieStore>('Networking').clearCookies(onCleared);

/**
 * An empty page that runs one script. Then all cookies are deleted: Android would send them when it asks for
 * the next page, in place of the cookie that the app sets.
 */
export function BlankPage({ address, script, onDone }: BlankPageProps) {
  const html = `<script>${script};window.ReactNativeWebView.postMessage('done')</script>`;
  return (
    <DeviceWebView
      onMessage={() => clearCookies(onDone)}
      originWhitelist={ANY_ORIGIN}
      source={{ html, baseUrl: address }}
    />
  );
}
