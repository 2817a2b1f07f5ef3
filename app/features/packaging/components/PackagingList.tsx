import { memo } from 'react';
import { ScrollView, Text, TouchableOpacity, View } from 'react-native';
import { CachedImage } from '@/components/reusable/CachedImage';
import { useScrollToNewest } from '@/components/reusable/useScrollToNewest';
import { Colors } from '@/components/theme/colors';
import { UndoIcon } from '@/components/theme/icons';
import { getCompressedCdnImageURL } from '@/core/texts/resources';
import { format } from '@/core/utils/stringUtils';
import { getImage } from '@/orders/packaging/bagRules';
import { getUserScannedBarcode } from '@/orders/packaging/packagingRules';
import { PACKAGING_TEXTS } from '@/orders/packaging/texts';
import type { PackagingBag } from '@/orders/packaging/types';
import { getName } from '../packagingPageRules';
import { TEST_IDS } from '../testIds';
import { styles } from './PackagingList.styles';

const { NAME_ON_BAG, QR_CODE_SCANNED, UNDO_SCAN } = PACKAGING_TEXTS.TEXTS;

type OnUndo = (id: number, bag: PackagingBag) => void;

interface ScannedBagProps {
  bag: PackagingBag;
  onUndoClick: OnUndo;
  isBusy: boolean;
  isDimmed: boolean;
}

const ScannedBag = memo(({ bag, onUndoClick, isBusy, isDimmed }: ScannedBagProps) => {
  const color = isBusy ? Colors.SILVER : Colors.Orange;
  return (
    <View style={styles.card}>
      <View style={styles.picture} testID={TEST_IDS.PACKAGING_LIST_IMAGE}>
        <CachedImage
          resizeMode="contain"
          style={styles.image}
          url={getCompressedCdnImageURL(getImage(bag))}
        />
      </View>
      <View style={styles.details}>
        <Text style={styles.name}>{format(NAME_ON_BAG, getName(bag), bag.quantity ?? 0)}</Text>
        <View style={styles.codeRow}>
          <Text numberOfLines={2} style={styles.code}>
            {format(QR_CODE_SCANNED, getUserScannedBarcode(bag))}
          </Text>
          <TouchableOpacity
            accessibilityRole="button"
            aria-busy={isBusy}
            disabled={isBusy}
            hitSlop={8}
            onPress={() => onUndoClick(bag.id ?? -1, bag)}
            style={[styles.undo, isDimmed && styles.dimmed]}
            testID={TEST_IDS.UNDO_SCAN}
          >
            <UndoIcon color={color} height={16} width={16} />
            <Text style={[styles.undoText, { color }]}>{UNDO_SCAN}</Text>
          </TouchableOpacity>
        </View>
      </View>
    </View>
  );
});

export interface PackagingListProps {
  list?: readonly PackagingBag[];
  onUndoClick: OnUndo;
  /** The ids of the bags whose scan can't be undone at the moment; -1 for none. */
  loadingItemId?: number | readonly number[];
  /** Dims the undo of a bag that is the only one. It still takes presses. */
  shouldDisableLastItemUndo?: boolean;
}

/** The bags scanned so far. */
export function PackagingList({
  list = [],
  onUndoClick,
  loadingItemId = -1,
  shouldDisableLastItemUndo = false,
}: PackagingListProps) {
  const busyIds = [loadingItemId].flat();
  const scrolling = useScrollToNewest(list.length);
  // Not a recycling list: that only estimates where its end is, so it can't scroll to the newest bag
  // reliably. An order has few bags anyway.
  return (
    <ScrollView
      {...scrolling}
      contentContainerStyle={styles.content}
      style={styles.list}
      testID={TEST_IDS.PACKAGING_LIST}
    >
      {list.map((bag) => (
        <ScannedBag
          bag={bag}
          isBusy={busyIds.some((id) => id === bag.id)}
          isDimmed={shouldDisableLastItemUndo && list.length === 1}
          key={bag.id}
          onUndoClick={onUndoClick}
        />
      ))}
    </ScrollView>
  );
}
