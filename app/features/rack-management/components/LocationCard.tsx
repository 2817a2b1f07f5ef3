import { Text, TouchableOpacity, View } from 'react-native';
import { Button } from '@/components/theme/Button';
import { Colors } from '@/components/theme/colors';
import { styles } from '@/task-service/components/locationCards.styles';
import { PhysicalAndAvailableInventory } from '@/task-service/components/PhysicalAndAvailableInventory';

const TEXTS = {
  remove: 'Remove',
  rankTitle: 'Rank: ',
  totalBinCapacityTitle: 'Total bin capacity ',
};

export interface LocationCardProps {
  rank?: number | string;
  locationId?: string;
  totalBinCapacity?: number | string;
  physicalInventory?: number | string;
  availableSpace?: string;
  isOverUsed?: boolean | null;
  overUsedToolTipMessage?: string | null;
  showRemoveBtn?: boolean;
  disableRemoveBtn?: boolean;
  hideMoveInventoryBtn?: boolean;
  enableMoveInventoryBtn?: boolean;
  onRemoveBtnClick?: () => void;
  onMoveInventoryBtnClick?: () => void;
}

/** One location of a SKU: it is mapped to the SKU, or only holds units of it. */
export const LocationCard = (props: LocationCardProps) => (
  <View style={styles.card}>
    <View style={styles.band}>
      <View style={styles.bandTexts}>
        <Text style={styles.bandText} testID="tstRank">
          {TEXTS.rankTitle}
          <Text style={styles.bandValue}>{props.rank || 'N/A'}</Text>
        </Text>
        <Text style={styles.locationId} testID="tstLocationId">
          {props.locationId}
        </Text>
        <Text style={styles.bandText} testID="tstBinCapacity">
          {TEXTS.totalBinCapacityTitle}
          {props.totalBinCapacity || 'N/A'}
        </Text>
      </View>
      {props.showRemoveBtn && <RemoveButton {...props} />}
    </View>
    <PhysicalAndAvailableInventory
      availableSpace={props.availableSpace}
      isOverUsed={props.isOverUsed}
      overUsedToolTipMessage={props.overUsedToolTipMessage}
      physicalInventory={String(props.physicalInventory ?? 'N/A')}
    />
    {!props.hideMoveInventoryBtn && <MoveInventoryBar {...props} />}
  </View>
);

function RemoveButton({ disableRemoveBtn = false, onRemoveBtnClick }: LocationCardProps) {
  const color = disableRemoveBtn ? Colors.LIGHT_GREY_DISABLED : Colors.Orange;
  return (
    <>
      <View style={styles.bandDivider} />
      <Button
        defaultColor={Colors.WHITE}
        disabled={disableRemoveBtn}
        disabledColor={Colors.WHITE}
        onPress={onRemoveBtnClick}
        style={[styles.remove, { borderColor: color }]}
        testId="tstRemoveBtn"
        textStyle={{ color }}
        title={TEXTS.remove}
      />
    </>
  );
}

const MoveInventoryBar = ({ enableMoveInventoryBtn = false, onMoveInventoryBtnClick }: LocationCardProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    disabled={!enableMoveInventoryBtn}
    onPress={onMoveInventoryBtnClick}
    style={[
      styles.moveInventory,
      { backgroundColor: enableMoveInventoryBtn ? Colors.NAPLES_YELLOW : Colors.LIGHT_GREY_DISABLED },
    ]}
    testID="tstMoveInventoryBtn"
  >
    <Text
      style={[styles.moveInventoryText, { color: enableMoveInventoryBtn ? Colors.DarkBlue : Colors.GREY_78 }]}
    >
      Move Inventory
    </Text>
  </TouchableOpacity>
);
