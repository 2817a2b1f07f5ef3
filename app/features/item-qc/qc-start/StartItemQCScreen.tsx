import { StyleSheet, View } from 'react-native';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { ItemDetailsCard } from '@/components/reusable/ItemDetailsCard';
import { RecyclingList } from '@/components/reusable/RecyclerFlatList/RecyclingList';
import { Button } from '@/components/theme/Button';
import { Colors } from '@/components/theme/colors';
import { ContextValue, ObjectNames } from '@/core/logging/analyticsVocabulary';
import { ScreenTitleNames } from '@/core/navigation/screenNames';
import { TEXTS } from '@/core/texts/texts';
import { describeTask } from '@/task-service/components/itemCardRules';
import type { LoaderTask } from '@/task-service/tasks/taskTypes';
import { JobType } from '@/task-service/tasks/taskVocabulary';
import { FetchSpinner } from '../components/FetchSpinner';
import { NumberOfItemsSummary } from '../components/NumberOfItemsSummary';
import { getOngoingUnits } from '../ongoingUnitsRules';
import { useJobStartController } from '../useJobStartController';

const renderTask = ({ item }: { item: LoaderTask }) => (
  <ItemDetailsCard {...describeTask(item)} itemStateCopyText={TEXTS.ITEM_QC_PENDING} style={styles.card} />
);

/** How far the QC of a delivery has come, and which of its items still wait. */
export function StartItemQCScreen() {
  const { tasks, subtitle, button, onBack } = useJobStartController(JobType.JOB_TYPE_INVENTORY_QC, {
    objectName: ObjectNames['START-ITEM-QC'],
    context: ContextValue.INVOICE,
  });
  const { pending, completed, ongoing } = tasks;
  return (
    <View style={styles.screen}>
      <HeaderBarCustom2
        action1Type={ActionType.BACK}
        onAction1={onBack}
        styles={styles.header}
        subTitle={subtitle}
        title={ScreenTitleNames.ITEM_QC}
      />
      {tasks.isFetching && <FetchSpinner />}
      <NumberOfItemsSummary
        hide={completed.length === 0}
        title={TEXTS.COMPLETED}
        totalUnits={tasks.completedUnits}
      />
      <NumberOfItemsSummary hide={!ongoing} title={TEXTS.ONGOING} totalUnits={getOngoingUnits(ongoing)} />
      <View style={styles.list}>
        <RecyclingList data={pending} keyExtractor={({ task_id }) => task_id} renderItem={renderTask} />
      </View>
      <Button
        defaultColor={Colors.Orange}
        style={styles.button}
        title={ongoing || completed.length > 0 ? TEXTS.CONTINUE_ITEM_QC : TEXTS.START_ITEM_QC}
        {...button}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.DarkBlue, flex: 1 },
  header: { marginBottom: 8 },
  list: { flex: 1 },
  card: { marginHorizontal: 16, paddingHorizontal: 12 },
  button: { margin: 16 },
});
