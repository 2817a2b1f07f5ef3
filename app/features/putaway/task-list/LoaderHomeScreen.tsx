import { useCallback } from 'react';
import { FlatList, type ListRenderItemInfo, Text, View } from 'react-native';
import { AwaitedData } from '@/components/reusable/AwaitedData';
import { BusyOverlay } from '@/components/reusable/BusyOverlay';
import { HiddenInputWithoutDebounce } from '@/components/reusable/HiddenInput';
import { I18n } from '@/core/texts/cardTexts';
import { RefreshControl } from '@/platform/RefreshControl';
import type { LoaderTask } from '@/task-service/tasks/taskTypes';
import { ROW_HEIGHT, styles } from './LoaderHomeScreen.styles';
import { PutAwayTaskCard } from './PutAwayTaskCard';
import { ScanOutcomeOverlay } from './ScanOutcomeOverlay';
import { useLoaderHomeController } from './useLoaderHomeController';

const getItemLayout = (_data: unknown, index: number) => ({
  index,
  length: ROW_HEIGHT,
  offset: ROW_HEIGHT * index,
});

const Section = ({ title, isGrey = false }: { title: string; isGrey?: boolean }) => (
  <View style={styles.section}>
    <Text accessibilityRole="header" style={[styles.sectionTitle, isGrey && styles.greyTitle]}>
      {title}
    </Text>
    <View style={[styles.rule, isGrey && styles.greyRule]} />
  </View>
);

/** The put-away tasks of one job. A scanned item begins its task. */
export function LoaderHomeScreen() {
  const list = useLoaderHomeController();
  const { ongoingTask, tasks, preview, resume } = list;
  const renderTask = useCallback(
    ({ item }: ListRenderItemInfo<LoaderTask>) => <PutAwayTaskCard onPress={preview} task={item} />,
    [preview],
  );
  if (list.isWaiting) {
    return (
      <View style={[styles.screen, styles.waiting]}>
        <AwaitedData tryAgain={list.tryAgain} />
      </View>
    );
  }
  return (
    <View style={styles.screen}>
      {list.isScanning && <HiddenInputWithoutDebounce onScanned={list.scan} />}
      <View style={styles.body}>
        {ongoingTask && (
          <>
            <Section title={I18n.t('ONGOING')} />
            <PutAwayTaskCard
              isOngoing
              onPress={() => resume(ongoingTask.task_type, ongoingTask.total_units)}
              task={ongoingTask}
            />
          </>
        )}
        {tasks.length > 0 && <Section isGrey={ongoingTask !== null} title={I18n.t('UPCOMING_TASKS')} />}
        <FlatList
          data={tasks}
          getItemLayout={getItemLayout}
          initialNumToRender={4}
          keyExtractor={({ task_id }) => task_id}
          maxToRenderPerBatch={6}
          refreshControl={
            <RefreshControl enabled={!ongoingTask} onRefresh={list.refresh} refreshing={list.isRefreshing} />
          }
          removeClippedSubviews
          renderItem={renderTask}
        />
      </View>
      {list.isBusy && <BusyOverlay />}
      <ScanOutcomeOverlay onChoose={list.chooseTask} onClose={list.closeOutcome} outcome={list.outcome} />
    </View>
  );
}
