import { StyleSheet, View } from 'react-native';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { Button } from '@/components/theme/Button';
import { Colors } from '@/components/theme/colors';
import { ContextValue, ObjectNames } from '@/core/logging/analyticsVocabulary';
import { ScreenTitleNames } from '@/core/navigation/screenNames';
import { TEXTS } from '@/core/texts/texts';
import { ItemListWithLocation } from '@/task-service/components/ItemListWithLocation';
import { JobType } from '@/task-service/tasks/taskVocabulary';
import { FetchSpinner } from '../components/FetchSpinner';
import { useJobStartController } from '../useJobStartController';

/** The items of a goods receipt, before a manager reviews them. */
export function StartGRNReviewScreen() {
  const { tasks, subtitle, button, onBack } = useJobStartController(JobType.JOB_TYPE_GRN, {
    objectName: ObjectNames['GRN-START-REVIEW'],
    context: ContextValue.INVOICE_GRN,
  });
  const color = button.disabled ? Colors.SILVER : Colors.Orange;
  return (
    <View style={styles.screen}>
      <HeaderBarCustom2
        action1Type={ActionType.BLACK_BACK}
        onAction1={onBack}
        showWhiteBG
        styles={styles.header}
        subTitle={subtitle}
        title={ScreenTitleNames.GRN}
      />
      {tasks.isFetching && <FetchSpinner />}
      <View style={styles.list}>
        <ItemListWithLocation
          customItemCardSpacing={styles.card}
          taskList={[...tasks.completed, ...tasks.accepted, ...tasks.pending]}
        />
      </View>
      <Button
        defaultColor={Colors.WHITE}
        disabledColor={Colors.WHITE}
        style={[styles.button, { borderColor: color }]}
        textStyle={{ color }}
        title={TEXTS.START_REVIEW}
        {...button}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.WHITE, flex: 1 },
  header: { marginBottom: 8 },
  list: { flex: 1 },
  card: { marginHorizontal: 16, paddingHorizontal: 12 },
  button: { borderWidth: 1, margin: 16 },
});
