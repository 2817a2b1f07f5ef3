import { StyleSheet, type TextStyle } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { DoneIcon, ExpiredIcon, type IconComponent } from '@/components/theme/icons';
import { withoutNulls } from '@/core/utils/received';
import { BATCH_AUDIT_CONFIRM_ICON_HEIGHT, CHEVRON_RIGHT_ICON_HEIGHT } from '../constants';
import { CYCLE_COUNT_TEXTS } from '../texts';
import type { InventoryReportBatch } from '../types';

const BatchNotFoundIcon: IconComponent = (props) => (
  <ExpiredIcon color={Colors.VALIDATION_ERROR} {...props} />
);
const BatchAuditConfirmIcon: IconComponent = (props) => <DoneIcon color={Colors.BRAND_SUCCESS} {...props} />;

export const getTitleStyle = ({ is_audit_complete }: InventoryReportBatch): TextStyle =>
  is_audit_complete ? styles.countedTitle : styles.title;

export function getSubtitle(batch: InventoryReportBatch) {
  if (!batch.is_audit_complete) return undefined;
  if (batch.ui_batch_not_found) return CYCLE_COUNT_TEXTS.BATCH_NOT_FOUND;
  const { accepted_quantity = 0, damaged_quantity = 0 } = withoutNulls(batch);
  const total = accepted_quantity + damaged_quantity;
  return `${accepted_quantity}/${total} ${CYCLE_COUNT_TEXTS.GOOD_INVENTORY_AT_BIN}`;
}

export function getSubtitleStyle(batch: InventoryReportBatch): TextStyle | undefined {
  if (!batch.is_audit_complete) return undefined;
  return batch.ui_batch_not_found ? styles.notFound : styles.counted;
}

export function getSvgIcon(batch: InventoryReportBatch): IconComponent | undefined {
  if (!batch.is_audit_complete) return undefined;
  return batch.ui_batch_not_found ? BatchNotFoundIcon : BatchAuditConfirmIcon;
}

export const getSvgIconHeight = ({ is_audit_complete }: InventoryReportBatch) =>
  is_audit_complete ? BATCH_AUDIT_CONFIRM_ICON_HEIGHT : CHEVRON_RIGHT_ICON_HEIGHT;

const subtitle = { fontFamily: Fonts.Medium, fontSize: Fonts.Size.Normal };

const styles = StyleSheet.create({
  title: { fontFamily: Fonts.Bold },
  countedTitle: { fontFamily: Fonts.Regular },
  counted: { ...subtitle, color: Colors.BRAND_SUCCESS },
  notFound: { ...subtitle, color: Colors.VALIDATION_ERROR },
});
