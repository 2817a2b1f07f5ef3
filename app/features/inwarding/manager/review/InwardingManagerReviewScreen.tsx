import { FlatList, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { ButtonType, greyedOut, ReusableButton } from '@/components/reusable/ReusableButton';
import { Tab } from '@/components/reusable/widgets/Tab';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { FontFamily } from '@/components/theme/fonts';
import { ChevronIcon } from '@/components/theme/icons';
import { bodyFont } from '@/components/theme/typography';
import { isLengthyArray } from '@/core/utils/valueChecks';
import { RefreshControl } from '@/platform/RefreshControl';
import { TaskState } from '@/task-service/tasks/taskVocabulary';
import { TaskSummaryCard } from '../../components/TaskSummaryCard';
import { INWARDING_TEST_IDS } from '../../testIds';
import { INWARDING_TEXTS } from '../../texts';
import type { InwardingLpnSummary, InwardingTaskSummary } from '../../types';
import { ManagerPage } from '../ManagerPage';
import { LpnListView } from './LpnListView';
import {
  areAllTasksCompleted,
  getManagerCTACount,
  getManagerReviewData,
  type ManagerReviewRow,
} from './managerReviewRules';
import { useInwardingManagerReviewScreenController } from './useInwardingManagerReviewScreenController';

/** How far a delivery is, what still waits for the manager, and its completion. */
export function InwardingManagerReviewScreen() {
  const review = useInwardingManagerReviewScreenController();
  const { taskSummary, lpnSummary } = review;
  const isComplete = areAllTasksCompleted(taskSummary);
  return (
    <ManagerPage
      errorMsg={review.errorMsg}
      isBusy={review.isJobBeingCompleted}
      onBackPress={review.onBackPress}
      onTryAgain={review.fetchList}
      shouldShowPageLoader={review.shouldShowPageLoader}
      subTitle={review.subTitle}
      title={review.title}
    >
      {review.showTaskSummary && (
        <Summary
          lpnSummary={lpnSummary}
          onViewLpnList={() => review.toggleLpnListView(true)}
          taskSummary={taskSummary}
        />
      )}
      <FlatList
        data={getManagerReviewData(taskSummary)}
        keyExtractor={({ taskState }) => taskState}
        refreshControl={
          <RefreshControl onRefresh={review.onRefresh} refreshing={review.isTaskListBeingRefreshed} />
        }
        renderItem={({ item }) => (
          <ReviewRow isPRTimerExpired={review.isPRTimerExpired} navigateTo={review.navigateTo} row={item} />
        )}
        style={styles.rows}
      />
      <View style={styles.footer}>
        <ReusableButton
          buttonType={ButtonType.RIGHT_LABEL}
          onPress={review.markJobAsComplete}
          rightLabelText={INWARDING_TEXTS.COMPLETE_INWARDING}
          title={`${getManagerCTACount(taskSummary)} ${INWARDING_TEXTS.DONE}`}
          {...greyedOut(!isComplete)}
        />
      </View>
      <LpnListView
        closeLpnListView={() => review.toggleLpnListView(false)}
        lpnIdList={lpnSummary?.lpn_details}
        startedLpnCount={lpnSummary?.started_lpn_count}
        totalLpnCount={lpnSummary?.total_lpn_count}
        visible={review.showLpnDetailView}
      />
    </ManagerPage>
  );
}

interface SummaryProps {
  taskSummary: InwardingTaskSummary | null;
  lpnSummary: InwardingLpnSummary | null;
  onViewLpnList: () => void;
}

const Summary = ({ taskSummary, lpnSummary, onViewLpnList }: SummaryProps) => (
  <View style={styles.summary} testID={INWARDING_TEST_IDS.TASK_SUMMARY_CARD}>
    <TaskSummaryCard
      completedTaskCount={taskSummary?.[TaskState.TASK_STATE_CREATED_PARTIALLY_COMPLETED]}
      inProgressTaskCount={taskSummary?.[TaskState.TASK_STATE_STARTED]}
      showLpnSummary={Boolean(lpnSummary?.total_lpn_count)}
      startedLpnCount={lpnSummary?.started_lpn_count}
      totalLpn={lpnSummary?.total_lpn_count}
      totalTaskCount={taskSummary?.TOTAL}
    />
    {isLengthyArray(lpnSummary?.lpn_details) && (
      <TouchableOpacity accessibilityRole="button" onPress={onViewLpnList} style={styles.link}>
        <Text style={styles.linkText}>{INWARDING_TEXTS.VIEW_LPN_LIST}</Text>
        <ChevronIcon color={COLOR_TOKENS.PRIMARY.ORANGE_1} height={14} style={styles.pointRight} width={14} />
      </TouchableOpacity>
    )}
  </View>
);

interface ReviewRowProps {
  row: ManagerReviewRow;
  isPRTimerExpired: boolean;
  navigateTo: (row: ManagerReviewRow) => void;
}

function ReviewRow({ row, isPRTimerExpired, navigateTo }: ReviewRowProps) {
  const isDone = row.subtitle === INWARDING_TEXTS.ALL_COMPLETE;
  const isLocked =
    isPRTimerExpired && row.taskState === TaskState.TASK_STATE_PARTIALLY_COMPLETED_UNDER_REVIEW;
  return (
    <Tab
      containerStyle={isDone && styles.doneRow}
      disableRightAction={isLocked}
      disabled={isDone || isLocked}
      onTabClick={() => navigateTo(row)}
      subtitle={row.subtitle}
      title={row.title}
    />
  );
}

const styles = StyleSheet.create({
  summary: { backgroundColor: Colors.WHITE, borderRadius: 12, margin: 10, overflow: 'hidden' },
  link: {
    alignItems: 'center',
    borderTopColor: COLOR_TOKENS.DISABLED.SLATE_15,
    borderTopWidth: 1,
    flexDirection: 'row',
    gap: 6,
    justifyContent: 'center',
    minHeight: 44,
  },
  linkText: bodyFont(undefined, COLOR_TOKENS.PRIMARY.ORANGE_1, FontFamily.Gilroy.Bold),
  pointRight: { transform: [{ rotate: '180deg' }] },
  rows: { flex: 1 },
  doneRow: { backgroundColor: Colors.WHITE, borderColor: Colors.WHITE },
  footer: { padding: 10 },
});
