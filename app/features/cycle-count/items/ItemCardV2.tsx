import { memo, type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, Text, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { CachedImage } from '@/components/reusable/CachedImage';
import { PinchToZoom } from '@/components/reusable/PinchToZoom';
import { BrokenLine } from '@/components/reusable/widgets/BrokenLine';
import { Tag } from '@/components/reusable/widgets/Tag';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { FontFamily, FontSizeDLS } from '@/components/theme/fonts';
import { ZoomIcon } from '@/components/theme/icons';
import { bodyFont } from '@/components/theme/typography';
import { withoutNulls } from '@/core/utils/received';
import { TaskState } from '@/task-service/tasks/taskVocabulary';
import { ScreenNamesForInstrumentation } from '../analytics';
import { formatCreatedAtTime, getImageFromTask, skuOf } from '../cycleCountRules';
import { CYCLE_COUNT_TEXTS } from '../texts';
import type { CycleCountTask, EItemCardPressHandlerTypes } from '../types';
import { CountState } from './countStates';

interface ItemCardV2Props {
  taskInfo: CycleCountTask;
  cardActionHandler: (action: EItemCardPressHandlerTypes, task: CycleCountTask) => void;
  /** For audits that count batch by batch. */
  showBatchCount?: boolean;
}

interface CardSurfaceProps {
  onPress?: () => void;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Takes taps only when there is something to do; what lies on it can be used all the same. */
const CardSurface = ({ onPress, style, children }: CardSurfaceProps) =>
  onPress ? (
    // The footer offers the same to screen readers.
    <TouchableOpacity accessible={false} activeOpacity={0.9} onPress={onPress} style={style}>
      {children}
    </TouchableOpacity>
  ) : (
    <View style={style}>{children}</View>
  );

/** One item of the location, with the state of its count. */
export const ItemCardV2 = memo(function ItemCardV2({
  taskInfo,
  cardActionHandler,
  showBatchCount = false,
}: ItemCardV2Props) {
  const [isPictureOpen, setPictureOpen] = useState(false);
  const { created_at_time } = taskInfo;
  const payload = withoutNulls(taskInfo.task_payload);
  const sku = skuOf(taskInfo);
  const { cardAction, isDisabled = false, cardBodyDisabled = false } = payload;
  const onAction = (action: EItemCardPressHandlerTypes) => cardActionHandler(action, taskInfo);

  return (
    <View>
      {payload.topMessage ? <Text style={styles.banner}>{payload.topMessage}</Text> : null}
      <CardSurface
        onPress={cardAction && !isDisabled ? () => onAction(cardAction) : undefined}
        style={[styles.card, payload.topMessage ? styles.cardBelowBanner : null]}
      >
        <View style={[styles.body, cardBodyDisabled && styles.faded]}>
          <View style={styles.pictureBox}>
            <CachedImage resizeMode="contain" style={styles.picture} url={getImageFromTask(taskInfo)} />
            <TouchableOpacity
              accessibilityLabel="Enlarge picture"
              accessibilityRole="button"
              hitSlop={12}
              onPress={() => setPictureOpen(true)}
              style={styles.zoom}
            >
              <ZoomIcon height={16} width={16} />
            </TouchableOpacity>
          </View>
          <View style={styles.details}>
            {showBatchCount && (
              <Tag
                textStyles={styles.batchesText}
                title={`${payload.inventory_report?.length ?? 0} ${CYCLE_COUNT_TEXTS.BATCHES}`}
                wrapperStyles={styles.batches}
              />
            )}
            <Text numberOfLines={2} style={styles.name}>
              {sku?.name}
            </Text>
            <View style={styles.line}>
              <Text style={styles.variant}>{sku?.variant}</Text>
              <Text style={styles.small}>
                {'SKU ID: '}
                <Text style={styles.skuId}>{sku?.sku_id}</Text>
              </Text>
            </View>
            <Text style={styles.small}>{`Created at: ${formatCreatedAtTime(created_at_time)}`}</Text>
          </View>
        </View>
        <BrokenLine color={Colors.GREY_C} />
        <CountState onAction={onAction} status={payload.taskStatus} />
        {payload.taskStatus === TaskState.TASK_STATE_COMPLETED && <View style={styles.doneLine} />}
        {isDisabled && !cardBodyDisabled && <View style={styles.overlay} />}
      </CardSurface>
      <PinchToZoom
        imageUrl={sku?.images?.[0]}
        instrumentData={{
          context: taskInfo.task_id || '-',
          screenName: ScreenNamesForInstrumentation.CYCLE_COUNT_ITEM_LISTING_PAGE,
        }}
        onClose={() => setPictureOpen(false)}
        title={sku?.name ?? undefined}
        visible={isPictureOpen}
      />
    </View>
  );
});

const { HIGHEST_EMPHASIS } = COLOR_TOKENS.TEXTS;
const RADIUS = 12;
const smallText = { ...bodyFont(12, Colors.GREY_6, FontFamily.Gilroy.Regular), lineHeight: 16 };

const styles = StyleSheet.create({
  banner: {
    ...bodyFont(12, HIGHEST_EMPHASIS, FontFamily.Gilroy.Bold),
    backgroundColor: '#E9DBFF',
    borderTopLeftRadius: RADIUS,
    borderTopRightRadius: RADIUS,
    paddingHorizontal: 16,
    paddingVertical: 8,
    textTransform: 'uppercase',
  },
  card: { backgroundColor: Colors.WHITE, borderRadius: RADIUS, overflow: 'hidden', paddingHorizontal: 16 },
  cardBelowBanner: { borderTopLeftRadius: 0, borderTopRightRadius: 0 },
  body: { flexDirection: 'row', gap: 12, paddingVertical: 16 },
  faded: { opacity: 0.4 },
  pictureBox: { backgroundColor: Colors.GREY_F5, borderRadius: 8, height: 80, padding: 6, width: 80 },
  picture: { height: 68, width: 68 },
  zoom: {
    backgroundColor: Colors.WHITE,
    borderRadius: 12,
    bottom: -4,
    left: -4,
    padding: 4,
    position: 'absolute',
  },
  details: { flex: 1, gap: 6 },
  batches: { alignSelf: 'flex-end', backgroundColor: Colors.GREY_F4, paddingVertical: 3 },
  batchesText: { color: HIGHEST_EMPHASIS },
  name: {
    ...bodyFont(FontSizeDLS.BODY_B1.SIZE, HIGHEST_EMPHASIS, FontFamily.Gilroy.Bold),
    lineHeight: 20,
  },
  line: { flexDirection: 'row', gap: 8, justifyContent: 'space-between' },
  small: smallText,
  variant: { ...smallText, flexShrink: 1 },
  skuId: { fontFamily: FontFamily.Gilroy.Bold },
  doneLine: {
    backgroundColor: Colors.GREEN_10,
    bottom: 0,
    height: 4,
    left: 0,
    position: 'absolute',
    right: 0,
  },
  // The picture below can still be enlarged.
  overlay: {
    ...StyleSheet.absoluteFill,
    backgroundColor: Colors.GREY_C,
    opacity: 0.4,
    pointerEvents: 'none',
  },
});
