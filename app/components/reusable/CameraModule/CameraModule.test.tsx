import { act, render } from '@testing-library/react-native';
import type { CameraViewProps } from '@/platform/CameraView';
import { CameraModule } from './CameraModule';

const mockCameras: CameraViewProps[] = [];
jest.mock('@/platform/CameraView', () => ({
  CameraView: (props: CameraViewProps) => {
    mockCameras.push(props);
    return null;
  },
}));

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
