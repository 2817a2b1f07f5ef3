import { act, render } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import type { CameraViewProps, Photo } from '@/platform/CameraView';
import { CameraModule } from './CameraModule';

const mockCameras: CameraViewProps[] = [];
jest.mock('@/platform/CameraView', () => ({
  CameraView: (props: CameraViewProps) => {
    mockCameras.push(props);
    return null;
  },
}));

globalThis.requestIdleCallback = () => 0;

test('a code reaches the screen at most once a second, whichever camera sees it', () => {
  jest.useFakeTimers();
  const scanned: string[] = [];
  const scan = (text: string) => scanned.push(text);
  render(
    <>
      <CameraModule onBarcodeScan={scan} />
      <CameraModule onBarcodeScan={scan} />
    </>,
  );
  const [order, bag] = mockCameras;
  const see = (camera: CameraViewProps | undefined, codes: string[], waitInMs: number) => {
    camera?.onCodes?.(codes);
    act(() => jest.advanceTimersByTime(waitInMs));
  };
  see(order, [], 0);
  see(order, ['', 'second code'], 0);
  see(order, ['4711', 'second code'], 200);
  see(order, ['4711'], 200);
  see(bag, ['4712'], 600);
  see(bag, ['4713'], 0);
  expect(scanned).toEqual(['4711', '4713']);
  jest.useRealTimers();
});

test.each([
  ['is told of a photo that fails', true, 1],
  ['hears no more of one that fails once it is closed', false, 0],
])('a camera %s', async (_, isOpen, times) => {
  const onCaptured = jest.fn();
  const { unmount } = render(<CameraModule allowImageCapture getCapturedImageUri={onCaptured} />);
  let fail = () => {};
  const takePhoto = () =>
    new Promise<Photo>((_resolve, reject) => {
      fail = () => reject(new Error('Camera is closed'));
    });
  const button = mockCameras.at(-1)?.children?.({ status: 'READY', takePhoto }) as ReactElement<{
    onPress: () => void;
  }>;
  act(() => {
    button.props.onPress();
  });
  if (!isOpen) unmount();
  await act(async () => fail());
  expect(onCaptured).toHaveBeenCalledTimes(times);
});
