import { StyleSheet, Text, View } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { typographyStyles } from '@/components/theme/typography';
import { TEXTS } from '@/core/texts/texts';
import { BagIcon } from '../components/drawings';
import { BAGS_VALUE_SEPARATOR } from '../constants';

interface Props {
  orderNumber: string;
  numberOfBags: number;
  hideBorder?: boolean;
}

/** An order as its printed bill names it. */
export const BillCard = ({ orderNumber, numberOfBags, hideBorder = false }: Props) => (
  <View style={[billStyles.block, !hideBorder && billStyles.framed]}>
    <Text style={billStyles.heading}>{TEXTS.HANDOVER_FLOW.ORDER_BILL.toUpperCase()}</Text>
    <View style={billStyles.row}>
      <Text style={billStyles.value}>{`#${orderNumber}`}</Text>
      <View style={billStyles.rule} />
      <BagCount count={numberOfBags} />
    </View>
  </View>
);

export const BagCount = ({ count }: { count: number }) => (
  <View aria-label={`${count} bags`} style={billStyles.bags}>
    <BagIcon height={24} width={24} />
    <Text style={billStyles.value}>
      <Text style={billStyles.separator}>{BAGS_VALUE_SEPARATOR}</Text>
      {count}
    </Text>
  </View>
);

export const billStyles = StyleSheet.create({
  block: { padding: 12, width: '100%' },
  framed: {
    alignSelf: 'center',
    borderColor: Colors.BORDER_GREY_LIGHT,
    borderRadius: 4,
    borderWidth: 1,
    width: '92%',
  },
  heading: { ...typographyStyles.smallTextMedium, color: Colors.TEXT_GREY, marginBottom: 4 },
  row: { alignItems: 'center', flexDirection: 'row', justifyContent: 'space-between' },
  value: { ...typographyStyles.size24TextBold, color: Colors.DarkBlue },
  separator: { fontFamily: Fonts.Regular },
  rule: { backgroundColor: Colors.BLACK_PALETTE.BLACK_01, flexShrink: 1, height: 1, width: '40%' },
  bags: { alignItems: 'center', flexDirection: 'row' },
});
