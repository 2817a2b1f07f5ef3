import type { ReactElement, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface WebViewHandle {
  /** Runs a script in the page that is shown. */
  injectJavaScript(script: string): void;
  goBack(): void;
  requestFocus(): void;
}

export interface PageError {
  url: string;
  description: string;
  /** Absent when there was no answer at all. */
  statusCode?: number;
}

export interface WebViewProps {
  ref: Ref<WebViewHandle>;
  source: { uri: string; headers: Record<string, string> };
  style?: StyleProp<ViewStyle>;
  /** Sent to every page as it starts. Android doesn't wait for it: the page's own scripts may come first. */
  startScript: string;
  /** Runs in every page once it has loaded. */
  loadedScript: string;
  /**
   * What is posted to `ReactNativeWebView` while the page at `address` is shown. The address `sender` may be that
   * of a frame inside it, and may lack its path.
   */
  onMessage: (text: string, address: string, sender: string) => void;
  onLoadProgress: (canGoBack?: boolean) => void;
  onLoadEnd: () => void;
  onError: (error: PageError) => void;
  /** Shown until the first page has loaded. */
  renderLoading: () => ReactElement;
}

export interface BlankPageProps {
  /** The script shares the storage of the pages from there. The address itself isn't fetched. */
  address: string;
  script: string;
  /** The script has run to its end. */
  onDone: () => void;
}
