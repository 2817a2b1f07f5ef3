import { FlatList, Text, View } from 'react-native';
import { AwaitedData } from '@/components/reusable/AwaitedData';
import { BusyOverlay } from '@/components/reusable/BusyOverlay';
import { ErrorView } from '@/components/reusable/ErrorView';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { JobCard } from '@/components/reusable/JobCard';
import { ScreenTitleNames } from '@/core/navigation/screenNames';
import { EMPTY_STRING } from '@/core/texts/texts';
import { RefreshControl } from '@/platform/RefreshControl';
import { checkIfInvoiceStateRequested, getJobCardPropsFromJob } from '../rtvRules';
import { RTV_TEST_IDS } from '../testIds';
import { RTV_TEXTS } from '../texts';
import type { RTVJob } from '../types';
import { OnGoingTask } from './OnGoingTask';
import { styles } from './RTVHomeScreen.styles';
import { useRTVHomeController } from './useRTVHomeController';

interface JobListProps {
  jobs: RTVJob[] | null;
  isLoading: boolean;
  tryAgain?: () => void;
  isError: boolean;
  errorMsg: string;
  hasTaskInHand: boolean;
  onReload: () => void;
  onOpen: (jobId: string, sellerName: string, job: RTVJob) => void;
}

function JobList({
  jobs,
  isLoading,
  tryAgain,
  isError,
  errorMsg,
  hasTaskInHand,
  onReload,
  onOpen,
}: JobListProps) {
  // A list that is fetched again stays in sight, so that the worker finds his place when he comes back.
  if (isLoading && (isError || tryAgain || !jobs?.length)) {
    return (
      <View style={styles.message}>
        <AwaitedData tryAgain={tryAgain} />
      </View>
    );
  }
  if (isError) {
    return (
      <ErrorView
        buttonTitle={RTV_TEXTS.TRY_AGAIN}
        customWrapperStyle={styles.message}
        onPress={onReload}
        title={errorMsg}
      />
    );
  }
  if (!jobs?.length) {
    return hasTaskInHand ? (
      <Text style={styles.noJobs}>{RTV_TEXTS.NO_JOBS_FOUND}</Text>
    ) : (
      <ErrorView customWrapperStyle={styles.message} hideButton title={RTV_TEXTS.NO_JOBS_FOUND} />
    );
  }
  return (
    <View style={styles.fill}>
      <FlatList
        contentContainerStyle={styles.list}
        data={jobs}
        keyExtractor={({ job_id }) => job_id}
        refreshControl={<RefreshControl onRefresh={onReload} refreshing={false} />}
        renderItem={({ item: job }) => (
          <JobCard
            {...getJobCardPropsFromJob(job)}
            disable={hasTaskInHand || checkIfInvoiceStateRequested(job)}
            onPress={(jobId, sellerName) => onOpen(jobId, sellerName, job)}
          />
        )}
        showsVerticalScrollIndicator
        style={styles.fill}
        testID={RTV_TEST_IDS.SCREEN.HOME.CONTENT_LIST}
      />
      {isLoading && <BusyOverlay />}
    </View>
  );
}

/** The returns of the store, and the task that the worker has in hand. */
export function RTVHomeScreen() {
  const home = useRTVHomeController();
  const { ongoingTask, rtvJobsState } = home;
  const jobCount = rtvJobsState.data?.length ?? 0;
  return (
    <View style={styles.screen}>
      <HeaderBarCustom2
        action1Type={ActionType.HAMBURGER}
        attachedTitleText={jobCount > 0 ? String(jobCount) : EMPTY_STRING}
        attachedTitleTextStyle={styles.badge}
        onAction1={home.toggleSideDrawer}
        title={ScreenTitleNames.RTV}
      />
      <OnGoingTask allOngoingTasks={ongoingTask} />
      {!rtvJobsState.isError && (ongoingTask || jobCount > 0) && (
        <View style={styles.heading}>
          <Text accessibilityRole="header" style={styles.headingText}>
            {RTV_TEXTS.PENDING_JOBS_LABEL}
          </Text>
          <View style={styles.rule} />
        </View>
      )}
      <JobList
        errorMsg={rtvJobsState.errorMsg}
        hasTaskInHand={ongoingTask !== null}
        isError={rtvJobsState.isError}
        isLoading={rtvJobsState.isLoading}
        jobs={rtvJobsState.data}
        onOpen={home.navigateToRTVJobDetails}
        onReload={home.reloadHandler}
        tryAgain={home.tryAgain}
      />
    </View>
  );
}
