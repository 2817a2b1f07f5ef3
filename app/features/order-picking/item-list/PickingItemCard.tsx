import { memo } from 'react';
import { ItemCard } from '@/components/reusable/ItemCard';
import { ItemDisplay, type PickingItem } from '@/orders/types';
import {
  getBackgroundColor,
  getCustomWrapperClass,
  getDateBadge,
  getItemImage,
  getPickingItemQuantity,
  isItemStatePicked,
  isItemStateRemoved,
} from '../pickingItemRules';
import { CardFooter, type CardFooterProps } from './CardFooter';
import { ItemMenu } from './ItemMenu';
import { styles } from './OrderPickingItemList.styles';

export interface PickingItemCardProps extends CardFooterProps {
  orderJobId: string;
  isMenuOpen: boolean;
  isCurrentOrderInInitialState: boolean;
  isEbmFlowDisabled: boolean;
  hideEbmFlow: boolean;
  manualQRCodeModalHandler: () => void;
  onReportIssueHandler: (item: PickingItem) => void;
  onToggleMenu: (itemId: string) => void;
  onZoom: (item: PickingItem) => void;
}

/** One line of the order. There may be hundreds, so a card isn't drawn again when only other lines change. */
export const PickingItemCard = memo(function PickingItemCard(props: PickingItemCardProps) {
  const { item, isPicker, isManager, isCurrentOrderInInitialState: isWaiting } = props;
  const { itemData } = item;
  if (itemData.display === ItemDisplay.NONE) return null;

  const isPicked = isItemStatePicked(item);
  const isRemoved = isItemStateRemoved(item);
  const isSettled = isPicked || isRemoved;
  const showFooter = isPicked || (!isPicker && !isWaiting);
  return (
    <ItemCard
      backgroundColor={getBackgroundColor(isPicked, isPicker, item)}
      cardFooterProps={{ showFooter, addDivider: true, footerView: <CardFooter {...props} /> }}
      customRightWrapperStyle={getCustomWrapperClass(isPicker, isPicked, isRemoved) && styles.settledTexts}
      date={isPicker || isManager ? getDateBadge(itemData, isSettled) : undefined}
      disableCache
      dropDownChildren={
        <ItemMenu
          isManualEntryDisabled={props.isEbmFlowDisabled && (itemData.expiryNudgeCount ?? 0) > 0}
          isManualEntryHidden={props.hideEbmFlow}
          isOpen={props.isMenuOpen}
          item={item}
          onEnterBarcode={props.manualQRCodeModalHandler}
          onReportIssue={props.onReportIssueHandler}
          onToggle={props.onToggleMenu}
          orderJobId={props.orderJobId}
        />
      }
      enablePinchToZoom={!isSettled}
      enableShadow
      extraStyles={!showFooter && styles.cardWithoutFooter}
      imageStyle={isSettled ? styles.smallImage : styles.image}
      imageUrl={getItemImage(itemData)}
      mrp={String(itemData.storePrice ?? '')}
      qty={isSettled ? undefined : getPickingItemQuantity(itemData, isManager)}
      showOptionsDots={!isPicked && isPicker && !isWaiting}
      title={itemData.name}
      titleStyle={styles.title}
      variant={itemData.variant}
      variantCustomStyle={styles.variant}
      zoomProps={{ zoomEnableHandler: () => props.onZoom(item) }}
    />
  );
});
