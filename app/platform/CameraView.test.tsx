import { act, render } from '@testing-library/react-native';
import { AppState, PermissionsAndroid, Text } from 'react-native';
import { CameraView } from './CameraView';

jest.mock('expo-camera', () => ({
  CameraView: ({ onCameraReady }: { onCameraReady: () => void }) => {
    jest.requireActual('react').useEffect(onCameraReady, []);
    return null;
  },
}));
jest.mock('expo-image-manipulator', () => ({}));

test('a camera that the worker allows in the settings opens when he comes back', async () => {
  const isHeld = jest.spyOn(PermissionsAndroid, 'check').mockResolvedValue(false);
  jest.spyOn(PermissionsAndroid, 'request').mockResolvedValue(PermissionsAndroid.RESULTS.NEVER_ASK_AGAIN);
  const onChange = jest.spyOn(AppState, 'addEventListener');
  const screen = render(
    <CameraView rationale={{ title: '', message: '', buttonPositive: '' }}>
      {({ status }) => <Text>{status}</Text>}
    </CameraView>,
  );
  await screen.findByText('NOT_AUTHORIZED');

  isHeld.mockResolvedValue(true);
  await act(async () => {
    for (const [, listener] of onChange.mock.calls) listener('active');
  });
  screen.getByText('READY');
});
