const WEBVIEW_LOADING_TIMEOUT = 12000;
let webviewLoadingTimeout = WEBVIEW_LOADING_TIMEOUT;

/** How long the hosted web picker page may take to load, in milliseconds. */
export const getWebviewTimeout = () => webviewLoadingTimeout;

export function updateWebviewTimeout(config: { webview_loading_timeout_duration?: number | null }) {
  webviewLoadingTimeout = config.webview_loading_timeout_duration || webviewLoadingTimeout;
}
