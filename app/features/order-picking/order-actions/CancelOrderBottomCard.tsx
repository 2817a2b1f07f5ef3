import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { BottomSheet } from '@/components/reusable/BottomSheet';
import { ConfirmFooter } from '@/components/reusable/ConfirmFooter';
import { RadioButton } from '@/components/reusable/RadioButton';
import { Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';
import { btnTextConfig, CANCEL_REASONS } from '../constants';
import { ORDER_PICKING_TEST_IDS } from '../testIds';
import { ORDER_PICKING_TEXTS } from '../texts';
import { ECANCEL_REASONS } from '../types';

interface CancelOrderBottomCardProps {
  closeCancelCard: () => void;
  onCancelOrder: (reason: ECANCEL_REASONS) => void;
}

const { CANCEL_ORDER_BACK, CANCEL_ORDER_CTA } = ORDER_PICKING_TEST_IDS.CANCEL_ORDER_CARD;

/**
 * Asks why the order is cancelled. Reasons that also close the store or mark items as out of stock need a
 * second confirmation.
 */
export function CancelOrderBottomCard({ closeCancelCard, onCancelOrder }: CancelOrderBottomCardProps) {
  const [reason, setReason] = useState<ECANCEL_REASONS>(ECANCEL_REASONS.DE_ISSUE);
  const [isWarned, setWarned] = useState(false);
  const warning = isWarned ? btnTextConfig[reason] : undefined;
  const buttonText = warning?.btnText ?? ORDER_PICKING_TEXTS.CANCEL_ORDER;

  const onConfirm = () => {
    if (btnTextConfig[reason] && !isWarned) setWarned(true);
    else onCancelOrder(reason);
  };

  return (
    <BottomSheet containerStyles={styles.sheet} hideDagger onClose={closeCancelCard} onExpand>
      <Text accessibilityRole="header" style={styles.title}>
        {warning ? ORDER_PICKING_TEXTS.WARNING : ORDER_PICKING_TEXTS.REASON_FOR_CANCEL}
      </Text>
      {warning ? (
        <Text style={styles.warning}>{warning.description}</Text>
      ) : (
        <View accessibilityRole="radiogroup" style={styles.reasons}>
          {CANCEL_REASONS.map(({ id, text }) => (
            <RadioButton isSelected={id === reason} key={id} onChange={() => setReason(id)} title={text} />
          ))}
        </View>
      )}
      <ConfirmFooter
        back={{ onPress: closeCancelCard, testId: CANCEL_ORDER_BACK, title: ORDER_PICKING_TEXTS.GO_BACK }}
        confirm={{ onPress: onConfirm, testId: CANCEL_ORDER_CTA, title: buttonText }}
      />
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  sheet: { borderTopLeftRadius: 24, borderTopRightRadius: 24, gap: 20, padding: 20 },
  title: { ...typographyStyles.size24TextBold, color: Colors.BLACK },
  reasons: { gap: 10 },
  warning: { ...typographyStyles.largeTextMedium, color: Colors.DARK_GREY_TITLE, lineHeight: 22 },
});
