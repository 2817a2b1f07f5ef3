import { useState } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { Divider } from '@/components/reusable/Divider';
import { RadioMark } from '@/components/reusable/RadioMark';
import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';
import { replaceCurrentScreen, useRouteWrapper } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { ExpandableItemCard } from '@/task-service/components/ExpandableItemCard';
import { RackMgmtPageType } from '@/task-service/racks/rackLocationTypes';
import { ActionCardWithCTA } from '../components/ActionCardWithCTA';
import { FooterButton } from '../components/FooterButton';
import { RackHeader } from '../components/RackHeader';
import { allowedRangeToAddRackLocationsExceed } from '../rackManagementRules';
import { useRackManagementViewModel } from '../useRackManagementViewModel';
import { useSkuLocationsRead } from '../useSkuLocationsRead';
import { LocationOptionCard } from './LocationOptionCard';

const TEXTS = {
  pageTitle: 'Move Inventory',
  btnCTA: 'Confirm',
  questionTitle: 'Where do you want to move inventory?',
  existingLocations: 'Existing locations',
  createNewLocation: 'Create new location',
  mapNewLocation: 'Map a New Location',
  newLocationIdentifier: '-',
  maxLocationMapped: 'Max limit reached',
};

const TOAST_IN_MS = 1000;

/** Asks where the units of a location go: to another location of the item, or to a new one. */
export function SelectItemLocationScreen() {
  const { locationId: source } =
    useRouteWrapper<typeof ScreenNames.RACK_MANAGEMENT_SELECT_ITEM_LOCATION_SCREEN>().params;
  const { scannedSku, skuMetadata, maxAllowedAddLocationRange } = useRackManagementViewModel();
  const { mappings = [], isLoading, hasFailed, readAgain } = useSkuLocationsRead({ excludeLocation: source });
  const [selection, setSelection] = useState('');
  const candidates = mappings.filter(({ locationMappingExists }) => locationMappingExists);
  // The location that the units come from counts too.
  const isFull = allowedRangeToAddRackLocationsExceed(maxAllowedAddLocationRange - 1, candidates);
  const isNewSelected = selection === TEXTS.newLocationIdentifier;

  const selectNew = () => {
    if (isFull) BottomSnackBar(TEXTS.maxLocationMapped, TOAST_IN_MS);
    else setSelection(TEXTS.newLocationIdentifier);
  };
  const confirm = () =>
    replaceCurrentScreen(
      ScreenNames.RACK_MANAGEMENT_ADD_LOCATION_SCREEN,
      isNewSelected
        ? { pageType: RackMgmtPageType.SCAN_CONFIRM_LOCATION_AND_ADD, fromLocationId: source }
        : {
            pageType: RackMgmtPageType.SCAN_CONFIRM_LOCATION_AND_MOVE,
            fromLocationId: source,
            locationId: selection,
          },
    );

  const renderChoice = () => {
    if (isLoading) return <ActivityIndicator color={Colors.Orange} style={styles.reading} />;
    if (hasFailed) {
      return <ActionCardWithCTA msg={ERROR_TEXTS.SOMETHING_WENT_WRONG} onCTAClick={readAgain} />;
    }
    return (
      <View accessibilityRole="radiogroup" style={styles.choice}>
        <Text accessibilityRole="header" style={styles.question}>
          {TEXTS.questionTitle}
        </Text>
        {candidates.length > 0 && (
          <>
            <Text style={styles.heading}>{TEXTS.existingLocations}</Text>
            {candidates.map((mapping) => (
              <LocationOptionCard
                isOverUsed={mapping.overUsed}
                isSelected={selection === mapping.locationId}
                key={mapping.locationId}
                locationId={mapping.locationId}
                onSelected={setSelection}
                overUsedToolTipMessage={mapping.overUsedToolTipMessage}
                physicalInventory={String(mapping.physicalInventory ?? '')}
                rank={mapping.rank}
              />
            ))}
            <Divider />
          </>
        )}
        <Text style={styles.heading}>{TEXTS.createNewLocation}</Text>
        <TouchableOpacity
          accessibilityRole="radio"
          aria-checked={isNewSelected}
          onPress={selectNew}
          style={[styles.newLocation, isNewSelected && styles.selected]}
        >
          <RadioMark
            color={Colors.RM_GREEN}
            isSelected={isNewSelected}
            restColor={isFull ? Colors.SILVER : undefined}
          />
          <Text style={[styles.newLocationText, isFull && styles.refused]}>{TEXTS.mapNewLocation}</Text>
        </TouchableOpacity>
      </View>
    );
  };

  return (
    <View style={styles.screen}>
      <RackHeader title={TEXTS.pageTitle} />
      <ScrollView contentContainerStyle={styles.content}>
        <ExpandableItemCard item={scannedSku} skuMetadata={skuMetadata} />
        <View style={styles.body}>{renderChoice()}</View>
      </ScrollView>
      <FooterButton disabled={selection === ''} onPress={confirm} title={TEXTS.btnCTA.toUpperCase()} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.DarkBlue, flex: 1 },
  content: { flexGrow: 1 },
  body: { backgroundColor: Colors.WHITE, flexGrow: 1, marginTop: 8 },
  reading: { marginVertical: 40 },
  choice: { padding: 16 },
  question: { ...typographyStyles.largeTextSemiBold, color: Colors.DarkBlue },
  heading: { ...typographyStyles.normalTextMedium, color: Colors.GREY_6, marginBottom: 12, marginTop: 16 },
  newLocation: {
    alignItems: 'center',
    borderColor: Colors.GREY_E6,
    borderRadius: 8,
    borderWidth: 1,
    flexDirection: 'row',
    minHeight: 56,
    paddingHorizontal: 12,
  },
  selected: { borderColor: Colors.RM_GREEN },
  newLocationText: { ...typographyStyles.largeTextSemiBold, color: Colors.DarkBlue, marginLeft: 12 },
  refused: { color: Colors.SILVER },
});
