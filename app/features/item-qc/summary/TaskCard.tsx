import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { ItemDetailsCard } from '@/components/reusable/ItemDetailsCard';
import { Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';
import { TEXTS } from '@/core/texts/texts';
import { describeTask } from '@/task-service/components/itemCardRules';
import { getTaskItems } from '@/task-service/tasks/taskRecords';
import { getInwardingTaskCompleteType, getReturnedItemsQty } from '@/task-service/tasks/taskRules';
import type { LoaderTask } from '@/task-service/tasks/taskTypes';
import { TaskState } from '@/task-service/tasks/taskVocabulary';
import { Chevron } from '../components/Chevron';
import { OpenItemCard } from '../missing/MissingItem';
import { getAcceptedItemsQty } from '../qcRules';
import { InfoBubble } from './InfoBubble';
import { ItemDetailsCardCollapse } from './ItemDetailsCardCollapse';
import { SUMMARY_TEXTS } from './texts';
import type { CardState } from './useCardState';

interface TaskCardProps {
  task: LoaderTask;
  cards: CardState;
}

const PendingCard = ({ task, cards }: TaskCardProps) => (
  <OpenItemCard
    itemStateCopyText={
      task.task_state === TaskState.TASK_STATE_STARTED ? TEXTS.RESUME_ITEM_QC : TEXTS.ITEM_QC_PENDING
    }
    menu={cards.menu}
    style={styles.card}
    task={task}
  />
);

function CompletedCard({ task, cards }: TaskCardProps) {
  const { isGrn } = cards;
  const { task_id: taskId, task_info } = task;
  const returned = getReturnedItemsQty(task_info?.task_meta_qc);
  const isExpanded = cards.expandedId === taskId;
  const style = [styles.card, isGrn && styles.wideCard];
  const rule = { borderTopColor: isGrn ? Colors.GRAY_90 : Colors.SILVER };
  return (
    <>
      <ItemDetailsCard
        {...describeTask(task)}
        applyBorder={isGrn}
        isCompleted
        showWhiteBG={isGrn}
        style={style}
      >
        <View style={[styles.row, rule]}>
          <Text
            style={styles.units}
          >{`${getAcceptedItemsQty(task_info?.task_meta_qc)} ${TEXTS.ACCEPTED}`}</Text>
          {returned !== 0 && (
            <>
              <View style={styles.dot} />
              <Text style={[styles.units, styles.returned]}>{`${returned} ${TEXTS.RETURNED}`}</Text>
              <InfoBubble
                isOpen={cards.returnedInfoId === taskId}
                label={SUMMARY_TEXTS.ABOUT_RETURNED}
                onPress={() => cards.toggleReturnedInfo(taskId)}
                text={SUMMARY_TEXTS.RETURNED_INFO}
              />
            </>
          )}
        </View>
        <TouchableOpacity
          accessibilityRole="button"
          aria-expanded={isExpanded}
          onPress={() => cards.toggleDetails(taskId)}
          style={[styles.row, styles.details, rule]}
        >
          <Text style={styles.detailsText}>{TEXTS.VIEW_DETAILS}</Text>
          <Chevron points={isExpanded ? 'up' : 'down'} />
        </TouchableOpacity>
      </ItemDetailsCard>
      {isExpanded && <ItemDetailsCardCollapse applyBorder={isGrn} skus={getTaskItems(task)} styles={style} />}
    </>
  );
}

/** A task's card: still to be checked, or with what was found. */
export const renderItemDetailsCardQcSummaryScreen = (task: LoaderTask, cards: CardState) => {
  const Card = task.task_state === getInwardingTaskCompleteType() ? CompletedCard : PendingCard;
  return (
    <View testID="qcTaskCard">
      <Card cards={cards} task={task} />
    </View>
  );
};

const styles = StyleSheet.create({
  card: { marginHorizontal: 16, paddingHorizontal: 12 },
  wideCard: { marginHorizontal: 8 },
  row: {
    alignItems: 'center',
    borderTopWidth: StyleSheet.hairlineWidth,
    flexDirection: 'row',
    justifyContent: 'center',
    minHeight: 38,
  },
  units: { ...typographyStyles.normalTextBold, color: Colors.DARK_GREY_TITLE },
  returned: { color: Colors.RED },
  dot: {
    backgroundColor: Colors.LIGHT_GREY_TEXT,
    borderRadius: 2,
    height: 4,
    marginHorizontal: 10,
    width: 4,
  },
  details: { gap: 6, marginBottom: -8, minHeight: 44 },
  detailsText: { ...typographyStyles.normalTextBold, color: Colors.Orange },
});
