import { memo, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { LocationList } from '@/components/reusable/LocationList';
import { Colors } from '@/components/theme/colors';
import { SellerNameLabel } from '../components/SellerNameLabel';
import { StaticLabel } from '../components/StaticLabel';
import { isLocationCompletelyScanned } from '../rtvRules';
import { RTV_TEXTS } from '../texts';
import type { RTVLocationGroup } from '../types';
import { RTVTaskList, type TaskActions } from './RTVTaskList';

interface RTVLocationListProps extends TaskActions {
  locations: RTVLocationGroup[];
  sellerName?: string;
  isAllLocationsScanned: boolean;
}

/** The tasks of a return, location by location. */
export const RTVLocationList = memo(function RTVLocationList({
  locations,
  sellerName,
  isAllLocationsScanned,
  zommInModal,
  onTaskUndoHandler,
  itemNotFoundHandler,
  manualQRCodeModalHandler,
}: RTVLocationListProps) {
  const entries = useMemo(
    () =>
      locations.map((location) => ({
        locationId: location.location_id,
        summary: location.summary ?? undefined,
        showSuccessIcon: isLocationCompletelyScanned(location),
        children: (
          <RTVTaskList
            itemNotFoundHandler={itemNotFoundHandler}
            manualQRCodeModalHandler={manualQRCodeModalHandler}
            onTaskUndoHandler={onTaskUndoHandler}
            tasks={location.tasks}
            zommInModal={zommInModal}
          />
        ),
      })),
    [locations, zommInModal, onTaskUndoHandler, itemNotFoundHandler, manualQRCodeModalHandler],
  );
  return (
    <View style={styles.page}>
      <LocationList
        list={entries}
        ListFooterComponent={
          <View style={styles.footer}>
            {isAllLocationsScanned && (
              <StaticLabel showSerialNumber texts={RTV_TEXTS.JOB_DETAILS_SCREEN.ALL_ITEMS_SCANNED_TITLE} />
            )}
          </View>
        }
        ListHeaderComponent={
          <View style={styles.header}>
            <SellerNameLabel sellerName={sellerName} showQRScannerLabel={!isAllLocationsScanned} />
          </View>
        }
      />
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, paddingHorizontal: 16 },
  header: { paddingBottom: 12, paddingTop: 16 },
  footer: { backgroundColor: Colors.DarkBlue, marginBottom: 65 },
});
