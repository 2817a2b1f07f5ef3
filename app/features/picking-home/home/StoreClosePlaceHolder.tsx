import { ActivityIndicator, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { Tag } from '@/components/reusable/widgets/Tag';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { FontFamily, FontSizeDLS } from '@/components/theme/fonts';
import { bodyFont, headerH4Font } from '@/components/theme/typography';
import { PICKING_TEST_IDS } from '@/orders/testIds';
import { PICKING_TEXTS } from '@/orders/texts';

const TEST_IDS = PICKING_TEST_IDS.STORE_CLOSE_PLACEHOLDER;

interface Props {
  onPress: () => void;
  /** The store is being opened. */
  isOpening: boolean;
}

/** Tells that the store takes no orders, and opens it. */
export const StoreClosePlaceHolder = ({ onPress, isOpening }: Props) => (
  <View style={styles.card} testID={TEST_IDS.MAIN}>
    <Text style={styles.title}>{PICKING_TEXTS.NOT_ACCEPTING_ORDERS}</Text>
    <Text style={styles.message}>{PICKING_TEXTS.OPEN_STORE_TO_START_ACCEPTING_ORDERS_AGAIN}</Text>
    <TouchableOpacity accessibilityRole="button" onPress={onPress} testID={TEST_IDS.BTN}>
      <Tag textStyles={styles.buttonText} title={PICKING_TEXTS.OPEN_NOW} wrapperStyles={styles.button}>
        {isOpening && <ActivityIndicator color={Colors.WHITE} size="small" />}
      </Tag>
    </TouchableOpacity>
  </View>
);

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    backgroundColor: COLOR_TOKENS.SECONDARY.YELLOW_2,
    borderRadius: 16,
    gap: 8,
    marginHorizontal: 16,
    marginVertical: 8,
    padding: 16,
  },
  title: { ...headerH4Font(COLOR_TOKENS.SECONDARY.RED_1, FontFamily.Gilroy.Heavy), lineHeight: 24 },
  message: {
    ...bodyFont(FontSizeDLS.BODY_B2.SIZE, COLOR_TOKENS.TEXTS.HIGH_EMPHASIS, FontFamily.Gilroy.Medium),
    lineHeight: 20,
    textAlign: 'center',
  },
  button: {
    backgroundColor: COLOR_TOKENS.COMMS.POSITIVE,
    borderRadius: 22,
    flexDirection: 'row',
    gap: 8,
    minHeight: 44,
    marginTop: 4,
    paddingHorizontal: 28,
  },
  buttonText: bodyFont(FontSizeDLS.BODY_B1.SIZE, Colors.WHITE),
});
