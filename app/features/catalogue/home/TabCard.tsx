import { StyleSheet, Text, TouchableOpacity } from 'react-native';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { FontFamily, FontSizeDLS } from '@/components/theme/fonts';
import { ChevronIcon } from '@/components/theme/icons';
import { bodyFont } from '@/components/theme/typography';
import type { CatalogCategory } from '../types';

interface TabCardProps {
  category: CatalogCategory;
  onPress: (id: CatalogCategory['id'], name: string) => void;
}

/** A category, with the number of its products. */
export const TabCard = ({ category: { id, display_name, items }, onPress }: TabCardProps) => (
  <TouchableOpacity accessibilityRole="button" onPress={() => onPress(id, display_name)} style={styles.row}>
    <Text style={styles.name}>
      {display_name}
      <Text style={styles.count}>{` (${items?.length || 1})`}</Text>
    </Text>
    <ChevronIcon color={COLOR_TOKENS.TEXTS.LOW_EMPHASIS} height={20} style={styles.chevron} width={20} />
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    backgroundColor: Colors.WHITE,
    borderBottomColor: COLOR_TOKENS.DISABLED.SLATE_15,
    borderBottomWidth: 1,
    flexDirection: 'row',
    gap: 12,
    justifyContent: 'space-between',
    minHeight: 60,
    paddingHorizontal: 16,
    paddingVertical: 12,
  },
  name: {
    ...bodyFont(FontSizeDLS.BODY_B1.SIZE, COLOR_TOKENS.TEXTS.HIGHEST_EMPHASIS),
    flexShrink: 1,
    lineHeight: 22,
  },
  count: bodyFont(
    FontSizeDLS.BODY_B3.SIZE,
    COLOR_TOKENS.TEXTS.LIGHT_MEDIUM_EMPHASIS,
    FontFamily.Gilroy.Medium,
  ),
  chevron: { transform: [{ rotate: '180deg' }] },
});
