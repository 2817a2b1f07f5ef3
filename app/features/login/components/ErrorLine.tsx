import { StyleSheet, Text, View } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { ExpiredIcon } from '@/components/theme/icons';

/** Why a step of the login failed. */
export function ErrorLine({ message, isCentred = false }: { message: string; isCentred?: boolean }) {
  if (!message) return null;
  return (
    <View
      accessibilityLiveRegion="polite"
      accessibilityRole="alert"
      style={[styles.row, isCentred && styles.centred]}
    >
      <ExpiredIcon color={Colors.VALIDATION_ERROR} height={13} width={13} />
      <Text style={styles.text}>{message}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: 6, marginHorizontal: 16, marginTop: 12 },
  centred: { justifyContent: 'center' },
  text: {
    color: Colors.VALIDATION_ERROR,
    flexShrink: 1,
    fontFamily: Fonts.Medium,
    fontSize: Fonts.Size.Normal,
  },
});
