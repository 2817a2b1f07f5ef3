import { StyleSheet } from 'react-native';
import { Loader } from '@/components/reusable/Loader';

/** Stands above a job's tasks while they are fetched. */
export const FetchSpinner = () => <Loader containerStyle={styles.spinner} testId="waitingForData" />;

const styles = StyleSheet.create({ spinner: { backgroundColor: 'transparent', height: 96 } });
