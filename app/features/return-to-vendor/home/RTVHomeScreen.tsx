import { FlatList, Text, View } from 'react-native';
import { ErrorView } from '@/components/reusable/ErrorView';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { JobCard } from '@/components/reusable/JobCard';
import { Loader } from '@/components/reusable/Loader';
import { ScreenTitleNames } from '@/core/navigation/screenNames';
import { EMPTY_STRING } from '@/core/texts/texts';
import { RefreshControl } from '@/platform/RefreshControl';
import { checkIfInvoiceStateRequested, getJobCardPropsFromJob } from '../rtvRules';
import { RTV_TEST_IDS } from '../testIds';
import { RTV_TEXTS } from '../texts';
import { OnGoingTask } from './OnGoingTask';
import { styles } from './RTVHomeScreen.styles';
import { useRTVHomeController } from './useRTVHomeController';

type Home = ReturnType<typeof useRTVHomeController>;

function JobList({ ongoingTask, rtvJobsState, reloadHandler, navigateToRTVJobDetails }: Home) {
  const { isLoading, isError, errorMsg, data } = rtvJobsState;
  if (isLoading) return <Loader containerStyle={styles.fill} />;
  if (isError) {
    return (
      <ErrorView
        buttonTitle={RTV_TEXTS.TRY_AGAIN}
        customWrapperStyle={styles.message}
        onPress={reloadHandler}
        title={errorMsg}
      />
    );
  }
  if (!data?.length) {
    return ongoingTask ? (
      <Text style={styles.noJobs}>{RTV_TEXTS.NO_JOBS_FOUND}</Text>
    ) : (
      <ErrorView customWrapperStyle={styles.message} hideButton title={RTV_TEXTS.NO_JOBS_FOUND} />
    );
  }
  return (
    <FlatList
      contentContainerStyle={styles.list}
      data={data}
      keyExtractor={({ job_id }) => job_id}
      refreshControl={<RefreshControl onRefresh={reloadHandler} refreshing={false} />}
      renderItem={({ item: job }) => (
        <JobCard
          {...getJobCardPropsFromJob(job)}
          disable={ongoingTask !== null || checkIfInvoiceStateRequested(job)}
          onPress={(jobId, sellerName) => navigateToRTVJobDetails(jobId, sellerName, job)}
        />
      )}
      showsVerticalScrollIndicator
      style={styles.fill}
      testID={RTV_TEST_IDS.SCREEN.HOME.CONTENT_LIST}
    />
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
      <JobList {...home} />
    </View>
  );
}
