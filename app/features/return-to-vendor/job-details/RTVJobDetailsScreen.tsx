import { StyleSheet, View } from 'react-native';
import { BusyOverlay } from '@/components/reusable/BusyOverlay';
import { ErrorView } from '@/components/reusable/ErrorView';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { HiddenInput } from '@/components/reusable/HiddenInput';
import { Loader } from '@/components/reusable/Loader';
import { greyedOut, ReusableButton } from '@/components/reusable/ReusableButton';
import { Colors } from '@/components/theme/colors';
import { ScreenTitleNames } from '@/core/navigation/screenNames';
import { BUTTON_TEXTS } from '@/core/texts/texts';
import { CustomHeaderText } from '../components/CustomHeaderText';
import { RTV_TEXTS } from '../texts';
import { TaskModalUI } from './RTVJobTasksModalUI';
import { RTVLocationList } from './RTVLocationList';
import { useRTVJobsController } from './useRTVJobsController';

/** The tasks of one return. Each begins with the barcode of its item, scanned or typed. */
export function RTVJobDetailsScreen() {
  const controller = useRTVJobsController();
  const { tasksForJobIdState: list, isCompleteAJobInProgress, isTaskAssignmetInProgress } = controller;
  // Tasks that are fetched again stay in sight, so that the worker finds his place when he comes back.
  const tasks = controller.areTasksAvailable ? list.data : null;
  const isRefetching = list.isLoading && tasks !== null;
  const isBusy = isCompleteAJobInProgress || isTaskAssignmetInProgress;
  return (
    <View style={styles.screen}>
      {controller.enableScan && controller.isFocused && (
        <HiddenInput onScanned={controller.onBarcodeScanned} />
      )}
      <HeaderBarCustom2
        action1Type={ActionType.BACK}
        onAction1={controller.onBackPress}
        subTitle={list.data && <CustomHeaderText summary={list.data.summary} />}
        title={ScreenTitleNames.RTV}
      />
      <View style={styles.fill}>
        {list.isLoading && !tasks && <Loader containerStyle={styles.fill} />}
        {!list.isLoading && !tasks && (
          <ErrorView
            buttonTitle={list.isError ? BUTTON_TEXTS.TRY_AGAIN : BUTTON_TEXTS.GO_BACK}
            customWrapperStyle={styles.message}
            onPress={list.isError ? controller.fetchTaskByJobId : controller.onBackPress}
            title={list.errorMsg || RTV_TEXTS.NO_TASKS_BY_JOBS_FOUND}
          />
        )}
        {tasks && (
          <RTVLocationList
            isAllLocationsScanned={list.showAllCompletedLabelText}
            itemNotFoundHandler={controller.itemNotFoundHandler}
            locations={tasks.locations}
            manualQRCodeModalHandler={controller.openModal}
            onTaskUndoHandler={controller.onTaskUndoStart}
            sellerName={controller.sellerName}
            zommInModal={controller.zommInModal}
          />
        )}
        {(isTaskAssignmetInProgress || isRefetching) && <BusyOverlay />}
      </View>
      {tasks && (
        <View style={styles.footer}>
          <ReusableButton
            isLoading={isCompleteAJobInProgress}
            onPress={() => controller.onCompleteCTAClicked()}
            title={RTV_TEXTS.JOB_DETAILS_SCREEN.COMPLETE_CTA_TEXT}
            {...greyedOut(!list.showCompleteCTA || isBusy || isRefetching)}
          />
        </View>
      )}
      <TaskModalUI
        alert={controller.alert}
        filteredTask={controller.filteredTask}
        isBusy={isBusy}
        onBarcodeTyped={controller.updateFilteredTaskByQrCode}
        onClose={controller.closeOverlay}
        onCloseAlert={controller.resetError}
        onComplete={() => controller.onCompleteCTAClicked(true)}
        onSelectTask={controller.onSelectedTaskCTAClick}
        onUndo={controller.onConfirmUndoHandler}
        overlay={controller.overlay}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.DarkBlue, flex: 1 },
  fill: { flex: 1 },
  message: { flex: 1, justifyContent: 'center' },
  footer: { backgroundColor: Colors.DarkBlue, padding: 16 },
});
