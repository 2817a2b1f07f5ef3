import { StyleSheet, View } from 'react-native';
import { Loader } from '@/components/reusable/Loader';

/** Stands below the scan instructions. It always takes its room, so that nothing moves when it appears. */
export const LookupSpinner = ({ isShown }: { isShown: boolean }) => (
  <View style={styles.room}>{isShown && <Loader disableContainer />}</View>
);

const styles = StyleSheet.create({ room: { height: 56, justifyContent: 'flex-end' } });
