import { StyleSheet, Text } from 'react-native';
import { BottomConfirmationPrompt } from '@/components/reusable/BottomConfirmationPrompt';
import { ItemDetailsCard, type ItemDetailsCardProps } from '@/components/reusable/ItemDetailsCard';
import { typographyStyles } from '@/components/theme/typography';
import { TEXTS } from '@/core/texts/texts';
import { describeTask } from '@/task-service/components/itemCardRules';
import type { LoaderTask } from '@/task-service/tasks/taskTypes';
import type { MissingItem } from './useMissingItem';

/** `ItemDetailsCard` tells menus apart by their position in a list. Here each card is a list of its own. */
const PLACE = 0;

interface OpenItemCardProps extends ItemDetailsCardProps {
  task: LoaderTask;
  menu: MissingItem['menu'];
}

/** The card of an item that waits for its check or is being checked. Its menu can report it as missing. */
export const OpenItemCard = ({ task, menu, ...card }: OpenItemCardProps) => (
  <ItemDetailsCard
    {...describeTask(task)}
    clickedMenuIndex={menu.openId === task.task_id ? PLACE : undefined}
    itemIndex={PLACE}
    onRemoveItem={() => menu.onMissing(task.task_id)}
    removeItemText="ITEM_MISSING"
    setClickedMenuIndex={(opened) => menu.setOpenId(opened === PLACE ? task.task_id : '')}
    showRemoveButton
    {...card}
  />
);

export const MissingQuestion = ({ closeQuestion, confirm }: MissingItem) => (
  <BottomConfirmationPrompt
    containerStyles={styles.prompt}
    onClose={closeQuestion}
    onConfirm={confirm}
    submitButtonTitle={TEXTS.YES}
  >
    <Text accessibilityRole="header" style={styles.question}>
      {TEXTS.ARE_YOU_SURE_ITEM_IS_MISSING}
    </Text>
  </BottomConfirmationPrompt>
);

const styles = StyleSheet.create({
  prompt: { minHeight: 180 },
  question: { ...typographyStyles.titleX, textAlign: 'center' },
});
