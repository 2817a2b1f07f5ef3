import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { COLOR_TOKENS } from '@/components/theme/colors';
import { FontFamily } from '@/components/theme/fonts';
import { bodyFont, captionFont } from '@/components/theme/typography';
import { type BatchDateType, BatchDateTypeShortTextV2 } from '@/core/texts/skuVocabulary';
import { getKnownDateType, getMfgDateFromExpDateSlashFormat } from '@/core/utils/dateUtils';
import { withoutNulls } from '@/core/utils/received';
import { EInwardingQCMetaType } from '@/task-service/tasks/taskVocabulary';
import { INWARDING_TEST_IDS } from '../../testIds';
import { INWARDING_TEXTS } from '../../texts';
import type { BatchAggregatedQc, RequestedBatch } from '../../types';
import { QcTag } from './QcTag';

const TEST_ID = INWARDING_TEST_IDS.ITEM_VIEW_DETAILS_CARD;

interface BatchProps {
  date_type?: BatchDateType | null;
  effective_shelf_life?: number | null;
  batch_aggregated_qc?: Record<string, BatchAggregatedQc> | null;
  handleFoundDiscrepanciesCTA: (batchId: string) => void;
}

interface CollapsableViewProps extends BatchProps {
  batch: RequestedBatch;
  batchIndex: number;
  /** The position of the last batch. */
  batchLength: number;
}

function getDateLine({ expiry_date }: RequestedBatch, { date_type, effective_shelf_life }: BatchProps) {
  const type = getKnownDateType(date_type, effective_shelf_life);
  const date = getMfgDateFromExpDateSlashFormat(expiry_date, type, effective_shelf_life ?? 0);
  return `${BatchDateTypeShortTextV2[type]} ${date || ': N/A'}`;
}

const getCounts = (batch: RequestedBatch, units: BatchAggregatedQc) =>
  [
    { label: EInwardingQCMetaType.RECEIVED, count: batch.received_qty_of_batch ?? 0 },
    { label: EInwardingQCMetaType.EXPIRED, count: units.expired_quantity ?? 0 },
    { label: EInwardingQCMetaType.SHORTAGE, count: units.missing_quantity ?? 0 },
    { label: EInwardingQCMetaType.ACCEPTED, count: units.accepted_quantity ?? 0 },
    { label: EInwardingQCMetaType.DAMAGE, count: units.damaged_quantity ?? 0 },
    { label: EInwardingQCMetaType.EXCESS, count: units.excess_quantity ?? 0 },
  ].filter(({ count }) => count > 0);

/** What became of one batch. */
export function CollapsableView({ batch, batchIndex, batchLength, ...details }: CollapsableViewProps) {
  const {
    batch_id: batchId = '',
    tag_title: tagTitle,
    returned_qty_of_batch: returned = 0,
  } = withoutNulls(batch);
  return (
    <View style={[styles.batch, batchIndex < batchLength && styles.divided]} testID={TEST_ID.EXPANDABLE_VIEW}>
      <View style={styles.dateLine}>
        <Text style={styles.date}>{getDateLine(batch, details)}</Text>
        {tagTitle && <QcTag title={tagTitle} />}
      </View>
      <View style={styles.cells}>
        {getCounts(batch, details.batch_aggregated_qc?.[batchId] ?? {}).map(({ label, count }) => (
          <View key={label} style={styles.cell}>
            <Text style={styles.count}>{count}</Text>
            <Text style={styles.label}>{label}</Text>
          </View>
        ))}
      </View>
      {returned > 0 && (
        <TouchableOpacity
          accessibilityRole="button"
          onPress={() => details.handleFoundDiscrepanciesCTA(batchId)}
          style={styles.link}
          testID={TEST_ID.FOUND_DISCREPANCIES_CTA}
        >
          <Text style={styles.linkText}>{INWARDING_TEXTS.FOUND_DISCREPANCIES}</Text>
        </TouchableOpacity>
      )}
    </View>
  );
}

interface ItemViewDetailsCollapseProps extends BatchProps {
  batches?: readonly RequestedBatch[] | null;
}

export const ItemViewDetailsCollapse = ({ batches, ...details }: ItemViewDetailsCollapseProps) => (
  <View>
    {batches?.map((batch, index) => (
      <CollapsableView
        {...details}
        batch={batch}
        batchIndex={index}
        batchLength={batches.length - 1}
        key={batch.batch_id ?? index}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  batch: { gap: 12, padding: 16 },
  divided: { borderBottomColor: COLOR_TOKENS.DISABLED.SLATE_15, borderBottomWidth: 1 },
  dateLine: { alignItems: 'center', flexDirection: 'row', justifyContent: 'space-between' },
  date: bodyFont(undefined, COLOR_TOKENS.TEXTS.HIGHEST_EMPHASIS, FontFamily.Gilroy.Bold),
  cells: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 12 },
  cell: { width: '33%' },
  count: bodyFont(undefined, COLOR_TOKENS.TEXTS.HIGHEST_EMPHASIS, FontFamily.Gilroy.Bold),
  label: captionFont(COLOR_TOKENS.TEXTS.LIGHT_MEDIUM_EMPHASIS, 12),
  link: { alignSelf: 'flex-start', justifyContent: 'center', minHeight: 44 },
  linkText: bodyFont(undefined, COLOR_TOKENS.PRIMARY.ORANGE_1, FontFamily.Gilroy.Bold),
});
