import { useCallback, useState } from 'react';
import { Text, View } from 'react-native';
import { PinchToZoom } from '@/components/reusable/PinchToZoom';
import { SYMBOL_TEXTS, TEXTS } from '@/core/texts/texts';
import type { PickingItem } from '@/orders/types';
import { PickingScreenNamesForInstrumentation } from '../analytics';
import { getItemImage, isItemOpen } from '../pickingItemRules';
import { styles } from './OrderPickingItemList.styles';
import { PickingItemCard, type PickingItemCardProps } from './PickingItemCard';

/** The props that the cards of all locations share. */
export interface ItemListHandlers
  extends Omit<PickingItemCardProps, 'item' | 'isMenuOpen' | 'onToggleMenu' | 'onZoom'> {
  onZoomImageHandler: (isZoomed: boolean) => void;
}

interface OrderPickingItemListProps extends ItemListHandlers {
  items: readonly PickingItem[];
}

interface ZoomedItemProps {
  item: PickingItem;
  onClose: () => void;
}

const ZoomedItem = ({ item: { itemId, itemData }, onClose }: ZoomedItemProps) => (
  <PinchToZoom
    HeaderSubTitle={
      <View style={styles.zoomSubtitle}>
        <Text style={styles.zoomSubtitleText}>{itemData.variant}</Text>
        <View style={styles.zoomSubtitleDot} />
        <Text style={styles.zoomSubtitleText}>
          {`${TEXTS.MRP} ${SYMBOL_TEXTS.RUPEE}${itemData.storePrice ?? ''}`}
        </Text>
      </View>
    }
    imageUrl={getItemImage(itemData)}
    instrumentData={{ context: itemId, screenName: PickingScreenNamesForInstrumentation.PICKING_SCREEN }}
    onClose={onClose}
    title={itemData.name ?? undefined}
    visible
  />
);

const CLOSED_MENU = { show: false, itemId: '' };

/** The lines to pick at one location. */
export function OrderPickingItemList({ items, onZoomImageHandler, ...cardProps }: OrderPickingItemListProps) {
  const [menu, setMenu] = useState(CLOSED_MENU);
  const [zoomed, setZoomed] = useState<PickingItem | null>(null);

  // Closes the menu of an item that was picked or has left the order meanwhile.
  if (menu.show && !items.some((item) => item.itemId === menu.itemId && isItemOpen(item))) {
    setMenu(CLOSED_MENU);
  }
  const onToggleMenu = useCallback((itemId: string) => setMenu(({ show }) => ({ show: !show, itemId })), []);
  const onZoom = useCallback(
    (item: PickingItem) => {
      setZoomed(item);
      onZoomImageHandler(true);
    },
    [onZoomImageHandler],
  );
  const onZoomClose = () => {
    setZoomed(null);
    onZoomImageHandler(false);
  };

  return (
    <View style={styles.list}>
      {items.map((item) => (
        <PickingItemCard
          {...cardProps}
          isMenuOpen={menu.show && menu.itemId === item.itemId}
          item={item}
          key={item.itemId}
          onToggleMenu={onToggleMenu}
          onZoom={onZoom}
        />
      ))}
      {zoomed && <ZoomedItem item={zoomed} onClose={onZoomClose} />}
    </View>
  );
}
