import { Text, View } from 'react-native';
import { styles } from './locationCards.styles';
import { OverUsedMark } from './OverUsedMark';

export interface PhysicalAndAvailableInventoryProps {
  physicalInventory?: string;
  /** A number as text, "FULL" or "FREE", or "XX" if the store hides it. */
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
    {isOverUsed && (
      <View style={styles.overUsed}>
        <OverUsedMark message={overUsedToolTipMessage} />
      </View>
    )}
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
