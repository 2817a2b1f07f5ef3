import { useState } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { ErrorType, OKAlertModal } from '@/components/reusable/OKAlertModal';
import { useScrollToNewest } from '@/components/reusable/useScrollToNewest';
import { Colors } from '@/components/theme/colors';
import { RefreshIcon } from '@/components/theme/icons';
import { SuccessMark } from '@/components/theme/illustrations';
import { typographyStyles } from '@/components/theme/typography';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { ExpandableItemCard } from '@/task-service/components/ExpandableItemCard';
import { ActionCardWithCTA } from '../components/ActionCardWithCTA';
import { FooterButton } from '../components/FooterButton';
import { LocationCard } from '../components/LocationCard';
import { RackHeader } from '../components/RackHeader';
import { TwoLinerInfoWithTickCard } from '../components/TwoLinerInfoWithTickCard';
import { getReasonTexts, RACK_TEXTS } from '../texts';
import { type RemovalStep, useRemovalPostMovementController } from './useRemovalPostMovementController';

const TEXTS = {
  pageTitle: 'Remove Location',
  removeLocation: 'Remove Location',
  inventoryMovement: 'Inventory successfully moved from',
  moveRemainingUnits: 'Move Remaining Units to remove location',
  refreshing: 'REFRESHING INVENTORY',
  updated: 'INVENTORY UPDATED',
  refresh: 'REFRESH INVENTORY',
};

/** Removes a location from the item once its units were moved away. */
export function RemovalPostMovementScreen() {
  const screen = useRemovalPostMovementController();
  const { mapping, nextStep, isReading } = screen;
  const [reason, setReason] = useState<string>();
  const closeReason = () => setReason(undefined);
  const { title, body } = getReasonTexts(reason);
  // The next step stands at the end of the page, so the page scrolls there.
  const scrolling = useScrollToNewest(Number(mapping !== undefined));

  return (
    <View style={styles.screen}>
      <OKAlertModal
        ctaTxt={RACK_TEXTS.continue}
        description={body}
        isVisible={reason !== undefined}
        onCTAClick={closeReason}
        onDismiss={closeReason}
        titlePart1={title}
        type={ErrorType.ERROR}
      />
      <RackHeader title={TEXTS.pageTitle} />
      <ScrollView {...scrolling} contentContainerStyle={styles.content}>
        <ExpandableItemCard item={screen.scannedSku} skuMetadata={screen.skuMetadata} />
        <TwoLinerInfoWithTickCard
          placeholder1={screen.fromLocationId}
          placeholder2={screen.locationId}
          titleTxt={TEXTS.inventoryMovement}
        />
        {mapping && (
          <View style={styles.location}>
            <Text style={styles.instruction}>
              {nextStep === 'refresh' ? TEXTS.moveRemainingUnits : TEXTS.removeLocation}
            </Text>
            <LocationCard
              availableSpace={mapping.availableSpace}
              enableMoveInventoryBtn
              hideMoveInventoryBtn={nextStep !== 'move'}
              isOverUsed={mapping.overUsed}
              locationId={mapping.locationId}
              onMoveInventoryBtnClick={() => screen.moveRemaining(setReason)}
              overUsedToolTipMessage={mapping.overUsedToolTipMessage}
              physicalInventory={mapping.physicalInventory}
              rank={mapping.rank}
              totalBinCapacity={mapping.capacity}
            />
          </View>
        )}
        {screen.hasFailed && !isReading ? (
          <ActionCardWithCTA msg={ERROR_TEXTS.SOMETHING_WENT_WRONG} onCTAClick={screen.readAgain} />
        ) : (
          <InventoryAction isReading={isReading} nextStep={nextStep} onRefresh={screen.readAgain} />
        )}
      </ScrollView>
      {!isReading && nextStep === 'remove' && (
        <FooterButton
          disabled={screen.isRemoving}
          isLoading={screen.isRemoving}
          onPress={() => screen.remove(setReason)}
          title={TEXTS.removeLocation.toUpperCase()}
        />
      )}
    </View>
  );
}

interface InventoryActionProps {
  isReading: boolean;
  nextStep?: RemovalStep;
  onRefresh: () => void;
}

/** Whether the back end has caught up with the movement; pressing it asks again. */
function InventoryAction({ isReading, nextStep, onRefresh }: InventoryActionProps) {
  if (!isReading && nextStep !== 'remove' && nextStep !== 'refresh') return null;
  const isUpdated = !isReading && nextStep === 'remove';
  return (
    <TouchableOpacity
      accessibilityRole="button"
      disabled={isUpdated}
      onPress={onRefresh}
      style={styles.action}
    >
      {isReading && <ActivityIndicator color={Colors.Orange} size="small" />}
      {isUpdated ? (
        <SuccessMark height={20} width={20} />
      ) : (
        nextStep === 'refresh' && <RefreshIcon color={Colors.Orange} height={18} width={18} />
      )}
      <Text style={[styles.actionText, isUpdated && styles.updated]}>
        {isReading ? TEXTS.refreshing : isUpdated ? TEXTS.updated : TEXTS.refresh}
      </Text>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.DarkBlue, flex: 1 },
  content: { gap: 16, paddingBottom: 24 },
  location: { gap: 12, paddingHorizontal: 16 },
  instruction: { ...typographyStyles.largeTextSemiBold, color: Colors.WHITE },
  action: { alignItems: 'center', flexDirection: 'row', gap: 8, justifyContent: 'center', minHeight: 48 },
  actionText: { ...typographyStyles.normalTextBold, color: Colors.Orange },
  updated: { color: Colors.RM_GREEN },
});
