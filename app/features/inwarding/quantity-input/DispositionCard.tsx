import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { ItemCard } from '@/components/reusable/ItemCard';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { FontFamily } from '@/components/theme/fonts';
import { WarningTriangleIcon } from '@/components/theme/icons';
import { bodyFont } from '@/components/theme/typography';
import { BatchDateTypeShortTextV2 } from '@/core/texts/skuVocabulary';
import { INWARDING_TEST_IDS } from '../testIds';
import { INWARDING_TEXTS } from '../texts';
import type { ExcessDateGroup } from '../types';

const TEST_ID = INWARDING_TEST_IDS.DISPOSITION_CARD;
const { RED_1, RED_2 } = COLOR_TOKENS.SECONDARY;

interface DispositionCardProps {
  title?: string;
  items: readonly ExcessDateGroup[];
}

/** The units that go back to the vendor, by the date on their packs. */
export const DispositionCard = memo(function DispositionCard({ title, items }: DispositionCardProps) {
  return (
    <View style={styles.card} testID={TEST_ID.MAIN}>
      <View style={styles.header}>
        <WarningTriangleIcon color={Colors.WHITE} height={18} width={18} />
        <Text style={styles.title}>{title || INWARDING_TEXTS.RETURN_EXTRA_UNITS_TO_VENDOR}</Text>
      </View>
      <View style={styles.items}>
        {items.map(({ date, dateType, qty, imageId }) => (
          <View key={date} testID={TEST_ID.CHILDREN}>
            <ItemCard
              backgroundColor={RED_2}
              enableShadow
              imageStyle={styles.image}
              imageUrl={imageId}
              qty={qty}
              title={`${BatchDateTypeShortTextV2[dateType]} ${date}`}
            />
          </View>
        ))}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  card: { borderColor: RED_1, borderRadius: 16, borderWidth: 1, overflow: 'hidden' },
  header: { alignItems: 'center', backgroundColor: RED_1, flexDirection: 'row', gap: 8, padding: 12 },
  title: { ...bodyFont(undefined, Colors.WHITE, FontFamily.Gilroy.Bold), flexShrink: 1 },
  items: { gap: 12, padding: 12 },
  image: { height: 80, width: 80 },
});
