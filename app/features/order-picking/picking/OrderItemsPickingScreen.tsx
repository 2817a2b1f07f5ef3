import { useCallback } from 'react';
import { View } from 'react-native';
import { HiddenInputWithoutDebounce } from '@/components/reusable/HiddenInput';
import { Loader } from '@/components/reusable/Loader';
import { ReusableButton } from '@/components/reusable/ReusableButton';
import { useRouteWrapper } from '@/core/navigation/navigationService';
import type { ScreenNames } from '@/core/navigation/screenNames';
import type { PickerOrderItem, PickingItem } from '@/orders/types';
import { ItemAlreadyPlaced } from '@/task-service/components/ItemAlreadyPlaced';
import { transformOrderjobToProcessList } from '../confirmPickupRules';
import { BarcodeIssueList } from '../issues/BarcodeIssueList';
import { RemoveItemsPreview } from '../issues/RemoveItemsPreview';
import { ReportIssueBottomCard } from '../issues/ReportIssueBottomCard';
import { WrongBarcodePopup } from '../issues/WrongBarcodePopup';
import { OrderPickingLocationList } from '../item-list/OrderPickingLocationList';
import { PickingScreenHeader } from '../item-list/PickingScreenHeader';
import { CancelOrderBottomCard } from '../order-actions/CancelOrderBottomCard';
import { CancelOrderButton, ConfirmOrderButton } from '../order-actions/OrderActionButtons';
import { OrderItemTotalBar } from '../order-actions/OrderItemTotalBar';
import { useOrderActionController } from '../order-actions/useOrderActionController';
import { canEnableScanningOnLocationList, getTotalOrderPrice } from '../pickingItemRules';
import { useItemsWithManagerReviewController } from '../reviews/useItemsWithManagerReviewController';
import { PickingOrderModalUI } from '../scan-modals/PickingOrderModalUI';
import { ORDER_PICKING_TEST_IDS } from '../testIds';
import { ORDER_PICKING_TEXTS } from '../texts';
import { PickerTimer } from '../timer/PickerTimer';
import { type BottomSheetData, EBottomSheetType, type ECANCEL_REASONS, ORDER_ACTION_BUTTONS } from '../types';
import { FEFONudgeView } from './FEFONudges';
import { styles } from './OrderItemsPickingScreen.styles';
import { useOrderPickingController } from './useOrderPickingController';

interface ActionButtonProps {
  action?: ORDER_ACTION_BUTTONS;
  isPicker: boolean;
  itemList: readonly PickingItem[];
  onAcknowledge: () => void;
  onConfirm: () => void;
  onCancel: () => void;
}

function ActionButton({ action, isPicker, itemList, onAcknowledge, onConfirm, onCancel }: ActionButtonProps) {
  switch (action) {
    case ORDER_ACTION_BUTTONS.ACK_ORDER_BTN:
      return (
        <ReusableButton
          enableShadow
          onPress={onAcknowledge}
          testId={ORDER_PICKING_TEST_IDS.ORDER_CTA.ACK_ORDER_CTA}
          title={ORDER_PICKING_TEXTS.START_CONFIRMING_ITEMS}
        />
      );
    case ORDER_ACTION_BUTTONS.CONFIRM_ORDER:
      return <ConfirmOrderButton confirmOrder={onConfirm} isPicker={isPicker} itemList={itemList} />;
    case ORDER_ACTION_BUTTONS.CANCEL_ORDER_BTN:
      return <CancelOrderButton isPicker={isPicker} itemList={itemList} onCancelOrder={onCancel} />;
    default:
      return null;
  }
}

interface SheetProps {
  sheet: BottomSheetData;
  onClose: () => void;
  onCancelOrder: (reason: ECANCEL_REASONS) => void;
  onRemoveItem: (item: PickerOrderItem) => void;
}

function Sheet({ sheet: { data, type }, onClose, onCancelOrder, onRemoveItem }: SheetProps) {
  if (type === EBottomSheetType.CANCEL_ORDER) {
    return <CancelOrderBottomCard closeCancelCard={onClose} onCancelOrder={onCancelOrder} />;
  }
  if (type === EBottomSheetType.REPORT_ISSUE && data) {
    return (
      <ReportIssueBottomCard item={data} onRemoveItemHandler={onRemoveItem} toggleBottomSheet={onClose} />
    );
  }
  if (type === EBottomSheetType.ITEM_ALREADY_PICKED && data) {
    return (
      <ItemAlreadyPlaced
        isVisible
        onClose={onClose}
        pickerItem={transformOrderjobToProcessList(data)}
        text={ORDER_PICKING_TEXTS.ITEM_ALREADY_PICKED}
      />
    );
  }
  return null;
}

/** Where one order is picked. Others than the picker look at it here, and settle its lines by hand. */
export function OrderItemsPickingScreen() {
  const route = useRouteWrapper<typeof ScreenNames.ORDER_ITEMS_PICKING>();
  const picking = useOrderPickingController(route);
  const reviews = useItemsWithManagerReviewController(route);
  const actions = useOrderActionController({ route });
  const { barcodeIssueConfig, isPickerRole, itemList, nudgeData, orderJobId } = picking;
  const { isScanEnabled, isFocused } = picking;
  const isCounting = picking.reviewScannedItemHandler.showQuantityConfirmationModal;
  const isFindingItems = canEnableScanningOnLocationList(
    isPickerRole,
    isCounting,
    picking.smartPhoneHandler.smartPhoneFlowData.show,
    isScanEnabled,
    isFocused,
  );
  const isCountingUnits = isCounting && isScanEnabled && isFocused;
  // Handlers stay the same, so that a scan doesn't draw the header and the popup again.
  const { onCancelOrder } = actions;
  const { handleBarcodeIssue, handleBarcodeIssueBack } = reviews;
  const askForCancelReason = useCallback(() => onCancelOrder(), [onCancelOrder]);
  const reportBarcodeIssue = useCallback(() => handleBarcodeIssue(true), [handleBarcodeIssue]);

  return (
    <View style={styles.screen}>
      <PickingScreenHeader
        barcodeIssue={barcodeIssueConfig}
        currentOrderJob={picking.currentOrderJob}
        handleBarcodeIssueBack={handleBarcodeIssueBack}
        isPickerRole={isPickerRole}
        onCancelOrder={askForCancelReason}
        storeStatus={picking.storeStatus}
      />
      {isPickerRole && orderJobId !== '' && (
        <View style={styles.timer}>
          <PickerTimer iscCTAClicked={actions.iscCTAClicked} orderJobId={orderJobId} />
        </View>
      )}
      {!isPickerRole && (
        <OrderItemTotalBar totalItems={itemList.length} totalPrice={getTotalOrderPrice(itemList)} />
      )}
      <OrderPickingLocationList
        hideEbmFlow={picking.disableBarcodeReportFlow}
        isCurrentOrderInInitialState={picking.isCurrentOrderInInitialState}
        isEbmFlowDisabled={picking.isEbmFlowDisabled}
        isLocationMappingVersioV2={picking.isLocationMappingVersioV2}
        isManager={picking.isManagerRole}
        isPicker={isPickerRole}
        manualQRCodeModalHandler={picking.manualQRCodeModalHandler}
        onConfirmItemForNonPicker={picking.onConfirmItemForNonPicker}
        onRemoveItemForNonPicker={picking.onRemoveItemForNonPicker}
        onReportIssueHandler={reviews.onReportIssueHandler}
        onUndoItemForNonPicker={picking.onUndoItemForNonPicker}
        onUndoScanHandler={picking.onUndoScanHandler}
        onZoomImageHandler={picking.onZoomImageHandler}
        orderJobId={orderJobId}
        resetScanState={picking.resetScanState}
        reviewItems={picking.reviewItems}
        storeFloorConfig={picking.storeFloorConfig}
      >
        {barcodeIssueConfig.isBarcodeIssueMode && (
          <BarcodeIssueList onReportBarcodeIssue={reviews.onReportBarcodeIssue} updatedItemList={itemList} />
        )}
      </OrderPickingLocationList>
      {!barcodeIssueConfig.isBarcodeIssueMode && (
        <View pointerEvents="box-none" style={styles.action}>
          <ActionButton
            action={picking.orderAction}
            isPicker={isPickerRole}
            itemList={itemList}
            onAcknowledge={actions.onAcknowledgeOrder}
            onCancel={askForCancelReason}
            onConfirm={actions.confirmOrder}
          />
        </View>
      )}
      <PickingOrderModalUI
        isManagerRole={picking.isManagerRole}
        modalStateHandler={picking.modalStateHandler}
        multiQuantityInputHandler={picking.multiQuantityInputHandler}
        reviewScannedItemHandler={picking.reviewScannedItemHandler}
        smartPhoneHandler={picking.smartPhoneHandler}
        variantPopupHandler={picking.variantPopupHandler}
      />
      <WrongBarcodePopup
        errorMessage={barcodeIssueConfig.errorMessage}
        errorMessageDesc={barcodeIssueConfig.errorMessageDesc}
        handleBarcodeIssue={reportBarcodeIssue}
        hideReportCTA={picking.disableBarcodeReportFlow}
        isVisible={barcodeIssueConfig.isPopupVisible}
        onClose={handleBarcodeIssueBack}
      />
      <Sheet
        onCancelOrder={onCancelOrder}
        onClose={picking.toggleBottomSheet}
        onRemoveItem={reviews.onRemoveItemHandler}
        sheet={picking.bottomSheetData}
      />
      {reviews.removedItems.length > 0 && (
        <RemoveItemsPreview
          closePreview={reviews.toggleRemoveItemPreview}
          removedItems={reviews.removedItems}
        />
      )}
      {nudgeData && <FEFONudgeView nudge={nudgeData} onClose={picking.toggleFEFONudge} />}
      {picking.isLoading && (
        <View style={styles.loader}>
          <Loader />
        </View>
      )}
      {(isFindingItems || isCountingUnits) && (
        <HiddenInputWithoutDebounce onScanned={picking.onBarcodeScan} />
      )}
    </View>
  );
}
