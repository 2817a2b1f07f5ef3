import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';
import { SYMBOL_TEXTS, TEXTS } from '@/core/texts/texts';
import type { InventoryQcMeta, LoaderTaskItem } from '@/task-service/tasks/taskTypes';
import { getLabelDate, getLabelType, getQcCounts } from '../qcRules';
import { InfoBubble } from './InfoBubble';
import { SUMMARY_TEXTS } from './texts';
import { useBubble } from './useBubble';

const COUNTS: [keyof InventoryQcMeta, string][] = [
  ['expired', TEXTS.EXPIRY],
  ['received', TEXTS.RECEIVED],
  ['good_to_go', TEXTS.ACCEPTED],
  ['damaged', TEXTS.DAMAGED],
  ['excess', TEXTS.EXCESS_SMALL_CASE],
  ['excess_pr', TEXTS.EXCESS_PR],
];

const priceLine = (label: string, price?: number | null) =>
  `${label} ${SYMBOL_TEXTS.RUPEE}${(price ?? 0).toFixed(2)}`;

interface ItemDetailsCardCollapseProps {
  skus: readonly LoaderTaskItem[];
  applyBorder?: boolean;
  styles?: StyleProp<ViewStyle>;
}

/** What was found of each batch, joined to the foot of the task's card. */
export function ItemDetailsCardCollapse({ skus, applyBorder, styles: style }: ItemDetailsCardCollapseProps) {
  const [infoRow, toggleInfo] = useBubble<number>();
  return (
    <View style={[styles.panel, applyBorder && styles.border, style]}>
      {skus.map((batch, row) => {
        const counts = getQcCounts(batch);
        return (
          <View key={row} style={[styles.batch, row < skus.length - 1 && styles.ruled]}>
            <Text style={styles.date}>{`${getLabelType(batch)} ${getLabelDate(batch)}`}</Text>
            <View style={styles.prices}>
              <Text style={styles.label}>{priceLine(TEXTS.MRP, batch.price)}</Text>
              <InfoBubble
                isOpen={infoRow === row}
                label={SUMMARY_TEXTS.ABOUT_PRICES}
                onPress={() => toggleInfo(row)}
                text={SUMMARY_TEXTS.PRICE_INFO}
              />
              <Text style={[styles.label, styles.cost]}>
                {priceLine(TEXTS.COST_PRICE, batch.invoice_price)}
              </Text>
              {counts.excess + counts.excess_pr > 0 && <Text style={styles.excess}>{TEXTS.EXCESS}</Text>}
            </View>
            <View style={styles.counts}>
              {COUNTS.filter(([kind]) => counts[kind] > 0).map(([kind, label]) => (
                <View key={kind} style={styles.count}>
                  <Text style={styles.number}>{counts[kind]}</Text>
                  <Text style={styles.label}>{label}</Text>
                </View>
              ))}
            </View>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    backgroundColor: Colors.WHITE,
    borderBottomLeftRadius: 4,
    borderBottomRightRadius: 4,
    marginBottom: 16,
    // Covers the card's margin and its round corners.
    marginTop: -20,
  },
  border: { borderColor: Colors.GRAY_90, borderTopWidth: 0, borderWidth: 1 },
  batch: { gap: 6, paddingVertical: 12 },
  ruled: { borderBottomColor: Colors.GRAY_90, borderBottomWidth: 1 },
  date: { ...typographyStyles.normalTextBold, color: Colors.DARK_GREY_TITLE },
  prices: { alignItems: 'center', flexDirection: 'row', flexWrap: 'wrap' },
  label: { ...typographyStyles.smallTextMedium, color: Colors.TEXT_GREY },
  cost: { marginRight: 6 },
  excess: {
    ...typographyStyles.extraSmallTextMedium,
    backgroundColor: Colors.VERY_PALE_RED,
    borderRadius: 4,
    color: Colors.RED,
    marginLeft: 'auto',
    paddingHorizontal: 6,
    paddingVertical: 2,
  },
  counts: { flexDirection: 'row', flexWrap: 'wrap' },
  count: { marginTop: 6, width: '50%' },
  number: typographyStyles.titleLarge,
});
