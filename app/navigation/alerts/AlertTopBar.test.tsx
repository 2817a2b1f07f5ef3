import { render } from '@testing-library/react-native';
import { StatusBar } from 'react-native';
import { LightStatusBar } from '@/components/theme/LightStatusBar';
import { AlertTopBar } from './AlertTopBar';

jest.mock('@/core/navigation/navigationService', () => ({ useIsFocusedWrapper: () => true }));

test('the status bar keeps its light signs above an alert, whatever screen opens below', () => {
  const show = jest.spyOn(StatusBar, 'pushStackEntry');
  const testIds = { container: '', help: '', relief: '' };
  const page = (screen: string | undefined) => (
    <>
      <AlertTopBar helpTitle="" reliefText="" severity="high" testIds={testIds}>
        {null}
      </AlertTopBar>
      {screen && <LightStatusBar color={screen} />}
    </>
  );
  const { rerender } = render(page(undefined));
  rerender(page('white'));
  expect(show).toHaveBeenCalledWith(expect.objectContaining({ barStyle: 'dark-content' }));
  expect(show).toHaveBeenLastCalledWith(expect.objectContaining({ barStyle: 'light-content' }));
});
