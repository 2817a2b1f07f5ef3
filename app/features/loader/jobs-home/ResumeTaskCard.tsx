import { StyleSheet, Text, View } from 'react-native';
import { Button } from '@/components/theme/Button';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { useRequest } from '@/core/requests/useRequest';
import { useDispatchWrapper } from '@/core/store/storeHooks';
import { BUTTON_TEXTS } from '@/core/texts/texts';
import { getAssignedOnText, getTaskTypeString } from '@/task-service/tasks/taskRules';
import type { LoaderTask } from '@/task-service/tasks/taskTypes';
import { resumeTask } from './resumeTask';

/** The task that the worker has in hand. No other job opens until it is done. */
export function ResumeTaskCard({ task }: { task: LoaderTask }) {
  const dispatch = useDispatchWrapper();
  const { run, isLoading } = useRequest((live) => dispatch(resumeTask(task, live)), {
    subject: task.task_id,
  });
  const assignedOn = getAssignedOnText(task);
  return (
    <View style={styles.card}>
      <Text style={styles.name}>{getTaskTypeString(task.task_type)}</Text>
      {assignedOn ? <Text style={styles.assigned}>{assignedOn}</Text> : null}
      <Button
        defaultColor={Colors.DULL_ORANGE}
        isLoading={isLoading}
        onPress={run}
        style={styles.resume}
        title={BUTTON_TEXTS.RESUME_TASK}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    borderColor: Colors.DULL_ORANGE,
    borderRadius: 4,
    borderWidth: 1,
    gap: 8,
    marginBottom: 24,
    padding: 16,
  },
  name: { color: Colors.WHITE, fontFamily: Fonts.Bold, fontSize: Fonts.Size.XL },
  assigned: { color: Colors.WHITE, fontFamily: Fonts.Regular, fontSize: Fonts.Size.Normal },
  resume: { borderRadius: 20, height: 40, marginTop: 8, minWidth: 140, paddingHorizontal: 16 },
});
