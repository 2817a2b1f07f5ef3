import { ActivityIndicator, ScrollView, Text, View } from 'react-native';
import { OKAlertModal } from '@/components/reusable/OKAlertModal';
import { Colors } from '@/components/theme/colors';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { TEXTS } from '@/core/texts/texts';
import { RefreshControl } from '@/platform/RefreshControl';
import { ExpandableItemCard } from '@/task-service/components/ExpandableItemCard';
import type { RackNextAction, SkuLocationMapping } from '@/task-service/racks/rackLocationTypes';
import { ActionCardWithCTA } from '../components/ActionCardWithCTA';
import { FooterButton } from '../components/FooterButton';
import { LocationCard } from '../components/LocationCard';
import { RackHeader } from '../components/RackHeader';
import { TwoLinerInfoWithTickCard } from '../components/TwoLinerInfoWithTickCard';
import { formatUnits } from '../rackManagementRules';
import { LocationTitle } from './LocationTitle';
import { styles } from './ReviewMappedLocationScreen.styles';
import { useReviewMappedLocationController } from './useReviewMappedLocationController';

const { REVIEW_LOCATION_FOR_THIS_ITEM, ADD_NEW_LOCATION } = TEXTS.STORE_MAP_FLOW;

/** Where the scanned item lies, and what can be done about it. */
export function ReviewMappedLocationScreen() {
  const screen = useReviewMappedLocationController();
  const { alert, locationDetails, areLocationsUnknown } = screen;
  const mappings = locationDetails?.locationMappings ?? [];
  const isMasked = locationDetails?.shouldMaskData === true;
  return (
    <View style={styles.screen}>
      <OKAlertModal
        ctaTxt={screen.alertButton}
        description={alert?.body}
        isVisible={alert !== undefined}
        onCTAClick={screen.closeAlert}
        onDismiss={screen.closeAlert}
        titlePart1={alert?.title}
        type={alert?.type}
      />
      <RackHeader title={REVIEW_LOCATION_FOR_THIS_ITEM} />
      <ScrollView
        contentContainerStyle={styles.content}
        ref={screen.list}
        refreshControl={<RefreshControl onRefresh={screen.refresh} refreshing={screen.isRefreshing} />}
      >
        <ExpandableItemCard item={screen.scannedSku} skuMetadata={screen.skuMetadata} />
        {!areLocationsUnknown && (
          <LocationTitle
            inventoryCount={formatUnits(locationDetails?.totalPhysicalInventory, '0')}
            locationCount={mappings.length}
          />
        )}
        <LastActionCard action={screen.nextAction} onLayout={screen.scrollToTop} />
        {areLocationsUnknown && <UnknownLocations isReading={screen.isReading} onRetry={screen.retry} />}
        {mappings.map((mapping) => (
          <MappedLocation
            isBeingChecked={screen.checkedLocation === mapping.locationId}
            key={mapping.locationId}
            mapping={mapping}
            onMove={() => screen.moveInventory(mapping)}
            onRemove={() => screen.removeLocation(mapping)}
          />
        ))}
      </ScrollView>
      {isMasked && <Text style={styles.masked}>{locationDetails?.maskingReason}</Text>}
      <FooterButton disabled={isMasked} onPress={screen.addLocation} title={ADD_NEW_LOCATION.toUpperCase()} />
    </View>
  );
}

const UnknownLocations = ({ isReading, onRetry }: { isReading: boolean; onRetry: () => void }) =>
  isReading ? (
    <ActivityIndicator color={Colors.WHITE} style={styles.reading} />
  ) : (
    <ActionCardWithCTA msg={ERROR_TEXTS.SOMETHING_WENT_WRONG} onCTAClick={onRetry} />
  );

interface MappedLocationProps {
  mapping: SkuLocationMapping;
  /** The back end is asked whether it may be removed. */
  isBeingChecked: boolean;
  onMove: () => void;
  onRemove: () => void;
}

const MappedLocation = ({ mapping, isBeingChecked, onMove, onRemove }: MappedLocationProps) => (
  <View style={styles.card}>
    <LocationCard
      availableSpace={mapping.availableSpace}
      disableRemoveBtn={!mapping.removeLocationConstruct?.ctaEnabled || isBeingChecked}
      enableMoveInventoryBtn={mapping.moveInventoryConstruct?.ctaEnabled}
      isOverUsed={mapping.overUsed}
      locationId={mapping.locationId}
      onMoveInventoryBtnClick={onMove}
      onRemoveBtnClick={onRemove}
      overUsedToolTipMessage={mapping.overUsedToolTipMessage}
      physicalInventory={mapping.physicalInventory}
      rank={mapping.rank}
      showRemoveBtn
      totalBinCapacity={mapping.capacity}
    />
  </View>
);

function getOutcome({ type, meta1, meta2 }: Partial<RackNextAction>) {
  switch (type) {
    case 'RACK_MANAGEMENT_LOCATION_ADDED':
      return { titleTxt: 'New location successfully mapped', placeholder1: meta1 };
    case 'RACK_MANAGEMENT_INVENTORY_MOVED':
      return { titleTxt: 'Inventory Successfully moved from', placeholder1: meta1, placeholder2: meta2 };
    case 'RACK_MANAGEMENT_LOCATION_REMOVED':
      return { titleTxt: `Location ${meta1} is removed from this item` };
    default:
      return undefined;
  }
}

interface LastActionCardProps {
  action: RackNextAction | null;
  /**
   * Scrolls to the card. An action ends while another screen covers the list. A browser lays the card out
   * only when the list can be seen, and scrolled.
   */
  onLayout: () => void;
}

function LastActionCard({ action, onLayout }: LastActionCardProps) {
  const outcome = getOutcome({ ...action });
  return (
    outcome && (
      <View onLayout={onLayout}>
        <TwoLinerInfoWithTickCard fullWidthCard isDarkMode {...outcome} />
      </View>
    )
  );
}
