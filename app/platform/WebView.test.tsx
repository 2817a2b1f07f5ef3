import { act, render } from '@testing-library/react-native';
import { createRef, useEffect as mockUseEffect } from 'react';
import { NativeModules } from 'react-native';
import type { WebViewProps as DeviceProps } from 'react-native-webview';
import { BlankPage, WebView } from './WebView';

const mockOpened: string[] = [];
let mockEnd: DeviceProps['onRenderProcessGone'];
let mockPost: DeviceProps['onMessage'];
jest.mock('react-native-webview', () => ({
  WebView: ({ source, onRenderProcessGone, onMessage }: DeviceProps & { source: { uri: string } }) => {
    mockUseEffect(() => void mockOpened.push(source.uri), [source]);
    mockEnd = onRenderProcessGone;
    mockPost = onMessage;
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

test('a cleanup is done once the device holds no cookie of the worker before', () => {
  const onDone = jest.fn();
  const clearCookies = jest.fn();
  NativeModules.Networking.clearCookies = clearCookies;
  render(<BlankPage address="https://pick.er" onDone={onDone} script="" />);
  act(() => mockPost?.({ nativeEvent: { data: 'done' } } as never));
  expect(onDone).not.toHaveBeenCalled();
  clearCookies.mock.lastCall?.[0](true);
  expect(onDone).toHaveBeenCalledTimes(1);
});
