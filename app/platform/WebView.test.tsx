import { act, render } from '@testing-library/react-native';
import { createRef, useEffect as mockUseEffect } from 'react';
import type { WebViewProps as DeviceProps } from 'react-native-webview';
import { WebView } from './WebView';

const mockOpened: string[] = [];
let mockEnd: DeviceProps['onRenderProcessGone'];
jest.mock('react-native-webview', () => ({
  WebView: ({ source, onRenderProcessGone }: DeviceProps & { source: { uri: string } }) => {
    mockUseEffect(() => void mockOpened.push(source.uri), [source]);
    mockEnd = onRenderProcessGone;
    return null;
  },
}));

test('a page whose process Android has ended is opened again', () => {
  const nothing = () => {};
  render(
    <WebView
      loadedScript=""
      onError={nothing}
      onLoadEnd={nothing}
      onLoadProgress={nothing}
      onMessage={nothing}
      ref={createRef()}
      renderLoading={() => <></>}
      source={{ uri: 'https://pick.er/order', headers: {} }}
      startScript=""
    />,
  );
  act(() => mockEnd?.({ nativeEvent: { didCrash: false } } as never));
  expect(mockOpened).toEqual(['https://pick.er/order', 'https://pick.er/order']);
});
