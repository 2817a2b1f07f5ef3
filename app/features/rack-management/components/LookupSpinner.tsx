import { ActivityIndicator, StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/colors';

/** Takes its room always, so that nothing moves when a lookup begins. */
export const LookupSpinner = ({ isShown }: { isShown: boolean }) => (
  <ActivityIndicator animating={isShown} color={Colors.WHITE} style={styles.spinner} />
);

const styles = StyleSheet.create({ spinner: { marginTop: 24 } });
