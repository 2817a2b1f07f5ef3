import { StyleSheet, Text, View } from 'react-native';
import { ButtonSize, ReusableButton } from '@/components/reusable/ReusableButton';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';
import { getAssignedOnText, getTaskTypeString } from '@/task-service/tasks/taskRules';
import { TaskType } from '@/task-service/tasks/taskVocabulary';
import { RTV_TEXTS } from '../texts';
import type { RTVTask } from '../types';
import { useOnGoingTaskController } from './useOnGoingTaskController';

/** The task that the worker has in hand. No job opens until it is done. */
export function OnGoingTask({ allOngoingTasks: task }: { allOngoingTasks: RTVTask | null }) {
  const { onRedirectToResumeTask } = useOnGoingTaskController();
  if (!task) return null;
  const assignedOn = getAssignedOnText(task);
  return (
    <View style={styles.card}>
      <Text style={styles.title}>{getTaskTypeString(task.task_type ?? TaskType.TASK_TYPE_PICKING)}</Text>
      {assignedOn ? <Text style={styles.time}>{assignedOn}</Text> : null}
      <ReusableButton
        buttonSize={ButtonSize.SMALL}
        customStyles={styles.button}
        onPress={() => onRedirectToResumeTask(task)}
        title={RTV_TEXTS.RESUME_TASK}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    borderColor: COLOR_TOKENS.PRIMARY.ORANGE_1,
    borderRadius: 12,
    borderWidth: 1,
    gap: 8,
    marginHorizontal: 16,
    marginTop: 16,
    padding: 16,
  },
  title: { ...typographyStyles.titleLarge, color: Colors.WHITE },
  time: { ...typographyStyles.normalTextMedium, color: COLOR_TOKENS.TEXTS.INVERSE_HIGH_EMPHASIS },
  button: { marginTop: 8 },
});
