import { useState } from 'react';
import { Text, TouchableOpacity, View } from 'react-native';
import { Divider } from '@/components/reusable/Divider';
import { Colors } from '@/components/theme/colors';
import { InfoIcon } from '@/components/theme/icons';
import { styles } from './LocationCard.styles';

export interface PhysicalAndAvailableInventoryProps {
  physicalInventory?: string;
  /** A number as text, "FULL" or "FREE". */
  availableSpace?: string;
  isOverUsed?: boolean | null;
  overUsedToolTipMessage?: string | null;
}

export const PhysicalAndAvailableInventory = ({
  physicalInventory,
  availableSpace,
  isOverUsed,
  overUsedToolTipMessage,
}: PhysicalAndAvailableInventoryProps) => (
  <View style={styles.inventory}>
    <View style={styles.figures}>
      <Text style={[styles.figure, styles.figureTitle]}>Physical Inventory</Text>
      <Text style={[styles.figure, styles.figureTitle]}>Available Space</Text>
    </View>
    <View style={styles.figures}>
      <Text style={[styles.figure, styles.figureValue]} testID="tstPhysicalInv">
        {physicalInventory}
      </Text>
      <AvailableSpace value={availableSpace} />
    </View>
    {isOverUsed && <OverUsedMark message={overUsedToolTipMessage} />}
  </View>
);

function AvailableSpace({ value }: { value?: string }) {
  const word = value?.toUpperCase();
  const [text, color] =
    word === 'FULL'
      ? ['Full', styles.full]
      : word === 'FREE'
        ? ['Free', styles.free]
        : [value || 'N/A', styles.otherSpace];
  return (
    <Text style={[styles.figure, styles.figureValue, color]} testID="tstAvailableSpace">
      {text}
    </Text>
  );
}

function OverUsedMark({ message }: { message?: string | null }) {
  const [isTooltipShown, setTooltipShown] = useState(false);
  return (
    <View style={styles.overUsed}>
      {isTooltipShown && Boolean(message) && (
        <View style={styles.tooltip}>
          <Text style={styles.tooltipText}>{message}</Text>
          <View style={styles.pointer} />
        </View>
      )}
      <TouchableOpacity
        accessibilityRole="button"
        hitSlop={12}
        onPress={() => setTooltipShown(!isTooltipShown)}
      >
        <View style={styles.overUsedRow}>
          <InfoIcon color={Colors.RED_OVERUSED} height={14} width={14} />
          <Text style={styles.overUsedText}>{' Over Used'}</Text>
        </View>
        <Divider style={styles.overUsedLine} />
      </TouchableOpacity>
    </View>
  );
}
