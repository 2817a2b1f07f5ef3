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

type Controller = ReturnType<typeof useRTVJobsController>;

function Tasks({ controller }: { controller: Controller }) {
  const { isLoading, isError, errorMsg, data, showAllCompletedLabelText } = controller.tasksForJobIdState;
  if (isLoading) return <Loader containerStyle={styles.fill} />;
  if (isError || !data || !controller.areTasksAvailable) {
    return (
      <ErrorView
        buttonTitle={isError ? BUTTON_TEXTS.TRY_AGAIN : BUTTON_TEXTS.GO_BACK}
        customWrapperStyle={styles.message}
        onPress={isError ? controller.fetchTaskByJobId : controller.onBackPress}
        title={errorMsg || RTV_TEXTS.NO_TASKS_BY_JOBS_FOUND}
      />
    );
  }
  return (
    <RTVLocationList
      isAllLocationsScanned={showAllCompletedLabelText}
      itemNotFoundHandler={controller.itemNotFoundHandler}
      locations={data.locations}
      manualQRCodeModalHandler={controller.modalStateHandler.openModal}
      onTaskUndoHandler={controller.onTaskUndoStart}
      sellerName={controller.sellerName}
      zommInModal={controller.zommInModal}
    />
  );
}

function CompleteButton({ controller }: { controller: Controller }) {
  const {
    isCompleteAJobInProgress: isCompleting,
    isTaskAssignmetInProgress,
    tasksForJobIdState,
  } = controller;
  const isDisabled = !tasksForJobIdState.showCompleteCTA || isCompleting || isTaskAssignmetInProgress;
  return (
    <View style={styles.footer}>
      <ReusableButton
        isLoading={isCompleting}
        onPress={() => controller.onCompleteCTAClicked()}
        title={RTV_TEXTS.JOB_DETAILS_SCREEN.COMPLETE_CTA_TEXT}
        {...greyedOut(isDisabled)}
      />
    </View>
  );
}

/** The tasks of one return: each begins with a scan of its item. */
export function RTVJobDetailsScreen() {
  const controller = useRTVJobsController();
  const { tasksForJobIdState: list } = controller;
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
        <Tasks controller={controller} />
        {controller.isTaskAssignmetInProgress && <BusyOverlay />}
      </View>
      {!list.isLoading && !list.isError && controller.areTasksAvailable && (
        <CompleteButton controller={controller} />
      )}
      <TaskModalUI {...controller} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.DarkBlue, flex: 1 },
  fill: { flex: 1 },
  message: { flex: 1, justifyContent: 'center' },
  footer: { backgroundColor: Colors.DarkBlue, padding: 16 },
});
