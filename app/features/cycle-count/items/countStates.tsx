import type { ReactNode } from 'react';
import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { Tag } from '@/components/reusable/widgets/Tag';
import { Colors } from '@/components/theme/colors';
import { FontFamily, FontSizeDLS } from '@/components/theme/fonts';
import { TickIcon } from '@/components/theme/icons';
import { bodyFont } from '@/components/theme/typography';
import { TaskState } from '@/task-service/tasks/taskVocabulary';
import { CYCLE_COUNT_CARD_TEXTS } from '../texts';
import { type CycleCountTaskPayload, EItemCardPressHandlerTypes, ETaskStatus } from '../types';

/** The foot of an item's card: how far its count is. */

type OnAction = (action: EItemCardPressHandlerTypes) => void;

const Row = ({ children }: { children?: ReactNode }) => <View style={styles.row}>{children}</View>;

const StateTag = ({ title, color }: { title: string; color: string }) => (
  <Row>
    <Tag textStyles={styles.tagText} title={title} wrapperStyles={[styles.tag, { backgroundColor: color }]} />
  </Row>
);

const Link = ({ title, isBold, onPress }: { title: string; isBold?: boolean; onPress: () => void }) => (
  <TouchableOpacity accessibilityRole="button" hitSlop={8} onPress={onPress} style={styles.link}>
    <Text style={[styles.linkText, isBold && styles.boldLinkText]}>{title}</Text>
  </TouchableOpacity>
);

export const InitCountState = ({ footerBtnPressHandler }: { footerBtnPressHandler: OnAction }) => (
  <Row>
    <Link
      onPress={() => footerBtnPressHandler(EItemCardPressHandlerTypes.NOT_FOUND)}
      title={CYCLE_COUNT_CARD_TEXTS.NOT_FOUND_QM}
    />
    <Link
      isBold
      onPress={() => footerBtnPressHandler(EItemCardPressHandlerTypes.START_COUNTING)}
      title={CYCLE_COUNT_CARD_TEXTS.START_COUNTING}
    />
  </Row>
);

export const OnHoldState = () => (
  <StateTag color={Colors.PURPLE_PALETTE.VIOLET_LIGHT} title={CYCLE_COUNT_CARD_TEXTS.ON_HOLD} />
);
export const CountingState = () => (
  <StateTag color={Colors.RM_CHECK_BORDER} title={CYCLE_COUNT_CARD_TEXTS.COUNTING} />
);
export const InCycleCountState = () => (
  <StateTag color={Colors.RM_CHECK_BORDER} title={CYCLE_COUNT_CARD_TEXTS.IN_CYCLE_COUNT} />
);
export const NotFoundState = () => (
  <StateTag color={Colors.RED_OVERUSED} title={CYCLE_COUNT_CARD_TEXTS.NOT_FOUND} />
);

export const CompletedState = () => (
  <View style={[styles.row, styles.completed]}>
    <TickIcon color={Colors.GREEN_10} height={20} width={20} />
    <Text style={styles.completedText}>{CYCLE_COUNT_CARD_TEXTS.GOOD_INVENTORY}</Text>
  </View>
);

interface CountStateProps {
  status: CycleCountTaskPayload['taskStatus'];
  onAction: OnAction;
}

export function CountState({ status, onAction }: CountStateProps) {
  switch (status) {
    case TaskState.TASK_STATE_CREATED:
      return <InitCountState footerBtnPressHandler={onAction} />;
    case ETaskStatus.ON_HOLD:
      return <OnHoldState />;
    case ETaskStatus.COUNTING:
      return <CountingState />;
    case ETaskStatus.IN_CYCLE_COUNT:
    case TaskState.TASK_STATE_STARTED:
      return <InCycleCountState />;
    case TaskState.TASK_STATE_COMPLETED:
      return <CompletedState />;
    case TaskState.TASK_STATE_CREATED_PARTIALLY_COMPLETED:
      return <NotFoundState />;
    default:
      return <Row />;
  }
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', justifyContent: 'space-between', minHeight: 48 },
  tag: { paddingHorizontal: 12 },
  tagText: { letterSpacing: 2 },
  link: { justifyContent: 'center', minHeight: 48 },
  linkText: bodyFont(FontSizeDLS.BODY_B1.SIZE, Colors.ORANGE_PRIMARY, FontFamily.Gilroy.Regular),
  boldLinkText: { fontFamily: FontFamily.Gilroy.Bold },
  completed: { gap: 8, justifyContent: 'center' },
  completedText: bodyFont(FontSizeDLS.BODY_B1.SIZE, Colors.GREEN_10, FontFamily.Gilroy.Bold),
});
