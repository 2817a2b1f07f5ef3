import { useCallback } from 'react';
import { type ScrollViewProps, Text } from 'react-native';
import { RecyclingList } from '@/components/reusable/RecyclerFlatList/RecyclingList';
import type { LoaderTask } from '@/features/loader/taskTypes';
import { styles } from './ItemQCSummaryScreen.styles';
import { renderItemDetailsCardQcSummaryScreen } from './TaskCard';
import type { CardState } from './useCardState';

/** A task, or the title of those that follow. */
type Row = LoaderTask | string;

const kindOf = (row: Row) => (typeof row === 'string' ? 'title' : row.task_state);
const keyOf = (row: Row) => (typeof row === 'string' ? row : row.task_id);

interface TaskListProps extends Pick<ScrollViewProps, 'refreshControl'> {
  rows: readonly Row[];
  cards: CardState;
}

export function TaskList({ rows, cards, refreshControl }: TaskListProps) {
  const renderRow = useCallback(
    ({ item: row, index }: { item: Row; index: number }) =>
      typeof row === 'string' ? (
        <Text accessibilityRole="header" style={styles.caption}>
          {row}
        </Text>
      ) : (
        renderItemDetailsCardQcSummaryScreen(row, index, cards)
      ),
    [cards],
  );
  return (
    <RecyclingList
      data={rows}
      getItemType={kindOf}
      keyboardShouldPersistTaps="handled"
      keyExtractor={keyOf}
      refreshControl={refreshControl}
      renderItem={renderRow}
      showsVerticalScrollIndicator={false}
    />
  );
}
