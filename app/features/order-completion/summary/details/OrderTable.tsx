import { Fragment, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';

export interface OrderTableColumn<Row> {
  title: string;
  /** In percent of the row. */
  width: number;
  /** The field of a row that the cell shows if the column has no `render`. */
  key: string;
  /** For the heading and the cells. */
  renderItemStyles?: StyleProp<ViewStyle>;
  render?: (row: Row) => ReactNode;
}

interface OrderTableProps<Row> {
  columns: readonly OrderTableColumn<Row>[];
  data: readonly Row[];
  divider?: () => ReactNode;
}

export function OrderTable<Row extends object>({ columns, data, divider }: OrderTableProps<Row>) {
  const renderRow = (renderCell: (column: OrderTableColumn<Row>, alignment: object) => ReactNode) => (
    <View style={styles.row}>
      {columns.map((column, index) => (
        <View key={column.key} style={[{ width: `${column.width}%` }, column.renderItemStyles]}>
          {renderCell(column, index % 2 === 0 ? styles.left : styles.right)}
        </View>
      ))}
    </View>
  );
  return (
    <View style={styles.table}>
      {renderRow(({ title }, alignment) => (
        <Text style={[styles.heading, alignment]}>{title}</Text>
      ))}
      <View style={styles.line} />
      {data.map((row, index) => (
        // A row has no state of its own, and two bags of one kind may share every id.
        <Fragment key={index}>
          {index > 0 && divider?.()}
          {renderRow(({ key, render }, alignment) =>
            render ? render(row) : <Text style={alignment}>{String(Reflect.get(row, key) ?? '')}</Text>,
          )}
        </Fragment>
      ))}
    </View>
  );
}

export const Divider = () => <View style={styles.divider} />;

const styles = StyleSheet.create({
  table: { marginTop: 24 },
  row: { flexDirection: 'row', paddingVertical: 8 },
  heading: { color: Colors.TEXT_GREY, fontFamily: Fonts.ExtraBold, fontSize: Fonts.Size.ExtraSmall },
  left: { textAlign: 'left' },
  right: { textAlign: 'right' },
  line: { backgroundColor: Colors.DarkBlue, height: 1, width: '100%' },
  divider: { backgroundColor: Colors.DIVIDER_GREY, height: 1, marginTop: 4, width: '100%' },
});
