import type { ReactNode } from 'react';
import { type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { HANDOVER_TEST_IDS } from '../testIds';

export interface CardColumn {
  element?: ReactNode;
  /** Per cent of the row. */
  width?: number;
  /** A rule on the left edge. */
  verticalBorder?: boolean;
  /** A rule on the top edge. */
  horizontalBorder?: boolean;
}

interface Props {
  /** Two share a row; a third gets one of its own below. */
  columns: readonly CardColumn[];
  backgroundColor?: ColorValue;
  style?: StyleProp<ViewStyle>;
}

export const ThreeColumnCard = ({ columns, backgroundColor = Colors.WHITE, style }: Props) => (
  <View style={[styles.card, { backgroundColor }, style]}>
    {columns.length <= 3 && <Columns columns={columns} />}
  </View>
);

function Columns({ columns: [first, second, third] }: Pick<Props, 'columns'>) {
  if (!first) return null;
  if (!second) return <ColumnRenderer {...first} width={100} />;
  const { width = 0 } = first;
  return (
    <>
      <View style={styles.row}>
        <ColumnRenderer element={first.element} width={width} />
        <ColumnRenderer element={second.element} verticalBorder={second.verticalBorder} width={100 - width} />
      </View>
      {third && (
        <ColumnRenderer element={third.element} horizontalBorder={third.horizontalBorder} width={100} />
      )}
    </>
  );
}

const ColumnRenderer = ({ element, width = 0, verticalBorder, horizontalBorder }: CardColumn) => (
  <View
    style={[
      styles.column,
      { width: `${width}%` },
      verticalBorder && styles.leftRule,
      horizontalBorder && styles.topRule,
    ]}
    testID={HANDOVER_TEST_IDS.CARD_COLUMN}
  >
    {element}
  </View>
);

const styles = StyleSheet.create({
  card: { width: '100%' },
  row: { flexDirection: 'row' },
  column: { alignItems: 'center', justifyContent: 'center' },
  leftRule: { borderLeftColor: Colors.BORDER_GREY_LIGHT, borderLeftWidth: 1 },
  topRule: { borderTopColor: Colors.BORDER_GREY_LIGHT, borderTopWidth: 1 },
});
