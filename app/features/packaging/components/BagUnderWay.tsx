import { StyleSheet, View } from 'react-native';
import { Loader } from '@/components/reusable/Loader';
import { Colors } from '@/components/theme/colors';
import { elevate } from '@/components/theme/layout';

/** A spinner over the bags while a scanned one is given to the order. It shows that the scan was taken. */
export const BagUnderWay = () => (
  <View pointerEvents="none" style={styles.layer}>
    <View style={styles.card}>
      <Loader disableContainer />
    </View>
  </View>
);

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  card: { ...elevate(8), backgroundColor: Colors.WHITE, borderRadius: 16, padding: 16 },
});
