import { fireEvent, render, screen } from '@testing-library/react-native';
import { Platform, ScrollView, TextInput } from 'react-native';
import { HiddenInputWithoutDebounce } from './HiddenInput';

// The real text field and the real scroll view: what matters here is how they treat each other.
jest.unmock('react-native/Libraries/Components/TextInput/TextInput');
jest.unmock('react-native/Libraries/Components/ScrollView/ScrollView');
jest.mock('react-native/Libraries/Utilities/codegenNativeCommands', () => ({
  __esModule: true,
  default: () => new Proxy({}, { get: () => () => {} }),
}));
jest.mock('@/core/navigation/navigationService', () => ({ useIsFocusedWrapper: () => true }));

test('on Android 10 a list leaves the taps to its rows and the focus to the scanner, also after a scan', () => {
  jest.spyOn(Platform, 'Version', 'get').mockReturnValue(29);
  render(
    <>
      <HiddenInputWithoutDebounce onScanned={jest.fn()} />
      <ScrollView testID="list" />
    </>,
  );
  const tapList = () => {
    const { onStartShouldSetResponderCapture, onResponderRelease } = screen.getByTestId('list').props;
    const tap = { target: {}, nativeEvent: { touches: [] } };
    expect(onStartShouldSetResponderCapture(tap)).toBe(false);
    onResponderRelease(tap);
    expect(TextInput.State.currentlyFocusedInput()).not.toBeNull();
  };

  tapList();
  fireEvent(screen.getByLabelText('Scanner'), 'change', { nativeEvent: { text: '890100', eventCount: 1 } });
  tapList();
});
