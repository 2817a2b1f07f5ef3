import { useState } from 'react';
import { Text, View } from 'react-native';
import { CachedImage } from '@/components/reusable/CachedImage';
import { FullPageModal } from '@/components/reusable/FullPageModal';
import { greyedOut, ReusableButton } from '@/components/reusable/ReusableButton';
import { COLOR_TOKENS } from '@/components/theme/colors';
import { LocationMark } from '@/components/theme/illustrations';
import { getCdnImageURL, ResourceURL } from '@/core/texts/resources';
import { SYMBOL_TEXTS } from '@/core/texts/texts';
import { format } from '@/core/utils/stringUtils';
import type { PickerOrderItem, PickingItem } from '@/orders/types';
import { getItemImage } from '../pickingItemRules';
import { ORDER_PICKING_TEST_IDS } from '../testIds';
import { ORDER_PICKING_TEXTS } from '../texts';
import { styles } from './RemoveItemsPreview.styles';

const { ORANGE_1, ORANGE_2, ORANGE_4 } = COLOR_TOKENS.PRIMARY;
const { GO_TO_LOCATION, REMOVE_ITEM, NEXT, PREVIOUS, CLOSE } = ORDER_PICKING_TEXTS;
const TEST_ID = ORDER_PICKING_TEST_IDS.REMOVE_PREVIEW;

interface RemoveItemsPreviewProps {
  removedItems?: readonly PickingItem[];
  closePreview: () => void;
}

/** Sends the picker to every line whose units have to go back to their shelf, one page a line. */
export function RemoveItemsPreview({ removedItems = [], closePreview }: RemoveItemsPreviewProps) {
  const [page, setPage] = useState(0);
  const isLastPage = page >= removedItems.length - 1;
  const line = removedItems[page];
  return (
    <FullPageModal modalContainerStyles={styles.page} onClose={closePreview} visible>
      {line && <LineToPutBack item={line.itemData} />}
      <View style={styles.footer}>
        {removedItems.length > 1 && (
          <ReusableButton
            backgroundColor={ORANGE_2}
            borderColor={ORANGE_4}
            customStyles={styles.button}
            onPress={() => setPage(isLastPage ? page - 1 : page + 1)}
            testId={TEST_ID.NEXT_PREVIEW_CTA}
            title={isLastPage ? PREVIOUS : NEXT}
            titleColor={ORANGE_1}
          />
        )}
        <ReusableButton
          customStyles={styles.button}
          onPress={closePreview}
          testId={TEST_ID.CLOSE_PREVIEW_CTA}
          title={CLOSE}
          {...greyedOut(!isLastPage)}
        />
      </View>
    </FullPageModal>
  );
}

function LineToPutBack({ item }: { item: PickerOrderItem }) {
  const unitsToPutBack = item.activeQuantity ?? item.quantity;
  return (
    <View style={styles.content}>
      <LocationMark />
      <Text accessibilityRole="header" style={styles.title}>
        {REMOVE_ITEM}
      </Text>
      <Text style={styles.instruction}>{format(GO_TO_LOCATION, item.locationId ?? '')}</Text>
      <CachedImage
        resizeMode="contain"
        style={styles.image}
        url={getCdnImageURL(getItemImage(item) || ResourceURL.PLACE_HOLDER_IMAGE)}
      />
      <Text style={styles.name}>{item.name}</Text>
      <Text style={styles.variant}>{item.variant}</Text>
      <Text style={styles.units}>{`${SYMBOL_TEXTS.SMALL_CROSS} ${unitsToPutBack}`}</Text>
    </View>
  );
}
