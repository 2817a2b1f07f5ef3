import { StyleSheet, Text, View } from 'react-native';
import { BrokenLine } from '@/components/reusable/widgets/BrokenLine';
import { Tag } from '@/components/reusable/widgets/Tag';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { typographyStyles } from '@/components/theme/typography';
import { TEXTS } from '@/core/texts/texts';
import { NumberedBagIcon } from '../components/drawings';
import { shortBagCode } from '../handoverRules';
import { HANDOVER_TEST_IDS } from '../testIds';
import { BagCount, billStyles } from './BillCard';

const { BAG_QR_CODE, QR_CODE, TOTAL_NO_OF_BAGS } = TEXTS.HANDOVER_FLOW;

interface Props {
  bagQrCodes?: readonly string[];
}

/** The bags of an order without a bill, in a frame like that of a bill. */
export const NoBillCardBordered = ({ bagQrCodes = [] }: Props) => (
  <View style={[billStyles.block, billStyles.framed]}>
    <Text style={billStyles.heading}>{BAG_QR_CODE}</Text>
    <View style={billStyles.row}>
      <View style={styles.tags}>
        {bagQrCodes.map((code) => (
          <Tag key={code} textStyles={styles.tagText} title={shortBagCode(code)} wrapperStyles={styles.tag} />
        ))}
      </View>
      <BagCount count={bagQrCodes.length} />
    </View>
  </View>
);

/** The bags of an order without a bill, one below the other. */
export const NoBillCardListDashed = ({ bagQrCodes = [] }: Props) => (
  <View style={styles.list}>
    <Text style={styles.total}>
      {TOTAL_NO_OF_BAGS}[<Text style={styles.strong}>{bagQrCodes.length}</Text>]
    </Text>
    {bagQrCodes.map((code, index) => (
      <View key={code} style={styles.bag} testID={HANDOVER_TEST_IDS.BAG_ROW}>
        <NumberedBagIcon number={index + 1} />
        <View style={styles.line}>
          <BrokenLine color={Colors.BLACK_PALETTE.BLACK_01} />
        </View>
        <Text style={styles.code}>
          {QR_CODE}
          <Text style={styles.strong}>{shortBagCode(code)}</Text>
        </Text>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  tags: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: 6, marginRight: 8 },
  tag: { backgroundColor: Colors.PURPLE_PALETTE.PURPLE_LIGHT },
  tagText: { color: Colors.BLACK, fontFamily: Fonts.ExtraBold },
  list: {
    backgroundColor: COLOR_TOKENS.DISABLED.SLATE_05,
    gap: 8,
    paddingHorizontal: 12,
    paddingVertical: 10,
    width: '100%',
  },
  total: { ...typographyStyles.smallTextMedium, color: Colors.TEXT_GREY },
  strong: { color: Colors.DarkBlue, fontFamily: Fonts.Bold },
  bag: { alignItems: 'center', flexDirection: 'row', justifyContent: 'space-between' },
  line: { width: '40%' },
  code: { ...typographyStyles.largeTextMedium, color: Colors.TEXT_GREY },
});
