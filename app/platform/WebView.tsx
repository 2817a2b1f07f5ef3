import { useImperativeHandle, useRef } from 'react';
import { WebView as DeviceWebView } from 'react-native-webview';
import type { WebViewProps } from './webViewTypes';

export type * from './webViewTypes';

const ANY_ORIGIN = ['*'];
/** Leaves the device's own page about the failure in sight. */
const renderNothing = () => <></>;

/** A page from the network, as part of a screen. */
export function WebView({
  ref,
  startScript,
  loadedScript,
  onMessage,
  onLoadProgress,
  onError,
  ...props
}: WebViewProps) {
  const view = useRef<DeviceWebView>(null);
  const shownAddress = useRef('');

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
      mediaPlaybackRequiresUserAction={false}
      onError={({ nativeEvent: { url, description } }) => onError({ url, description })}
      onHttpError={({ nativeEvent: { url, description, statusCode } }) =>
        onError({ url, description, statusCode })
      }
      onLoadProgress={({ nativeEvent }) => {
        shownAddress.current = nativeEvent.url;
        onLoadProgress(nativeEvent.canGoBack);
      }}
      onLoadStart={({ nativeEvent }) => {
        shownAddress.current = nativeEvent.url;
      }}
      onMessage={({ nativeEvent: { data, url: sender } }) => {
        // The device names the sender, a frame inside the page too, as a rule by its origin alone.
        const isFromPage = shownAddress.current.startsWith(sender);
        onMessage(data, isFromPage ? shownAddress.current : sender);
      }}
      originWhitelist={ANY_ORIGIN}
      ref={view}
      renderError={renderNothing}
      sharedCookiesEnabled
      startInLoadingState
      thirdPartyCookiesEnabled
    />
  );
}
