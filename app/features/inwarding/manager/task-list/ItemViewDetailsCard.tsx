import { useState } from 'react';
import { StyleSheet, Text, TouchableWithoutFeedback, View } from 'react-native';
import { ItemCard } from '@/components/reusable/ItemCard';
import { BrokenLine } from '@/components/reusable/widgets/BrokenLine';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { FontFamily } from '@/components/theme/fonts';
import { ChevronIcon, LineIcon } from '@/components/theme/icons';
import { bodyFont } from '@/components/theme/typography';
import { withoutNulls } from '@/core/utils/received';
import { EInwardingQCMetaType, type TaskState } from '@/task-service/tasks/taskVocabulary';
import { EQCMetaTypeColorType } from '../../constants';
import {
  getSkuIDFormatted,
  isTaskViewForPartiallyCompleted,
  isTaskViewForPendingInwarding,
} from '../../inwardingRules';
import { INWARDING_TEST_IDS } from '../../testIds';
import { INWARDING_TEXTS } from '../../texts';
import type { InwardingTaskPayload, QcTagDetails } from '../../types';
import { ItemViewDetailsCollapse } from './ItemViewDetailsCollapse';
import { QcTag } from './QcTag';
import { getTagColorForItemDetailsCard } from './tagColors';

interface ItemViewDetailsCardProps {
  taskState: TaskState;
  taskPayload?: InwardingTaskPayload;
  taskId: string;
  markItemAsMissing: () => void;
  handleFoundDiscrepanciesCTA: (batchId: string) => void;
}

const NO_PAYLOAD: InwardingTaskPayload = {};

/** One item of a delivery, with what became of its batches. */
export function ItemViewDetailsCard({
  taskState,
  taskPayload = NO_PAYLOAD,
  taskId,
  markItemAsMissing,
  handleFoundDiscrepanciesCTA,
}: ItemViewDetailsCardProps) {
  const [openTaskId, setOpenTaskId] = useState('');
  const {
    attributes = {},
    total_invoice_qty: totalInvoiceQty = 0,
    pending_review: review,
  } = withoutNulls(taskPayload);
  const isPending = isTaskViewForPendingInwarding(taskState);
  const isOpen = !isPending && openTaskId === taskId;
  const color = isTaskViewForPartiallyCompleted(taskState) ? COLOR_TOKENS.PRIMARY.GREEN_4 : Colors.WHITE;
  return (
    <View style={styles.item}>
      <View style={[styles.card, { backgroundColor: color }]}>
        <ItemCard
          backgroundColor={color}
          imageUrl={attributes.image}
          qty={totalInvoiceQty}
          shortDescription={getSkuIDFormatted(taskPayload)}
          title={attributes.product_name}
          variant={attributes.variant}
        />
        <BrokenLine color={Colors.GREY_C} />
        {!isPending && (
          <>
            <View style={styles.tagRow}>
              {review ? (
                <CardTag {...review.tagDetails} totalInvoiceQty={totalInvoiceQty} />
              ) : (
                <ReceivedAndReturned {...taskPayload} />
              )}
            </View>
            <BrokenLine color={Colors.GREY_C} />
          </>
        )}
        <CardFooter
          ctaText={isPending ? INWARDING_TEXTS.MARK_ITEM_AS_MISSING : INWARDING_TEXTS.VIEW_DETAILS}
          handleCTAClick={() => (isPending ? markItemAsMissing() : setOpenTaskId(isOpen ? '' : taskId))}
          isTaskCardClicked={isOpen}
          taskState={taskState}
        />
      </View>
      {isOpen && (
        <View style={styles.panel}>
          <CardCutOffView />
          <ItemViewDetailsCollapse
            batch_aggregated_qc={taskPayload.batch_aggregated_qc}
            batches={taskPayload.requested_batches}
            date_type={attributes.expiry_type}
            effective_shelf_life={attributes.effective_shelf_life}
            handleFoundDiscrepanciesCTA={handleFoundDiscrepanciesCTA}
          />
        </View>
      )}
    </View>
  );
}

export const CardTag = ({ tagTitle, qty, totalInvoiceQty }: QcTagDetails & { totalInvoiceQty: number }) => (
  <>
    {tagTitle !== EInwardingQCMetaType.NONE && <QcTag title={tagTitle} />}
    <Text
      style={[
        styles.units,
        tagTitle !== EInwardingQCMetaType.NONE &&
          getTagColorForItemDetailsCard(tagTitle, EQCMetaTypeColorType.color),
      ]}
    >
      {`${qty} / ${totalInvoiceQty}`}
    </Text>
  </>
);

const ReceivedAndReturned = ({
  total_received_qty: received,
  total_returned_qty: returned,
}: InwardingTaskPayload) => (
  <>
    <Text style={[styles.units, styles.received]}>
      {`${received ?? 0} ${INWARDING_TEXTS.RECEIVED}`.toLowerCase()}
    </Text>
    <LineIcon
      color={COLOR_TOKENS.SECONDARY.RED_1}
      height={16}
      path="M9 7l-5 5 5 5M4 12h11a5 5 0 0 0 0-10"
      width={16}
    />
    <Text style={[styles.units, styles.returned]}>
      {`${returned ?? 0} ${INWARDING_TEXTS.RETURNED}`.toLowerCase()}
    </Text>
  </>
);

interface CardFooterProps {
  handleCTAClick: () => void;
  taskState: TaskState;
  isTaskCardClicked: boolean;
  ctaText: string;
}

export function CardFooter({ handleCTAClick, taskState, isTaskCardClicked, ctaText }: CardFooterProps) {
  const canOpen = !isTaskViewForPendingInwarding(taskState);
  return (
    <TouchableWithoutFeedback
      accessibilityRole="button"
      aria-expanded={canOpen ? isTaskCardClicked : undefined}
      onPress={handleCTAClick}
      testID={INWARDING_TEST_IDS.ITEM_VIEW_DETAILS_CARD.CTA}
    >
      <View style={styles.footer}>
        <Text style={styles.cta}>{ctaText}</Text>
        {canOpen && (
          <ChevronIcon
            color={COLOR_TOKENS.PRIMARY.ORANGE_1}
            height={16}
            style={isTaskCardClicked ? styles.up : styles.down}
            width={16}
          />
        )}
      </View>
    </TouchableWithoutFeedback>
  );
}

/** Joins the panel to the card above it. */
export const CardCutOffView = () => <View style={styles.notch} />;

const NOTCH = 16;

const styles = StyleSheet.create({
  item: { marginBottom: 16 },
  card: { borderRadius: 16, overflow: 'hidden' },
  tagRow: { alignItems: 'center', flexDirection: 'row', gap: 8, paddingHorizontal: 16, paddingVertical: 10 },
  units: bodyFont(undefined, COLOR_TOKENS.TEXTS.HIGH_EMPHASIS, FontFamily.Gilroy.Bold),
  received: { color: COLOR_TOKENS.PRIMARY.GREEN_1 },
  returned: { color: COLOR_TOKENS.SECONDARY.RED_1 },
  footer: { alignItems: 'center', flexDirection: 'row', gap: 8, justifyContent: 'center', minHeight: 48 },
  cta: bodyFont(undefined, COLOR_TOKENS.PRIMARY.ORANGE_1, FontFamily.Gilroy.Bold),
  up: { transform: [{ rotate: '90deg' }] },
  down: { transform: [{ rotate: '-90deg' }] },
  panel: { backgroundColor: Colors.WHITE, borderRadius: 16, marginTop: 10 },
  notch: {
    alignSelf: 'center',
    backgroundColor: Colors.WHITE,
    borderColor: COLOR_TOKENS.DISABLED.SLATE_15,
    borderLeftWidth: 1,
    borderTopWidth: 1,
    height: NOTCH,
    position: 'absolute',
    top: -NOTCH / 2,
    transform: [{ rotate: '45deg' }],
    width: NOTCH,
  },
});
