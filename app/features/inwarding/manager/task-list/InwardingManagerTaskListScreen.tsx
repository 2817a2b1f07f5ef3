import { FlatList, StyleSheet, View } from 'react-native';
import { EmptyListView } from '@/components/reusable/EmptyListView';
import { RefreshControl } from '@/platform/RefreshControl';
import { INWARDING_TEXTS } from '../../texts';
import { ManagerPage } from '../ManagerPage';
import { ItemViewDetailsCard } from './ItemViewDetailsCard';
import { useInwardingManagerTaskListScreenController } from './useInwardingManagerTaskListScreenController';

/** A delivery's items of one state. */
export function InwardingManagerTaskListScreen() {
  const list = useInwardingManagerTaskListScreenController();
  return (
    <ManagerPage
      errorMsg={list.errorMsg}
      isBusy={list.isTaskBeingPartiallyCompleted}
      onBackPress={list.onBackPress}
      onTryAgain={list.fetchList}
      shouldShowPageLoader={list.shouldShowPageLoader}
      subTitle={list.subTitle}
      title={list.title}
    >
      {list.inwardingTasks.length > 0 ? (
        <FlatList
          contentContainerStyle={styles.list}
          data={list.inwardingTasks}
          keyExtractor={({ task_id }) => task_id}
          refreshControl={
            <RefreshControl onRefresh={list.onRefresh} refreshing={list.isTaskListBeingRefreshed} />
          }
          renderItem={({ item: task }) => (
            <ItemViewDetailsCard
              handleFoundDiscrepanciesCTA={(batchId) => list.handleFoundDiscrepanciesAction(task, batchId)}
              markItemAsMissing={() => list.markItemAsMissing(task)}
              taskId={task.task_id}
              taskPayload={task.task_payload ?? undefined}
              taskState={list.selectedTaskState}
            />
          )}
        />
      ) : (
        <View style={styles.empty}>
          <EmptyListView title={INWARDING_TEXTS.NO_TASKS_FOUND} />
        </View>
      )}
    </ManagerPage>
  );
}

const styles = StyleSheet.create({
  list: { padding: 16, paddingBottom: 80 },
  empty: { flex: 1, justifyContent: 'center' },
});
