import { useRef } from 'react';
import { FlatList, Text, TouchableOpacity, View } from 'react-native';
import { BusyOverlay } from '@/components/reusable/BusyOverlay';
import { EmptyListView } from '@/components/reusable/EmptyListView';
import { FailedToLoadListView } from '@/components/reusable/FailedToLoadListView';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { SuccessPopup } from '@/components/reusable/SuccessPopup';
import { Button } from '@/components/theme/Button';
import { Colors } from '@/components/theme/colors';
import { TimerIcon } from '@/components/theme/icons';
import { BarcodeSymbol } from '@/components/theme/illustrations';
import { isRoleLoader } from '@/core/session/userRules';
import { RefreshControl } from '@/platform/RefreshControl';
import { CountAlert } from '../components/CountAlert';
import { ItemExistImpression } from '../components/ItemExistImpression';
import { ItemLocationInfoCard } from '../components/ItemLocationInfoCard';
import { ItemOnHoldPopup } from '../components/ItemOnHoldPopup';
import { getImageFromTask, showItemListAlertModal, skuOf } from '../cycleCountRules';
import { CYCLE_COUNT_TEXTS, MODAL_CTA } from '../texts';
import { type CycleCountTask, EItemCardPressHandlerTypes, ELoaderState } from '../types';
import { ItemCardV2 } from './ItemCardV2';
import { styles } from './ItemListing.styles';
import { useItemListController } from './useItemListController';

const isDrawn = ({ task_payload, task_info }: CycleCountTask) => Boolean(task_payload && task_info);

interface CountMoreProps {
  locationId: string;
  /** Absent for a worker who may not add items. */
  onCountMore?: () => void;
}

const ScanAndCountMore = ({ locationId, onCountMore }: CountMoreProps) =>
  onCountMore && (
    <ItemLocationInfoCard
      onCardPress={onCountMore}
      rightCustomUI={<BarcodeSymbol height={40} width={40} />}
      subText={`${CYCLE_COUNT_TEXTS.SCAN_AND_COUNT_MORE_FROM}${locationId}`}
      subTextStyles={styles.countMoreText}
      text={CYCLE_COUNT_TEXTS.FOUND_MORE_TO_COUNT}
      wrapperStyles={styles.countMore}
    />
  );

interface ItemListProps extends CountMoreProps {
  tasks: CycleCountTask[];
  showBatchCount: boolean;
  isRefreshing: boolean;
  onRefresh: () => void;
  onCardAction: (action: EItemCardPressHandlerTypes, task?: CycleCountTask) => void;
}

function ItemList({
  tasks,
  locationId,
  showBatchCount,
  isRefreshing,
  onRefresh,
  onCardAction,
  onCountMore,
}: ItemListProps) {
  const list = useRef<FlatList<CycleCountTask>>(null);
  const contentHeight = useRef(0);
  return (
    <>
      <ItemLocationInfoCard
        rightCustomUI={
          onCountMore && (
            <TouchableOpacity
              accessibilityRole="button"
              // `scrollToEnd` leaves out the list's own padding.
              onPress={() => list.current?.scrollToOffset({ offset: contentHeight.current })}
              style={styles.foundMore}
            >
              <Text style={styles.foundMoreText}>{CYCLE_COUNT_TEXTS.FOUND_MORE_OR_NOTHING}</Text>
            </TouchableOpacity>
          )
        }
        subText={locationId}
        subTextStyles={styles.location}
        text={CYCLE_COUNT_TEXTS.LOCATION}
      />
      <FlatList
        contentContainerStyle={styles.list}
        data={tasks.filter(isDrawn)}
        // All items at once: the button that scrolls to the end would only get as far as the last one drawn.
        initialNumToRender={tasks.length}
        keyExtractor={({ task_id }) => task_id}
        ListFooterComponent={<ScanAndCountMore locationId={locationId} onCountMore={onCountMore} />}
        ListHeaderComponent={
          <Text accessibilityRole="header" style={styles.heading}>
            {CYCLE_COUNT_TEXTS.SELECT_AN_ITEM_START_COUNTING}
          </Text>
        }
        onContentSizeChange={(_width, height) => {
          contentHeight.current = height;
        }}
        ref={list}
        refreshControl={<RefreshControl onRefresh={onRefresh} refreshing={isRefreshing} />}
        renderItem={({ item }) => (
          <ItemCardV2 cardActionHandler={onCardAction} showBatchCount={showBatchCount} taskInfo={item} />
        )}
        style={styles.fill}
      />
    </>
  );
}

const EmptyList = ({ locationId, onCountMore }: CountMoreProps) => (
  <>
    <View style={styles.message}>
      <EmptyListView title={`${CYCLE_COUNT_TEXTS.NO_REPORTED_INVENTORY}${locationId}`} />
    </View>
    <View style={styles.countMoreBelowMessage}>
      <ScanAndCountMore locationId={locationId} onCountMore={onCountMore} />
    </View>
  </>
);

/** What has to be counted at one location. */
export function ItemListing() {
  const items = useItemListController();
  const { currentTask, locationId, notFoundState, taskList, isListEmpty, isAllItemCountedOrPartial } = items;
  const isBusy = items.loadingState === ELoaderState.TRANSPARENT_LOADER;
  const sku = skuOf(currentTask);
  const item = {
    locationId,
    itemImageUrl: getImageFromTask(currentTask),
    itemName: sku?.name ?? '',
    itemWeight: sku?.variant ?? '',
  };
  const countMore = isRoleLoader(items.user)
    ? () => items.handleItemCardAction(EItemCardPressHandlerTypes.SCAN_AND_COUNT_MORE_ITEMS)
    : undefined;

  const renderContent = () => {
    if (items.hasFailed) {
      return (
        <View style={styles.message}>
          <FailedToLoadListView
            buttonTitle={CYCLE_COUNT_TEXTS.GO_BACK_TO_TASKS}
            onPress={items.goBackHandler}
            title={CYCLE_COUNT_TEXTS.UNABLE_TO_LOAD_ITEMS}
          />
        </View>
      );
    }
    return (
      <>
        {isListEmpty ? (
          <EmptyList locationId={locationId} onCountMore={countMore} />
        ) : (
          <ItemList
            isRefreshing={items.loadingState === ELoaderState.PULL_REFRESH_LOADER}
            locationId={locationId}
            onCardAction={items.handleItemCardAction}
            onCountMore={countMore}
            onRefresh={items.setRefreshState}
            showBatchCount={items.shouldShowBatchCount}
            tasks={taskList}
          />
        )}
        {(isListEmpty || (isAllItemCountedOrPartial && taskList.length > 0)) && (
          <Button
            defaultColor={Colors.ORANGE_PRIMARY}
            disabled={isBusy}
            onPress={items.completeJob}
            style={styles.bottomButton}
            textStyle={styles.bottomButtonText}
            title={`${CYCLE_COUNT_TEXTS.FINISH_COUNTING_FOR}${locationId}`}
          />
        )}
        {items.isAnyItemCounted && !isAllItemCountedOrPartial && (
          <Button
            defaultColor={Colors.BROWN.BROWN_40}
            leftIcon={<TimerIcon color={Colors.WHITE} height={20} width={20} />}
            onPress={items.navigateToHome}
            style={styles.bottomButton}
            textStyle={styles.bottomButtonText}
            title={CYCLE_COUNT_TEXTS.SAVE_PROGRESS_FOR_LATER}
          />
        )}
      </>
    );
  };

  return (
    <View style={styles.screen}>
      <HeaderBarCustom2
        action1Type={ActionType.BACK}
        onAction1={items.goBackHandler}
        title={CYCLE_COUNT_TEXTS.SELECT_AN_ITEM}
      />
      <View style={styles.fill}>
        {renderContent()}
        {isBusy && <BusyOverlay style={styles.busy} />}
      </View>
      {items.showItemNotFoundModal && (
        <ItemExistImpression
          {...item}
          isItemIdentified={false}
          onClose={() => items.confirmItemNotFound(false)}
          onSubmit={() => items.confirmItemNotFound(true)}
          showCloseOption={false}
          showLoader={isBusy}
        />
      )}
      <SuccessPopup
        isVisible={items.showSuccessPopup}
        subtitle={
          <Text style={styles.successText}>{`${CYCLE_COUNT_TEXTS.COUNTING_DONE_FOR}${locationId}`}</Text>
        }
        title={CYCLE_COUNT_TEXTS.GOOD_JOB}
      />
      <ItemOnHoldPopup
        {...item}
        isVisible={items.isOnHold}
        onClose={items.close}
        onSubmit={items.close}
        popupCTA={MODAL_CTA.OKAY_GOT_IT}
        popupTitle={notFoundState.title}
      />
      <CountAlert
        onClose={items.closeOkAlertModal}
        title={showItemListAlertModal(notFoundState) ? notFoundState.title : ''}
      />
    </View>
  );
}
