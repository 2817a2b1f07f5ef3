import { useDispatchWrapper } from '@/components/theme/storeHooks';
import { useRunOnce } from '@/components/theme/timerHooks';
import { useNavigationWrapper } from '@/core/navigation/navigationService';
import { startUp } from './startUp';

/** The first route. It draws nothing: the splash screen covers it until the worker's own first screen is open. */
export function WelcomeScreen() {
  const navigation = useNavigationWrapper();
  const dispatch = useDispatchWrapper();
  useRunOnce(() => {
    startUp(dispatch, navigation);
  });
  return null;
}
