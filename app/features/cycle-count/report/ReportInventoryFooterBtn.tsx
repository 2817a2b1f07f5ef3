import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/theme/Button';
import { COLOR_TOKENS } from '@/components/theme/colors';
import { CYCLE_COUNT_TEXTS } from '../texts';
import type { InventoryReportBatch } from '../types';

interface ReportView {
  showInventoryInputForm: boolean;
  showInventorySummaryView: boolean;
  showBatchSelectionListView: boolean;
  /** Empty while no batch is chosen. Only a batch audit has batches. */
  selectedBatch: Partial<InventoryReportBatch>;
}

interface ReportInventoryFooterBtnProps extends ReportView {
  disable: boolean;
  handleBtnPress: () => void;
}

export function getBtnTitle({ selectedBatch, ...view }: ReportView) {
  const { CONFIRM_INVENTORY_FOR_CURRENT_BATCH, REPORT_INVENTORY, FINISH_COUNTING } = CYCLE_COUNT_TEXTS;
  if (view.showInventoryInputForm) {
    return selectedBatch.ui_batch_not_found ? CONFIRM_INVENTORY_FOR_CURRENT_BATCH : REPORT_INVENTORY;
  }
  if (view.showInventorySummaryView && Object.keys(selectedBatch).length > 0) {
    return CONFIRM_INVENTORY_FOR_CURRENT_BATCH;
  }
  return view.showInventorySummaryView || view.showBatchSelectionListView ? FINISH_COUNTING : '';
}

export const ReportInventoryFooterBtn = ({
  disable,
  handleBtnPress,
  ...view
}: ReportInventoryFooterBtnProps) => (
  <View style={styles.bar}>
    <Button
      defaultColor={COLOR_TOKENS.PRIMARY.ORANGE_1}
      disabled={disable && !view.showInventoryInputForm}
      onPress={handleBtnPress}
      style={styles.button}
      title={getBtnTitle(view)}
    />
  </View>
);

const styles = StyleSheet.create({
  bar: { backgroundColor: COLOR_TOKENS.BACKGROUND.DARK, padding: 12 },
  button: { borderRadius: 12, minHeight: 56 },
});
