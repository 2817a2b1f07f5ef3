import { ActivityIndicator, ScrollView, Text, TouchableOpacity, View } from 'react-native';
import { Divider } from '@/components/reusable/Divider';
import { HeldForm } from '@/components/reusable/HeldForm';
import { ErrorType, OKAlertModal } from '@/components/reusable/OKAlertModal';
import { RadioMark } from '@/components/reusable/RadioMark';
import { Colors } from '@/components/theme/colors';
import { TickIcon } from '@/components/theme/icons';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { formatDateTimeToSpecificFormat } from '@/core/utils/dateUtils';
import { ExpandableItemCard } from '@/task-service/components/ExpandableItemCard';
import type { SkuLocationMapping } from '@/task-service/racks/rackLocationTypes';
import { ActionCardWithCTA } from '../components/ActionCardWithCTA';
import { FooterButton } from '../components/FooterButton';
import { RackHeader } from '../components/RackHeader';
import { formatUnits } from '../rackManagementRules';
import { countUnits, getAllUnitsLabel, type ListedBatch, type MovementPopup } from './movementRules';
import { MOVEMENT_TEXTS } from './movementTexts';
import { styles } from './SelectAndMoveInventoryScreen.styles';
import { useSelectAndMoveInventoryController } from './useSelectAndMoveInventoryController';

const ICONS: Record<MovementPopup['icon'], number> = {
  picking: require('@/assets/images/picking_bag.png'),
  rtv: require('@/assets/images/rtv_liquid_bag.png'),
  pickingAndRtv: require('@/assets/images/picking_and_rtv.png'),
  failure: require('@/assets/images/cross-red-circular.png'),
};

/** Moves the batches of one location, or some of them, to another. */
export function SelectAndMoveInventoryScreen() {
  const screen = useSelectAndMoveInventoryController();
  const { popup } = screen;
  return (
    <View style={styles.screen}>
      {popup && (
        <OKAlertModal
          ctaTxt={popup.button}
          description={popup.body}
          descriptionKeyVal={popup.rows}
          isVisible
          onCTAClick={screen.confirmPopup}
          onDismiss={screen.closePopup}
          otherIcon={ICONS[popup.icon]}
          titlePart1={popup.title[0]}
          titlePart2={popup.title[1]}
          titlePart3={popup.title[2]}
          type={ErrorType.OTHERS}
        />
      )}
      <RackHeader title={MOVEMENT_TEXTS.pageTitle} />
      <ScrollView contentContainerStyle={styles.content}>
        <ExpandableItemCard item={screen.scannedSku} skuMetadata={screen.skuMetadata} />
        {screen.isReading ? (
          <ActivityIndicator color={Colors.WHITE} style={styles.reading} />
        ) : screen.hasFailed ? (
          <ActionCardWithCTA msg={ERROR_TEXTS.SOMETHING_WENT_WRONG} onCTAClick={screen.readAgain} />
        ) : (
          <HeldForm isSending={screen.isMoving} style={styles.body}>
            <SourceLocation
              batches={screen.batches}
              chooseAll={screen.chooseAll}
              chosen={screen.chosen}
              isAll={screen.isAll}
              mapping={screen.mapping}
              toggle={screen.toggle}
            />
          </HeldForm>
        )}
      </ScrollView>
      <FooterButton
        disabled={!screen.canMove || screen.isMoving}
        isLoading={screen.isMoving}
        onPress={screen.move}
        title={MOVEMENT_TEXTS.btnCTA.toUpperCase()}
      />
    </View>
  );
}

interface SourceLocationProps {
  mapping?: SkuLocationMapping;
  batches: ListedBatch[];
  chosen: ListedBatch[];
  isAll: boolean;
  chooseAll: () => void;
  toggle: (key: string) => void;
}

const SourceLocation = ({ mapping, batches, chosen, isAll, chooseAll, toggle }: SourceLocationProps) => (
  <>
    <Text style={styles.label}>Location</Text>
    <Text style={styles.locationId}>{mapping?.locationId || 'N/A'}</Text>
    <Text style={styles.label}>
      {MOVEMENT_TEXTS.rank}
      {mapping?.rank || 'N/A'}
    </Text>
    <Divider style={styles.divider} />
    <Text style={styles.label}>
      {MOVEMENT_TEXTS.totalCapacity}
      {mapping?.capacity || 'N/A'}
    </Text>

    <Text style={styles.heading}>{MOVEMENT_TEXTS.selectAllUnits}</Text>
    <TouchableOpacity
      accessibilityRole="radio"
      aria-checked={isAll}
      onPress={chooseAll}
      style={[styles.allUnits, isAll && styles.selected]}
    >
      <RadioMark color={Colors.RM_GREEN} isSelected={isAll} />
      <Text style={styles.allUnitsText}>{getAllUnitsLabel({ ...mapping }, isAll)}</Text>
    </TouchableOpacity>

    <Text style={styles.heading}>
      {MOVEMENT_TEXTS.selectManually}
      {!isAll && ` | ${countUnits(chosen)}${MOVEMENT_TEXTS.unitsSelected}`}
    </Text>
    <View style={[styles.row, styles.headingRow]}>
      <Text style={[styles.label, styles.selectColumn]}>Select</Text>
      <Text style={[styles.label, styles.expiryColumn]}>Expiry</Text>
      <Text style={styles.label}>Units</Text>
    </View>
    {batches.map((batch) => (
      <BatchRow batch={batch} isChosen={!isAll && chosen.includes(batch)} key={batch.key} onToggle={toggle} />
    ))}
  </>
);

interface BatchRowProps {
  batch: ListedBatch;
  isChosen: boolean;
  onToggle: (key: string) => void;
}

const BatchRow = ({ batch: { key, expiry, units }, isChosen, onToggle }: BatchRowProps) => (
  <TouchableOpacity
    accessibilityRole="checkbox"
    aria-checked={isChosen}
    onPress={() => onToggle(key)}
    style={styles.row}
  >
    <View style={styles.selectColumn}>
      <View style={[styles.box, isChosen && styles.ticked]}>
        {isChosen && <TickIcon color={Colors.WHITE} height={16} width={16} />}
      </View>
    </View>
    <Text style={[styles.value, styles.expiryColumn]}>
      {expiry ? formatDateTimeToSpecificFormat(expiry, 'MMM DD, YYYY') : 'N/A'}
    </Text>
    <Text style={styles.value}>{formatUnits(units, 'N/A')}</Text>
  </TouchableOpacity>
);
