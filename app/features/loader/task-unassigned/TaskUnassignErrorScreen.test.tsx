import { configureStore } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { getCurrentRouteName, navigateScreen, navigationRef } from '@/core/navigation/navigationService';
import { registerRoutes } from '@/core/navigation/routes';
import { ScreenNames } from '@/core/navigation/screenNames';
import { type AppStore, fillStore } from '@/core/store/store';
import { addLoaderOngoingItem } from '@/features/putaway/putAwayReducer';
import { NavContainer } from '@/startup/NavContainer';
import rootReducer from '@/startup/rootReducer';
import { logInToApp } from '../../../../pod/appInProcess';
import { connectPod } from '../../../../pod/inProcess';
import { openingStockTasks } from '../../../../pod/store/stockTasks';
import { TaskUnassignErrorScreen } from './TaskUnassignErrorScreen';

const { LOADER_JOBS_DRAWER_NAVIGATOR: HOME, TASK_UNASSIGN_ERROR_SCREEN: NOTICE } = ScreenNames;
const DELAY = 5000;

test('the notice of a lost task names it, and leads home once the worker has had time to read it', async () => {
  jest.useFakeTimers();
  const { Loader } = rootReducer(undefined, { type: 'INITIAL' });
  const built = configureStore({
    reducer: rootReducer,
    preloadedState: { Loader: { ...Loader, unassignTaskPopupGoToHomeCTADelay: DELAY } },
    middleware: (getDefault) => getDefault({ serializableCheck: false, immutableCheck: false }),
  });
  fillStore(built as AppStore);
  logInToApp(connectPod(), '9000000002', 'LOADER');
  const [task] = openingStockTasks(Date.now());
  if (task) built.dispatch(addLoaderOngoingItem(task));
  registerRoutes({ [HOME]: () => () => null, [NOTICE]: () => TaskUnassignErrorScreen }, {});
  render(
    <Provider store={built}>
      <NavContainer />
    </Provider>,
  );
  act(() => navigateScreen(NOTICE, { title: 'Putaway', taskId: task?.task_id ?? '' }));

  screen.getByText('Unassigned from Putaway task');
  screen.getByText('Full Cream Milk');
  fireEvent.press(screen.getByText('GO TO HOME'));
  expect(getCurrentRouteName()).toBe(NOTICE);
  act(() => jest.advanceTimersByTime(DELAY));
  fireEvent.press(screen.getByText('GO TO HOME'));
  expect(navigationRef.getRootState()?.routes.map(({ name }) => name)).toEqual([HOME]);
  await act(() => jest.runOnlyPendingTimersAsync());
});
