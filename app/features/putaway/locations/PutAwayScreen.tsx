import { useCallback } from 'react';
import { FlatList, type ListRenderItemInfo, Text, useWindowDimensions, View } from 'react-native';
import { BottomConfirmationPrompt } from '@/components/reusable/BottomConfirmationPrompt';
import { BottomSheet } from '@/components/reusable/BottomSheet';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { HiddenInputWithoutDebounce } from '@/components/reusable/HiddenInput';
import { useRowInSight } from '@/components/reusable/useRowInSight';
import { Button } from '@/components/theme/Button';
import { Colors } from '@/components/theme/colors';
import { ScreenNames, ScreenTitleNames } from '@/core/navigation/screenNames';
import { withForegroundCheck } from '@/core/navigation/withForegroundCheck';
import { I18n } from '@/core/texts/cardTexts';
import { BUTTON_TEXTS, TEXTS } from '@/core/texts/texts';
import { ItemListWithLocation } from '@/task-service/components/ItemListWithLocation';
import { getTaskStatus } from '@/task-service/tasks/ongoingTaskService';
import type { LoaderTaskItem, ScannedPutAwayItem } from '@/task-service/tasks/taskTypes';
import { ErrorType, PutAwayAlertModal } from '../components/PutAwayAlertModal';
import { PutAwayItem } from '../components/PutAwayItem';
import { TypedBarcode } from '../components/TypedBarcode';
import type { PutAwayBin } from '../putAwayRules';
import type { ScannedItemLocationGroup } from '../types';
import { PutAwayModalType } from '../types';
import { styles } from './PutAwayScreen.styles';
import { usePutAwayController } from './usePutAwayController';

const { PUTAWAY_FLOW, PUTAWAY_ADD_LOCATION_FLOW } = TEXTS;
const SHEET_SHARE_OF_SCREEN = 0.7;

interface ViewSkippedItemsFooterProps {
  infoTxt: string;
  actionText: string;
  onPress: () => void;
}

const ViewSkippedItemsFooter = ({ infoTxt, actionText, onPress }: ViewSkippedItemsFooterProps) => (
  <View style={styles.issues}>
    <Text accessibilityRole="header" style={styles.issuesTitle}>
      {I18n.t('REPORTED_ISSUES')}
    </Text>
    <Text accessibilityRole="button" onPress={onPress} style={styles.issuesText}>
      {infoTxt}
      <Text style={styles.link}>{actionText}</Text>
    </Text>
  </View>
);

interface SheetProps {
  sheet: { isVisible: boolean; kind: PutAwayModalType };
  placedGroups: ScannedItemLocationGroup[];
  skippedItems: ScannedPutAwayItem[];
  onClose: () => void;
}

function Sheet({ sheet, placedGroups, skippedItems, onClose }: SheetProps) {
  const { height } = useWindowDimensions();
  const isSkipped = sheet.kind === PutAwayModalType.SKIPPED;
  const items = isSkipped
    ? { itemList: skippedItems, modalType: PutAwayModalType.SKIPPED }
    : { scannedItemsByLocationId: placedGroups };
  return (
    <BottomSheet maxHeight={height * SHEET_SHARE_OF_SCREEN} onClose={onClose} onExpand={sheet.isVisible}>
      <View style={styles.sheet}>
        <Text accessibilityRole="header" style={styles.sheetTitle}>
          {I18n.t(isSkipped ? 'REPORTED_ISSUES' : 'PLACED_ITEMS')}
        </Text>
        <View style={styles.sheetRule} />
        <ItemListWithLocation
          {...items}
          customItemCardSpacing={styles.card}
          itemCardImageSizeStyle={styles.image}
          // A new key for each list makes it begin at its top.
          key={isSkipped ? sheet.kind : placedGroups[0]?.locationId}
        />
      </View>
    </BottomSheet>
  );
}

interface NewLocationPromptProps {
  item: LoaderTaskItem;
  inventoryCount: number;
  onClose: () => void;
  onConfirm: () => void;
}

function NewLocationPrompt({ item, inventoryCount, onClose, onConfirm }: NewLocationPromptProps) {
  return (
    <BottomConfirmationPrompt
      goBackButtonTitle={BUTTON_TEXTS.CANCEL}
      hideFreebieTag
      hideItemCount
      hideMRP
      hideMfgDate
      hideTotalQty={false}
      item={item}
      itemCardImageSizeStyle={styles.image}
      itemCardWrapperStyle={styles.lowCard}
      itemInventory={inventoryCount}
      onClose={onClose}
      onConfirm={onConfirm}
      scanNewLocationConfirmationText={PUTAWAY_ADD_LOCATION_FLOW.SCAN_NEW_LOCATION_CONFIRMATION_TEXT}
      submitButtonTitle={BUTTON_TEXTS.YES}
    >
      <Text accessibilityRole="header" style={styles.promptTitle}>
        {PUTAWAY_ADD_LOCATION_FLOW.SCAN_NEW_LOCATION_BOTTOM_SHEET_TITLE}
        {item.primary_location?.location_id}
      </Text>
    </BottomConfirmationPrompt>
  );
}

/** Where the units of the put-away in hand go, bin by bin. A scanned bin opens. */
function PutAwayLocations() {
  const putAway = usePutAwayController();
  const { bins, skippedItems, alert, viewPlacedItems } = putAway;
  // Finished bins stand above the next one and can push it off the display, so the list scrolls to it. It does
  // so after each placed item: a bin's card gets lower with its last item, and the next bin moves up.
  const nextIndex = bins.findIndex(({ locationId }) => locationId === putAway.nextBin);
  const nextInSight = useRowInSight(bins, nextIndex, bins);
  const lastIndex = bins.length - 1;
  const renderBin = useCallback(
    ({ item: { isActive, ...bin }, index }: ListRenderItemInfo<PutAwayBin>) => (
      <PutAwayItem
        {...bin}
        isActive={isActive}
        isLastItem={index === lastIndex}
        onViewItemClicked={viewPlacedItems}
      />
    ),
    [lastIndex, viewPlacedItems],
  );
  return (
    <View style={styles.screen}>
      {putAway.isScanning && <HiddenInputWithoutDebounce onScanned={putAway.scan} />}
      <HeaderBarCustom2
        action1Type={ActionType.BACK}
        onAction1={putAway.close}
        subTitle={putAway.totalUnit}
        title={putAway.isDone ? PUTAWAY_FLOW.PUT_AWAY_ITEMS : ScreenTitleNames.PUT_AWAY}
      />
      <TypedBarcode onSubmit={putAway.scan} />
      <FlatList
        contentContainerStyle={styles.bins}
        data={bins}
        keyExtractor={({ locationId }) => locationId}
        ListFooterComponent={
          skippedItems.length > 0 ? (
            <ViewSkippedItemsFooter
              actionText=" • View Items"
              infoTxt={`${skippedItems.length} Items`}
              onPress={putAway.viewSkippedItems}
            />
          ) : null
        }
        maxToRenderPerBatch={8}
        renderItem={renderBin}
        {...nextInSight}
      />
      {putAway.isDone && (
        <Button
          defaultColor={Colors.Orange}
          disabled={putAway.isCompleting}
          isLoading={putAway.isCompleting}
          onPress={putAway.complete}
          style={styles.button}
          title={I18n.t('COMPLETE_PUTAWAY_TASK')}
        />
      )}
      {putAway.canAddLocation && (
        <Button
          defaultColor={Colors.DarkBlue}
          onPress={putAway.addLocation}
          style={[styles.button, styles.outlined]}
          textStyle={styles.outlinedText}
          title={PUTAWAY_ADD_LOCATION_FLOW.ADD_NEW_LOCATION}
        />
      )}
      <Sheet
        onClose={putAway.closeSheet}
        placedGroups={putAway.placedGroups}
        sheet={putAway.sheet}
        skippedItems={skippedItems}
      />
      {putAway.isPromptOpen && putAway.firstItem && (
        <NewLocationPrompt
          inventoryCount={Number(putAway.inventoryCount)}
          item={putAway.firstItem}
          onClose={putAway.closePrompt}
          onConfirm={putAway.openNewLocation}
        />
      )}
      <PutAwayAlertModal
        ctaTxt={alert?.ctaText}
        description={alert?.description}
        isCloseBtnVisible
        isVisible={alert !== null}
        onCTAClick={putAway.dismissAlert}
        onDismiss={putAway.dismissAlert}
        titlePart1={alert?.title}
        type={ErrorType.ERROR}
      />
    </View>
  );
}

export const PutAwayScreen = withForegroundCheck(ScreenNames.PUTAWAY, PutAwayLocations, getTaskStatus);
