import { StyleSheet, View } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { useNavigationWrapper } from '@/core/navigation/navigationService';
import { useDispatchWrapper } from '@/core/store/storeHooks';
import { useRunOnce } from '@/core/utils/timerHooks';
import { startUp } from './startUp';

/**
 * The first route. The splash screen covers it until the worker's own first screen is open, which then fades in
 * over the same colour.
 */
export function WelcomeScreen() {
  const navigation = useNavigationWrapper();
  const dispatch = useDispatchWrapper();
  useRunOnce(() => {
    startUp(dispatch, navigation);
  });
  return <View style={styles.screen} />;
}

const styles = StyleSheet.create({ screen: { backgroundColor: Colors.DarkBlue, flex: 1 } });
