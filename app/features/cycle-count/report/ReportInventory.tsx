import { ScrollView, Text, View } from 'react-native';
import { CachedImage } from '@/components/reusable/CachedImage';
import { FailedToLoadListView } from '@/components/reusable/FailedToLoadListView';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { Loader } from '@/components/reusable/Loader';
import { Timer } from '@/components/reusable/Timer';
import { useRouteWrapper } from '@/core/navigation/navigationService';
import type { ScreenNames } from '@/core/navigation/screenNames';
import { SuccessPopup } from '@/features/replenishment/components/SuccessPopup';
import { DatePicker } from '@/platform/DatePicker';
import { cycleCountStyles } from '../alertStyles';
import { getMaxDateAllowedForNewBatch, getMinDateAllowedForNewBatch } from '../batchAuditRules';
import { ItemLocationInfoCard } from '../components/ItemLocationInfoCard';
import { ItemOnHoldPopup } from '../components/ItemOnHoldPopup';
import { getImageFromTask } from '../cycleCountRules';
import { CYCLE_COUNT_TEXTS, MODAL_CTA, MODAL_TITLE } from '../texts';
import { EInventoryModalType, ELoaderState } from '../types';
import { BatchDateHeader } from './BatchDateHeader';
import { BatchSelection } from './BatchSelection';
import { InventoryInputForm } from './InventoryInputForm';
import { ReportAlert } from './ReportAlert';
import { styles } from './ReportInventory.styles';
import { ReportInventoryFooterBtn } from './ReportInventoryFooterBtn';
import { StackBatchImpression } from './StackBatchImpression';
import { SuccessImpression } from './SuccessImpression';
import { UnitsReviewSummary } from './UnitsReviewSummary';
import { useInventoryInputController } from './useInventoryInputController';

type Screen = ReturnType<typeof useInventoryInputController>;

/** On which the worker reports what they counted of one item. */
export function ReportInventory() {
  const { params } = useRouteWrapper<typeof ScreenNames.CYCLE_COUNT_INVENTORY_SCREEN>();
  // The counts of one task never pass for another's.
  return <TaskReport key={params.taskId} />;
}

function TaskReport() {
  const screen = useInventoryInputController();
  const { taskInfo, taskFailedMsg, loadingState } = screen;
  const remaining = taskInfo?.task_payload?.remaining_duration;
  const isCompleting = loadingState === ELoaderState.TRANSPARENT_LOADER;
  return (
    <View style={styles.screen}>
      <HeaderBarCustom2
        action1Type={ActionType.BACK}
        action2CustomUI={
          remaining && (
            <Timer
              onTimerEnd={screen.handleTimerEnd}
              timerContainerStyle={styles.countdown}
              timeRemaining={remaining.seconds || 0}
            />
          )
        }
        action2Type={remaining ? ActionType.CHILDREN : ActionType.NONE}
        onAction1={screen.goBackHandler}
        title={screen.getHeaderText()}
      />
      {taskFailedMsg ? (
        <FailedToLoadListView
          buttonTitle={CYCLE_COUNT_TEXTS.TRY_AGAIN}
          onPress={screen.fetchTaskAgain}
          title={taskFailedMsg}
        />
      ) : (
        <View style={styles.body}>
          {loadingState !== ELoaderState.DEFAULT && (
            <View
              style={[
                cycleCountStyles.pageLoader,
                styles.pageLoader,
                isCompleting && styles.transparentLoader,
              ]}
            >
              <Loader />
            </View>
          )}
          <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
            <CountedItem {...screen} />
            <ReportView {...screen} />
          </ScrollView>
          <ReportInventoryFooterBtn
            disable={isCompleting || (screen.showBatchSelectionListView && !screen.hasBatchAuditCompleted())}
            handleBtnPress={screen.handleFooterBtnCTA}
            selectedBatch={screen.selectedBatch}
            showBatchSelectionListView={screen.showBatchSelectionListView}
            showInventoryInputForm={screen.showInventoryInputForm}
            showInventorySummaryView={screen.showInventorySummaryView}
          />
        </View>
      )}
      {screen.shouldShowBatchSelectionView && <BatchWindows {...screen} />}
      <TaskWindows {...screen} />
    </View>
  );
}

const skuOf = ({ taskInfo }: Screen) => taskInfo?.task_info?.sku_info?.[0];

function CountedItem(screen: Screen) {
  const { locationId, taskInfo } = screen;
  const sku = skuOf(screen);
  return (
    <>
      {locationId !== '' && (
        <ItemLocationInfoCard
          subText={locationId}
          subTextStyles={styles.locationId}
          text={CYCLE_COUNT_TEXTS.LOCATION}
          wrapperStyles={styles.card}
        />
      )}
      <ItemLocationInfoCard
        rightCustomUI={
          <CachedImage resizeMode="contain" style={styles.itemImage} url={getImageFromTask(taskInfo)} />
        }
        subText={sku?.variant ?? ''}
        subTextStyles={styles.itemVariant}
        text={sku?.name ?? ''}
        textStyles={styles.itemName}
        wrapperStyles={styles.card}
      />
    </>
  );
}

/** The list of batches, the form, or what was typed into it. */
function ReportView(screen: Screen) {
  const { inventoryValues, selectedBatch, shouldShowBatchSelectionView, showExpiredDateView } = screen;
  if (screen.showBatchSelectionListView) {
    return (
      <BatchSelection
        batches={screen.taskInfo?.task_payload?.inventory_report ?? undefined}
        handleAddNewBatchSelection={screen.openDatePicker}
        handleBatchSelection={screen.handleBatchSelection}
        isShowingExpiryDateView={showExpiredDateView}
        toggleView={screen.toggleDateView}
      />
    );
  }
  return (
    <>
      {shouldShowBatchSelectionView && (
        <BatchDateHeader
          handleBatchNotFound={screen.handleBatchNotFound}
          isShowingExpiryDateView={showExpiredDateView}
          selectedBatch={selectedBatch}
          showBatchNotFoundOption={screen.showInventoryInputForm}
        />
      )}
      {screen.showInventorySummaryView ? (
        <UnitsReviewSummary
          acceptedUnits={Number(inventoryValues.acceptedUnits)}
          damagedUnits={Number(inventoryValues.damagedUnits)}
        />
      ) : (
        <InventoryInputForm
          handleValueChange={screen.handleValueChange}
          inventoryValues={inventoryValues}
          isReadOnly={shouldShowBatchSelectionView && selectedBatch.ui_batch_not_found === true}
          title={shouldShowBatchSelectionView ? CYCLE_COUNT_TEXTS.ENTER_BATCH_INVENTORY_DETAILS : undefined}
        />
      )}
    </>
  );
}

function BatchWindows(screen: Screen) {
  const { selectedBatch, showExpiredDateView, taskInfo } = screen;
  const shelfLife = taskInfo?.task_payload?.cycle_count_meta?.effective_shelf_life ?? 0;
  return (
    <>
      <StackBatchImpression
        imageUrl={screen.stackBatchImpression}
        onClose={() => screen.clearStackBatchImpression(false)}
        onSubmit={() => screen.clearStackBatchImpression(true)}
      />
      <SuccessPopup
        isVisible={screen.showSuccessPopup}
        subtitle={
          <Text style={styles.popupText}>
            {CYCLE_COUNT_TEXTS.COUNTING_DONE_FOR_BATCH}
            <Text style={styles.popupDate}>
              {showExpiredDateView ? selectedBatch.ui_expiry_date : selectedBatch.ui_packaging_date}
            </Text>
          </Text>
        }
        title={CYCLE_COUNT_TEXTS.INVENTORY_REPORTED}
      />
      {screen.showDatePicker && (
        <DatePicker
          date={screen.selectedDateForNewBatch}
          maximumDate={getMaxDateAllowedForNewBatch(showExpiredDateView, shelfLife)}
          minimumDate={getMinDateAllowedForNewBatch(showExpiredDateView, shelfLife)}
          onChange={screen.onDateChange}
        />
      )}
    </>
  );
}

function TaskWindows(screen: Screen) {
  const { modalState, locationId, taskInfo } = screen;
  const sku = skuOf(screen);
  const itemImage = getImageFromTask(taskInfo);
  return (
    <>
      <ReportAlert
        handleCloseModal={screen.handleCloseModal}
        locationId={locationId}
        modalState={modalState}
      />
      <ItemOnHoldPopup
        isVisible={modalState.type === EInventoryModalType.FAILED_PRECONDITION_CODE}
        itemImageUrl={itemImage}
        itemName={sku?.name ?? ''}
        itemWeight={sku?.variant ?? ''}
        locationId={locationId}
        onClose={screen.close}
        onSubmit={screen.close}
        popupCTA={MODAL_CTA.OKAY_GOT_IT}
        popupTitle={modalState.title || MODAL_TITLE.ITEM_ON_HOLD}
      />
      <SuccessImpression
        endTime={taskInfo?.end_time ?? 0}
        isVisible={screen.showSuccessImpression}
        itemImage={itemImage}
        startTime={taskInfo?.start_time ?? 0}
      />
    </>
  );
}
