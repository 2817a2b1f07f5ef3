import type { ReactNode } from 'react';
import { Text, type TextStyle, TouchableOpacity, View, type ViewStyle } from 'react-native';
import type { IconComponent } from '@/components/theme/icons';
import { isVendorVerificationRequired } from '../jobs/orderJobRules';
import { PICKING_TEST_IDS } from '../testIds';
import { PICKING_TEXTS } from '../texts';
import { chipLooks, styles } from './OrderCard.styles';
import type { CardOrder } from './orderCardRules';

interface FrameProps {
  onPress: () => void;
  /** Has the card's whole width: beside a wide chip a long id would break. */
  orderId: ReactNode;
  left: ReactNode;
  right: ReactNode;
  children?: ReactNode;
  style?: ViewStyle;
}

export const OrderCardFrame = ({ onPress, orderId, left, right, children, style }: FrameProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    onPress={onPress}
    style={[styles.card, style]}
    testID={PICKING_TEST_IDS.ORDER_JOB_CARD.MAIN}
  >
    {orderId}
    <View style={styles.columns}>
      <View style={styles.left}>{left}</View>
      <View style={styles.right}>{right}</View>
    </View>
    {children}
  </TouchableOpacity>
);

interface ChipProps {
  text?: string | null;
  look: keyof typeof chipLooks;
}

export const Chip = ({ text, look }: ChipProps) =>
  text ? <Text style={[styles.chip, chipLooks[look]]}>{text}</Text> : null;

export const Chips = ({ order, children }: { order: CardOrder; children: ReactNode }) => (
  <View style={styles.chips}>
    <Chip look="green" text={order.orderJobStatus} />
    {children}
  </View>
);

export const ServiceRecovery = ({ order }: { order: CardOrder }) =>
  isVendorVerificationRequired(order) && <Chip look="orange" text={PICKING_TEXTS.SERVICE_RECOVERY} />;

export const IconLine = ({ Icon, text }: { Icon: IconComponent; text: string }) => (
  <View style={styles.iconLine}>
    <Icon height={18} style={styles.icon} width={18} />
    <Text style={styles.line}>{text}</Text>
  </View>
);

interface CodeTextProps {
  text: string;
  style: TextStyle;
  endStyle: TextStyle;
}

/** Highlights the last four characters, by which workers know a code. */
export const CodeText = ({ text, style, endStyle }: CodeTextProps) => (
  <Text style={style}>
    {text.slice(0, -4)}
    <Text style={endStyle}>{text.slice(-4)}</Text>
  </Text>
);
