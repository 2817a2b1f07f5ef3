import { useCallback } from 'react';
import { Text, View } from 'react-native';
import { AwaitedData } from '@/components/reusable/AwaitedData';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { RecyclerFlatList } from '@/components/reusable/RecyclerFlatList';
import { ReviewBadge } from '@/components/reusable/ReviewBadge';
import { toggleDrawer } from '@/core/navigation/navigationService';
import { ScreenTitleNames } from '@/core/navigation/screenNames';
import { TEXTS } from '@/core/texts/texts';
import { MavloSDKNotificationBell } from '@/navigation/training/MavloSDKNotificationBell';
import { RefreshControl } from '@/platform/RefreshControl';
import { PADDING, styles } from './LoaderJobsScreen.styles';
import { ResumeTaskCard } from './ResumeTaskCard';
import { TaskCardContainer } from './TaskCardContainer';
import { useLoaderJobsController } from './useLoaderJobsController';

const ROW_HEIGHT = 150;

/** The home of loaders and managers: the store's jobs, and the task that the worker has in hand. */
export function LoaderJobsScreen() {
  const { jobIds, isWaiting, tryAgain, ongoingTask, isRefreshing, refresh, openJob } =
    useLoaderJobsController();
  const renderJob = useCallback(
    ({ item }: { item: string }) => <TaskCardContainer jobId={item} navigateTo={openJob} />,
    [openJob],
  );
  return (
    <View style={styles.screen}>
      <HeaderBarCustom2
        action1Type={ActionType.HAMBURGER}
        action2CustomUI={<MavloSDKNotificationBell />}
        action2Type={ActionType.CHILDREN}
        onAction1={toggleDrawer}
        title={ScreenTitleNames.TASKS}
      />
      <ReviewBadge />
      <View style={styles.body}>
        {ongoingTask && <ResumeTaskCard task={ongoingTask} />}
        {isWaiting ? (
          <View style={styles.waiting}>
            <AwaitedData tryAgain={tryAgain} />
          </View>
        ) : (
          <>
            <View style={styles.section}>
              <Text accessibilityRole="header" style={styles.sectionTitle}>
                {TEXTS.TASKS_TO_DO}
              </Text>
              <View style={styles.rule} />
            </View>
            {jobIds.length === 0 && <Text style={styles.empty}>{TEXTS.NO_UPCOMING_TASKS_FOUND}</Text>}
            <View style={styles.list}>
              <RecyclerFlatList
                cardHeight={ROW_HEIGHT}
                dataList={jobIds}
                decelerationRate={0.8}
                keyExtractor={String}
                paddingToRemoveFromWidth={2 * PADDING}
                refreshControl={<RefreshControl onRefresh={refresh} refreshing={isRefreshing} />}
                renderItem={renderJob}
              />
            </View>
          </>
        )}
      </View>
    </View>
  );
}
