import { StyleSheet, Text } from 'react-native';
import { BottomSheet } from '@/components/reusable/BottomSheet';
import { ConfirmFooter } from '@/components/reusable/ConfirmFooter';
import { ItemCard } from '@/components/reusable/ItemCard';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { headerH3Font, typographyStyles } from '@/components/theme/typography';
import type { PickerOrderItem } from '@/orders/types';
import { ORDER_PICKING_TEST_IDS } from '../testIds';
import { ORDER_PICKING_TEXTS } from '../texts';
import { orderLineCard } from './orderLineCard';

interface ReportIssueBottomCardProps {
  item: PickerOrderItem;
  toggleBottomSheet: () => void;
  onRemoveItemHandler: (item: PickerOrderItem) => void;
}

/** Asks for a confirmation before a line that can't be picked is reported to the manager. */
export const ReportIssueBottomCard = ({
  item,
  toggleBottomSheet,
  onRemoveItemHandler,
}: ReportIssueBottomCardProps) => (
  <BottomSheet containerStyles={styles.sheet} hideDagger onClose={toggleBottomSheet} onExpand>
    <Text accessibilityRole="header" style={styles.title}>
      {ORDER_PICKING_TEXTS.REPORT_ITEM}
    </Text>
    <ItemCard {...orderLineCard(item)} enableShadow />
    <Text style={styles.question}>{ORDER_PICKING_TEXTS.REMOVE_MSG}</Text>
    <ConfirmFooter
      back={{
        borderColor: COLOR_TOKENS.PRIMARY.ORANGE_1,
        onPress: toggleBottomSheet,
        testId: ORDER_PICKING_TEST_IDS.REPORT_ISSUE.REPORT_ISSUE_BACK_CTA,
        title: ORDER_PICKING_TEXTS.GO_BACK,
      }}
      confirm={{
        onPress: () => onRemoveItemHandler(item),
        testId: ORDER_PICKING_TEST_IDS.REPORT_ISSUE.REMOVE_ITEM_CTA,
        title: ORDER_PICKING_TEXTS.REMOVE_ITEM,
      }}
    />
  </BottomSheet>
);

const styles = StyleSheet.create({
  sheet: { borderTopLeftRadius: 24, borderTopRightRadius: 24, gap: 16, padding: 20 },
  title: headerH3Font(),
  question: { ...typographyStyles.largeTextMedium, color: Colors.DARK_GREY_TITLE, textAlign: 'center' },
});
