import { StyleSheet, View } from 'react-native';
import { Loader } from '@/components/reusable/Loader';

/** Below what the worker is told to scan. It takes its room always, so that nothing moves when a lookup begins. */
export const LookupSpinner = ({ isShown }: { isShown: boolean }) => (
  <View style={styles.room}>{isShown && <Loader disableContainer />}</View>
);

const styles = StyleSheet.create({ room: { height: 56, justifyContent: 'flex-end' } });
