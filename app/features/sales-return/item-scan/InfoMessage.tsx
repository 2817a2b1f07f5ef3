import { StyleSheet, Text, View } from 'react-native';
import { COLOR_TOKENS } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';

/** Where the message sits: above its card, pointing down, or below it, pointing up. */
export const EArrowPosition = { TOP_LEFT: 'top-left', BOTTOM_LEFT: 'bottom-left' } as const;
export type EArrowPosition = (typeof EArrowPosition)[keyof typeof EArrowPosition];

const INFO_CARD_TEXTS = {
  DO_NOT_MARK_WASTAGE: 'Do not mark wastage ',
  FOR_THIS_CTA: 'for this ',
  ELECTRONIC_ITEM: 'electronic item',
  PICKING_ITEM: 'item',
  KEEP_THIS_ITEM: 'Keep item ',
  SEPARATELY_FOR_RETURN: 'separately for Return to warehouse',
};

interface InfoMessageProps {
  arrowPosition: EArrowPosition;
  isElectronicItem: boolean;
}

/** Tells what goes back to the warehouse instead of onto a shelf. */
export function InfoMessage({ arrowPosition, isElectronicItem }: InfoMessageProps) {
  const isAbove = arrowPosition === EArrowPosition.TOP_LEFT;
  const { ELECTRONIC_ITEM, PICKING_ITEM } = INFO_CARD_TEXTS;
  return (
    <View style={[styles.box, isAbove ? styles.above : styles.below]}>
      <Text style={styles.text}>
        <Text style={styles.bold}>{INFO_CARD_TEXTS.DO_NOT_MARK_WASTAGE}</Text>
        {INFO_CARD_TEXTS.FOR_THIS_CTA}
        {isElectronicItem ? ELECTRONIC_ITEM : PICKING_ITEM}
      </Text>
      <Text style={styles.text}>
        {INFO_CARD_TEXTS.KEEP_THIS_ITEM}
        <Text style={styles.bold}>{INFO_CARD_TEXTS.SEPARATELY_FOR_RETURN}</Text>
      </Text>
      <View style={[styles.arrow, isAbove ? styles.arrowDown : styles.arrowUp]} />
    </View>
  );
}

const { NEGATIVE } = COLOR_TOKENS.COMMS;
const ARROW = 10;
/** Half of the arrow stands out of the box, whose border it covers. */
const ARROW_OFFSET = -ARROW / 2 - 1;

const styles = StyleSheet.create({
  box: {
    backgroundColor: COLOR_TOKENS.SECONDARY.RED_2,
    borderColor: NEGATIVE,
    borderWidth: 1,
    paddingHorizontal: 12,
    paddingVertical: 8,
  },
  // Drawn over the card that follows, so that the arrow shows.
  above: { borderTopLeftRadius: 12, borderTopRightRadius: 12, zIndex: 1 },
  below: { borderBottomLeftRadius: 12, borderBottomRightRadius: 12 },
  text: { color: NEGATIVE, fontFamily: Fonts.Medium, fontSize: Fonts.Size.Small, lineHeight: 17 },
  bold: { fontFamily: Fonts.Bold },
  arrow: {
    backgroundColor: COLOR_TOKENS.SECONDARY.RED_2,
    borderColor: NEGATIVE,
    height: ARROW,
    // Not in percent: Android counts that without the box's padding.
    left: 49,
    position: 'absolute',
    transform: [{ rotate: '45deg' }],
    width: ARROW,
  },
  arrowDown: { borderBottomWidth: 1, borderRightWidth: 1, bottom: ARROW_OFFSET },
  arrowUp: { borderLeftWidth: 1, borderTopWidth: 1, top: ARROW_OFFSET },
});
