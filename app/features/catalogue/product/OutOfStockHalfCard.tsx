import { useState } from 'react';
import { ScrollView, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { HalfCard } from '@/components/reusable/HalfCard';
import { HeldForm } from '@/components/reusable/HeldForm';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { FontFamily, FontSizeDLS } from '@/components/theme/fonts';
import { TickIcon } from '@/components/theme/icons';
import { bodyFont } from '@/components/theme/typography';
import { SYMBOL_TEXTS, TEXTS } from '@/core/texts/texts';
import { getAvailabilityUpdate, isInStock, toggleStock } from '../catalogRules';
import { CATALOG_TEXTS } from '../texts';
import type { CatalogVariation, SkuAvailabilityUpdate } from '../types';
import { MAX_HEIGHT_BOTTOMSHEET } from './constants';

interface OutOfStockHalfCardProps {
  variations: CatalogVariation[];
  showOutOfStockBottomSheet: boolean;
  outOfStockModalHandler: (isShown: boolean) => void;
  onUpdateSkuInventory: (body: SkuAvailabilityUpdate, variations: CatalogVariation[]) => void;
  disable: boolean;
}

const Row = ({ variation, onPress }: { variation: CatalogVariation; onPress: () => void }) => {
  const isOut = !isInStock(variation);
  return (
    <TouchableOpacity accessibilityRole="checkbox" aria-checked={isOut} onPress={onPress} style={styles.row}>
      <View style={[styles.box, isOut && styles.tickedBox]}>
        {isOut && <TickIcon color={Colors.WHITE} height={16} width={16} />}
      </View>
      <View style={styles.texts}>
        <Text style={[styles.quantity, isOut && styles.struckThrough]}>{variation.quantity}</Text>
        <Text style={styles.price}>{`${TEXTS.MRP} ${SYMBOL_TEXTS.RUPEE}${variation.price?.mrp ?? 0}`}</Text>
      </View>
    </TouchableOpacity>
  );
};

/** Where a manager ticks what is out of stock. The ticks stay while the product is open, sent or not. */
export function OutOfStockHalfCard({
  variations,
  showOutOfStockBottomSheet,
  outOfStockModalHandler,
  onUpdateSkuInventory,
  disable,
}: OutOfStockHalfCardProps) {
  const [ticked, setTicked] = useState(variations);
  if (!showOutOfStockBottomSheet) return null;
  const hide = () => outOfStockModalHandler(false);
  return (
    <HalfCard
      firstCta={{
        title: CATALOG_TEXTS.UPDATE_INVENTORY,
        onPress: () => onUpdateSkuInventory(getAvailabilityUpdate(ticked), ticked),
        isDisabled: disable,
        backgroundColor: COLOR_TOKENS.PRIMARY.ORANGE_1,
        textColor: Colors.WHITE,
      }}
      height={MAX_HEIGHT_BOTTOMSHEET}
      onHalfCardHideHandler={hide}
      onRightCloseCTAClick={hide}
      showRightCloseCTA
      subTitle={CATALOG_TEXTS.SELECT_ITEM_VARIANT}
      title={CATALOG_TEXTS.CHANGE_OUT_OF_STOCK}
    >
      <ScrollView contentContainerStyle={styles.list}>
        <HeldForm isSending={disable}>
          {ticked.map((variation) => (
            <Row
              key={variation.id}
              onPress={() => setTicked(toggleStock(ticked, variation.id))}
              variation={variation}
            />
          ))}
        </HeldForm>
      </ScrollView>
    </HalfCard>
  );
}

const BOX = 18;

const styles = StyleSheet.create({
  list: { paddingHorizontal: 16, paddingTop: 12 },
  row: { alignItems: 'center', flexDirection: 'row', gap: 14, minHeight: 56, paddingVertical: 8 },
  box: {
    alignItems: 'center',
    borderColor: Colors.SILVER,
    borderRadius: 4,
    borderWidth: 1,
    height: BOX,
    justifyContent: 'center',
    width: BOX,
  },
  tickedBox: { backgroundColor: COLOR_TOKENS.PRIMARY.ORANGE_1, borderColor: COLOR_TOKENS.PRIMARY.ORANGE_1 },
  texts: { flexShrink: 1 },
  quantity: bodyFont(FontSizeDLS.BODY_B1.SIZE, COLOR_TOKENS.TEXTS.HIGHEST_EMPHASIS),
  struckThrough: { textDecorationLine: 'line-through' },
  price: {
    ...bodyFont(FontSizeDLS.BODY_B3.SIZE, COLOR_TOKENS.TEXTS.LIGHT_MEDIUM_EMPHASIS, FontFamily.Gilroy.Medium),
    marginTop: 2,
  },
});
