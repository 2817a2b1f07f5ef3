import { FlatList, Text, View } from 'react-native';
import { BusyOverlay } from '@/components/reusable/BusyOverlay';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { HiddenInputWithoutDebounce } from '@/components/reusable/HiddenInput';
import { ItemDetailsCard } from '@/components/reusable/ItemDetailsCard';
import { LocationMark } from '@/components/theme/illustrations';
import { ScreenNames, ScreenTitleNames } from '@/core/navigation/screenNames';
import { withForegroundCheck } from '@/core/navigation/withForegroundCheck';
import { I18n } from '@/core/texts/cardTexts';
import { BUTTON_TEXTS, TEXTS } from '@/core/texts/texts';
import { ChooseVariant } from '@/task-service/components/ChooseVariant';
import { ItemAlreadyPlaced } from '@/task-service/components/ItemAlreadyPlaced';
import { describeItem } from '@/task-service/components/itemCardRules';
import { getTaskStatus } from '@/task-service/tasks/ongoingTaskService';
import type { ScannedPutAwayItem } from '@/task-service/tasks/taskTypes';
import { ErrorType, PutAwayAlertModal } from '../components/PutAwayAlertModal';
import { ReportIssuePrompt } from '../components/ReportIssuePrompt';
import { TypedBarcode } from '../components/TypedBarcode';
import { QuantityConfirmation } from '../quantity/QuantityConfirmation';
import { styles } from './PutAwayItemScreen.styles';
import { usePutAwayItemController } from './usePutAwayItemController';

const { PUTAWAY_FLOW, PUTAWAY_ADD_LOCATION_FLOW } = TEXTS;

const renderLabel = (text: string) => (
  <View style={styles.label}>
    <LocationMark height={20} width={20} />
    <Text style={styles.labelText}>{text}</Text>
  </View>
);

interface ItemCardProps {
  item: ScannedPutAwayItem;
  index: number;
  isNewLocationScanned: boolean;
  canReport: boolean;
  openMenu: number;
  onOpenMenu: (index: number) => void;
  onReport: (itemKey?: string) => void;
}

function ItemCard({
  item,
  index,
  isNewLocationScanned,
  canReport,
  openMenu,
  onOpenMenu,
  onReport,
}: ItemCardProps) {
  const label = isNewLocationScanned
    ? `${PUTAWAY_ADD_LOCATION_FLOW.NEW_LOCATION} ${item.primary_location.location_id}`
    : PUTAWAY_FLOW.LOCATION_SCANNED;
  return (
    <ItemDetailsCard
      {...describeItem(item)}
      clickedMenuIndex={openMenu}
      customContainerCardLabelUI={renderLabel(label)}
      itemCount={item.total_quantity}
      itemIndex={index}
      mfgDate={item.expiry_date}
      onRemoveItem={onReport}
      pricePerUnit={item.price}
      removeItemText="REPORT_ITEM"
      setClickedMenuIndex={onOpenMenu}
      showQuantity
      showRemoveButton={canReport}
      style={styles.card}
    />
  );
}

/** The items that go into one unlocked bin. Scanning an item asks how many of its units are placed. */
function PutAwayBinItems() {
  const items = usePutAwayItemController();
  const { binItems, overlay, closeOverlay } = items;
  const isConfirming = overlay?.kind === 'quantity';
  return (
    <View style={styles.screen}>
      {items.isScanning && <HiddenInputWithoutDebounce onScanned={items.scan} />}
      {binItems.length > 0 && (
        <HeaderBarCustom2
          action1Type={isConfirming ? ActionType.CLOSE : ActionType.BACK}
          onAction1={items.leave}
          subTitle={isConfirming ? '' : items.size}
          title={isConfirming ? '' : ScreenTitleNames.PUT_AWAY_ITEMS}
        />
      )}
      <View style={styles.body}>
        {binItems.length > 0 && !isConfirming && <TypedBarcode onSubmit={items.scan} />}
        <FlatList
          contentContainerStyle={styles.list}
          data={binItems}
          extraData={items.openMenu}
          keyExtractor={({ sku_id }) => sku_id}
          renderItem={({ item, index }) => (
            <ItemCard
              canReport={!items.disableReportItemInPutaway}
              index={index}
              isNewLocationScanned={items.isNewLocationOf(item)}
              item={item}
              onOpenMenu={items.setOpenMenu}
              onReport={items.openReport}
              openMenu={items.openMenu}
            />
          )}
        />
        {overlay?.kind === 'quantity' && (
          <View style={styles.quantity}>
            <QuantityConfirmation
              disableReportItemInPutaway={items.disableReportItemInPutaway}
              isNewLocationScanned={items.isNewLocationOf(overlay.item)}
              item={overlay.item}
              onGoingTask={items.ongoingTask}
              onQtyConfirmationAddItem={items.place}
              renderItemCardLabelUI={renderLabel}
            />
          </View>
        )}
        {overlay?.kind === 'variants' && (
          <ChooseVariant
            backDropTitle="ITEM_VARIANTS_FOUND"
            items={overlay.items}
            onClose={closeOverlay}
            onItemSelectionHover={items.lookAtVariant}
            onSubmit={items.chooseVariant}
            title="CHOOSE_VARIANT"
          />
        )}
        {overlay?.kind === 'report' && (
          <ReportIssuePrompt
            item={overlay.item}
            onClose={closeOverlay}
            onReport={items.report(overlay.item)}
            units={overlay.item.total_quantity}
          />
        )}
        {overlay?.kind === 'alreadyPlaced' && (
          <ItemAlreadyPlaced
            isVisible
            item={overlay.item}
            onClose={closeOverlay}
            text={I18n.t('ITEM_ALREADY_PLACED')}
          />
        )}
      </View>
      {items.isLookingUp && <BusyOverlay />}
      <PutAwayAlertModal
        ctaTxt={BUTTON_TEXTS.SCAN_AGAIN}
        description={PUTAWAY_FLOW.ITEM_NOT_PART_OF_PUTAWAY}
        isCloseBtnVisible
        isVisible={overlay?.kind === 'wrongItem'}
        onCTAClick={items.dismissWrongItem}
        onDismiss={items.dismissWrongItem}
        titlePart1={PUTAWAY_FLOW.WRONG_ITEM_SCANNED}
        type={ErrorType.ERROR}
      />
    </View>
  );
}

export const PutAwayItemScreen = withForegroundCheck(
  ScreenNames.PUTAWAY_ITEMS,
  PutAwayBinItems,
  getTaskStatus,
);
