import { useRef } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { BusyOverlay } from '@/components/reusable/BusyOverlay';
import { CachedImage } from '@/components/reusable/CachedImage';
import { DateDialog } from '@/components/reusable/DateDialog';
import { FailedToLoadListView } from '@/components/reusable/FailedToLoadListView';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { SuccessPopup } from '@/components/reusable/SuccessPopup';
import { Timer } from '@/components/reusable/Timer';
import { useScrollToNewest } from '@/components/reusable/useScrollToNewest';
import { useIsLowWindow } from '@/components/theme/layout';
import { useRouteWrapper } from '@/core/navigation/navigationService';
import type { ScreenNames } from '@/core/navigation/screenNames';
import { getMaxDateAllowedForNewBatch, getMinDateAllowedForNewBatch, shelfLifeOf } from '../batchAuditRules';
import { CountAlert } from '../components/CountAlert';
import { ItemLocationInfoCard } from '../components/ItemLocationInfoCard';
import { ItemOnHoldPopup } from '../components/ItemOnHoldPopup';
import { getImageFromTask, showInventoryOkAlertModal, skuOf } from '../cycleCountRules';
import { CYCLE_COUNT_TEXTS, MODAL_CTA } from '../texts';
import { type CycleCountTask, EInventoryModalAction, EInventoryModalType, ELoaderState } from '../types';
import { BatchDateHeader } from './BatchDateHeader';
import { BatchSelection } from './BatchSelection';
import { CutOffAdvice } from './CutOffAdvice';
import { InventoryInputForm } from './InventoryInputForm';
import { styles } from './ReportInventory.styles';
import { ReportInventoryFooterBtn } from './ReportInventoryFooterBtn';
import { StackBatchImpression } from './StackBatchImpression';
import { SuccessImpression } from './SuccessImpression';
import { UnitsReviewSummary } from './UnitsReviewSummary';
import { useInventoryInputController } from './useInventoryInputController';

/** The page on which the worker reports the count of one item. */
export function ReportInventory() {
  const { params } = useRouteWrapper<typeof ScreenNames.CYCLE_COUNT_INVENTORY_SCREEN>();
  // The key gives each task a state of its own, so that no count is taken over from another task.
  return <TaskReport key={params.taskId} />;
}

function TaskReport() {
  const screen = useInventoryInputController();
  const { state, batchAudit, loadingState, shouldShowBatchSelectionView: isBatchAudit } = screen;
  const { taskInfo, locationId, modalState, inventoryValues, selectedBatch, showExpiredDateView } = state;
  const remaining = taskInfo?.task_payload?.remaining_duration;
  const shelfLife = shelfLifeOf(taskInfo);
  const sku = skuOf(taskInfo);
  const itemImage = getImageFromTask(taskInfo);
  // On a low display the fields of a batch open below the edge, so they are scrolled into sight.
  const isBelowEdge = useIsLowWindow() && isBatchAudit && !screen.showBatchSelectionListView;
  const scrolling = useScrollToNewest(Number(isBelowEdge));
  /** The scroll position of the list of batches, for when it comes back after each batch. */
  const place = useRef(0);
  // A scroll event may come late, when the list has gone already.
  const isListShown = useRef(false);
  isListShown.current = screen.showBatchSelectionListView;

  /** The list of batches, the form, or what was typed into it. */
  const renderStep = () => {
    if (screen.showBatchSelectionListView) {
      return (
        <BatchSelection
          batches={taskInfo?.task_payload?.inventory_report ?? undefined}
          handleAddNewBatchSelection={batchAudit.openDatePicker}
          handleBatchSelection={batchAudit.handleBatchSelection}
          isShowingExpiryDateView={showExpiredDateView}
          toggleView={shelfLife ? batchAudit.toggleDateView : undefined}
        />
      );
    }
    return (
      <>
        {isBatchAudit && (
          <BatchDateHeader
            handleBatchNotFound={batchAudit.handleBatchNotFound}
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
            isReadOnly={isBatchAudit && selectedBatch.ui_batch_not_found === true}
            limit={screen.inputLimit}
            title={isBatchAudit ? CYCLE_COUNT_TEXTS.ENTER_BATCH_INVENTORY_DETAILS : undefined}
          />
        )}
      </>
    );
  };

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
      {state.phase === 'failed' ? (
        <View style={styles.message}>
          <FailedToLoadListView
            buttonTitle={CYCLE_COUNT_TEXTS.TRY_AGAIN}
            onPress={screen.fetchTaskAgain}
            title={state.taskFailedMsg}
          />
        </View>
      ) : (
        <View style={styles.body}>
          <ScrollView
            {...scrolling}
            contentContainerStyle={styles.content}
            keyboardShouldPersistTaps="handled"
            onContentSizeChange={() => {
              scrolling.onContentSizeChange();
              if (isListShown.current) scrolling.ref.current?.scrollTo({ y: place.current, animated: false });
            }}
            onScroll={({ nativeEvent }) => {
              if (isListShown.current) place.current = nativeEvent.contentOffset.y;
            }}
            scrollEventThrottle={16}
          >
            <CountedItem locationId={locationId} task={taskInfo} />
            {renderStep()}
          </ScrollView>
          <ReportInventoryFooterBtn
            disable={screen.isBtnDisabled()}
            handleBtnPress={screen.handleFooterBtnCTA}
            selectedBatch={selectedBatch}
            showBatchSelectionListView={screen.showBatchSelectionListView}
            showInventoryInputForm={screen.showInventoryInputForm}
            showInventorySummaryView={screen.showInventorySummaryView}
          />
          {loadingState !== ELoaderState.DEFAULT && (
            <BusyOverlay style={loadingState === ELoaderState.PAGE_LOADER && styles.pageLoader} />
          )}
        </View>
      )}
      <StackBatchImpression
        imageUrl={state.stackBatchImpression}
        onClose={() => batchAudit.clearStackBatchImpression(false)}
        onSubmit={() => batchAudit.clearStackBatchImpression(true)}
      />
      <BatchCountedPopup
        date={showExpiredDateView ? selectedBatch.ui_expiry_date : selectedBatch.ui_packaging_date}
        isVisible={state.showSuccessPopup}
      />
      {state.showDatePicker && (
        <DateDialog
          date={state.selectedDateForNewBatch}
          maximumDate={getMaxDateAllowedForNewBatch(showExpiredDateView, shelfLife)}
          minimumDate={getMinDateAllowedForNewBatch(showExpiredDateView, shelfLife)}
          onChange={batchAudit.onDateChange}
        />
      )}
      <CountAlert
        content={
          modalState.type === EInventoryModalType.CX_CUTOFF_BREACHED && (
            <CutOffAdvice locationId={locationId} />
          )
        }
        onClose={() => screen.handleCloseModal()}
        onDismiss={() => screen.handleCloseModal(EInventoryModalAction.DISMISS)}
        title={showInventoryOkAlertModal(modalState) ? modalState.title : ''}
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
        popupTitle={modalState.title}
      />
      <SuccessImpression
        endTime={taskInfo?.end_time ?? 0}
        isVisible={screen.showSuccessImpression}
        itemImage={itemImage}
        startTime={taskInfo?.start_time ?? 0}
      />
    </View>
  );
}

const CountedItem = ({ locationId, task }: { locationId: string; task?: CycleCountTask }) => (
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
        <CachedImage resizeMode="contain" style={styles.itemImage} url={getImageFromTask(task)} />
      }
      subText={skuOf(task)?.variant ?? ''}
      subTextStyles={styles.itemVariant}
      text={skuOf(task)?.name ?? ''}
      textStyles={styles.itemName}
      wrapperStyles={styles.card}
    />
  </>
);

const BatchCountedPopup = ({ isVisible, date }: { isVisible: boolean; date?: string | null }) => (
  <SuccessPopup
    isVisible={isVisible}
    subtitle={
      <Text style={styles.popupText}>
        {CYCLE_COUNT_TEXTS.COUNTING_DONE_FOR_BATCH}
        <Text style={styles.popupDate}>{date}</Text>
      </Text>
    }
    title={CYCLE_COUNT_TEXTS.INVENTORY_REPORTED}
  />
);
