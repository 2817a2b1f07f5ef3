import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { TEXTS } from '@/core/texts/texts';
import { shortBagCode } from '../handoverRules';
import { NumberedBagIcon } from './drawings';

const { PLEASE_SCAN_ONE_OF_BAGS, QR_CODE } = TEXTS.HANDOVER_FLOW;

/** The bags of an order without a bill. Shown after a wrong bag was scanned. */
export const NoBillCardList = ({ bagQrCodes = [] }: { bagQrCodes?: readonly string[] }) => (
  <View style={styles.list}>
    <Text style={styles.heading}>{PLEASE_SCAN_ONE_OF_BAGS}</Text>
    <View style={styles.box}>
      <ScrollView nestedScrollEnabled persistentScrollbar style={styles.bags}>
        {bagQrCodes.map((code, index) => (
          <View key={code} style={[styles.bag, index > 0 && styles.nextBag]}>
            <NumberedBagIcon number={index + 1} />
            <Text style={styles.label}>
              {QR_CODE}
              <Text style={styles.code}>{shortBagCode(code)}</Text>
            </Text>
          </View>
        ))}
      </ScrollView>
    </View>
  </View>
);

const styles = StyleSheet.create({
  list: { alignSelf: 'stretch', marginTop: 8, paddingHorizontal: 16 },
  heading: {
    color: Colors.GREY_6,
    fontFamily: Fonts.Medium,
    fontSize: Fonts.Size.Large,
    marginBottom: 10,
  },
  box: {
    borderColor: Colors.LIGHT_GREY,
    borderRadius: 4,
    borderWidth: 1,
    paddingBottom: 5,
    paddingLeft: 10,
    paddingTop: 10,
  },
  bags: { maxHeight: 150 },
  bag: { alignItems: 'center', flexDirection: 'row', gap: 10 },
  nextBag: { marginTop: 12 },
  label: { color: Colors.DARK_GREY, fontFamily: Fonts.CondMedium, fontSize: Fonts.Size.XL },
  code: { fontFamily: Fonts.CondBold },
});
