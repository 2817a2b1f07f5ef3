import { memo } from 'react';
import { Text } from 'react-native';
import { TaskCard } from '@/components/reusable/TaskCard';
import { TaskTypeColorMap } from '@/components/theme/colors';
import { TEXTS } from '@/core/texts/texts';
import { formatEpochTimeAgo, formatTaskDate } from '@/core/utils/dateUtils';
import type { LoaderTask } from '@/task-service/tasks/taskTypes';
import { TastTypeMapping } from '@/task-service/tasks/taskVocabulary';
import { styles } from './LoaderHomeScreen.styles';

interface Props {
  task: LoaderTask;
  isOngoing?: boolean;
  onPress: (taskId: string) => void;
}

export const PutAwayTaskCard = memo(function PutAwayTaskCard({ task, isOngoing = false, onPress }: Props) {
  const { task_id, task_type, total_units, start_time, created_at_time } = task;
  const since = start_time ? `${TEXTS.IN_PROGRESS_SINCE} ${formatEpochTimeAgo(start_time)}` : '';
  const created = created_at_time ? formatTaskDate(created_at_time) : '';
  return (
    <TaskCard
      id={task_id}
      leftBottomText={total_units ? String(total_units) : ''}
      leftBottomTextStyle
      leftMiddleTextCustomUI={
        <Text numberOfLines={1} style={styles.taskLabel}>
          {`${TEXTS.TASK_ID} `}
          <Text style={styles.taskId}>{task_id.slice(0, 8)}</Text>
        </Text>
      }
      leftTopText={TastTypeMapping[task_type]}
      leftTopTextBgColor={TaskTypeColorMap[task_type]}
      onClick={onPress}
      rightBottomText={isOngoing ? since : created}
    />
  );
});
