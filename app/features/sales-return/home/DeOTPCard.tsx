import { StyleSheet, Text, View } from 'react-native';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { TEXTS } from '../texts';

/** The code that the delivery executive gets for a return. */
export const DeOTPCard = ({ otp }: { otp: string }) => (
  <View style={styles.card}>
    <Text style={styles.label}>
      {TEXTS.SRE_OTP}
      <Text style={styles.otp}>{otp}</Text>
    </Text>
  </View>
);

const styles = StyleSheet.create({
  card: {
    backgroundColor: Colors.WHITE,
    borderColor: Colors.DIVIDER_GREY,
    borderRadius: 8,
    borderWidth: 1,
    paddingHorizontal: 10,
    paddingVertical: 6,
  },
  label: { color: COLOR_TOKENS.PRIMARY.GREEN_1, fontFamily: Fonts.Medium, fontSize: Fonts.Size.Normal },
  otp: { fontFamily: Fonts.ExtraBold },
});
