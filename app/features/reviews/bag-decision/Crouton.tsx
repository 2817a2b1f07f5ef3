import { StyleSheet, Text, View } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';

/** A line across the screen that asks for haste. */
export const Crouton = ({ title }: { title: string }) => (
  <View style={styles.bar}>
    <Text numberOfLines={1} style={styles.text}>
      {title}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  bar: { alignItems: 'center', backgroundColor: Colors.RED_OVERUSED, height: 32, justifyContent: 'center' },
  text: { color: Colors.WHITE, fontFamily: Fonts.Bold, fontSize: Fonts.Size.Small },
});
