import { memo, useMemo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { LocationList } from '@/components/reusable/LocationList';
import { StaticCarousel } from '@/components/reusable/StaticCarousel';
import { Colors } from '@/components/theme/colors';
import { DoneIcon, LockIcon, WarningTriangleIcon } from '@/components/theme/icons';
import { QrCodeSymbol } from '@/components/theme/illustrations';
import { bodyFont } from '@/components/theme/typography';
import type { StoreFloorConfig } from '@/core/utils/floorUtils';
import { getFloorInfo, isPodMultiFloored } from '@/core/utils/floorUtils';
import { INWARDING_TEST_IDS } from '../testIds';
import { INWARDING_TEXTS } from '../texts';
import type { InwardingLocationEntry } from '../types';

const TEST_ID = INWARDING_TEST_IDS.INWARDING_LOCATION_LIST;

const PlacedUnits = ({ unitsPlaced, unitsDamaged }: InwardingLocationEntry) => (
  <View style={styles.line} testID={TEST_ID.ITEM}>
    <DoneIcon height={16} width={16} />
    <Text style={styles.units}>{`${unitsPlaced} ${INWARDING_TEXTS.UNITS_PLACED}`}</Text>
    {unitsDamaged !== 0 && (
      <>
        <View style={styles.dot} />
        <WarningTriangleIcon color={Colors.YELLOW} height={16} width={16} />
        <Text style={styles.units}>{`${unitsDamaged} ${INWARDING_TEXTS.UNITS_DAMAGED}`}</Text>
      </>
    )}
  </View>
);

const LockedLocation = () => (
  <View testID={TEST_ID.ITEM_PENDING}>
    <View style={styles.line}>
      <LockIcon color={Colors.YELLOW} height={16} width={16} />
      <Text style={styles.locked}>{INWARDING_TEXTS.SCAN_QR_UNLOCK}</Text>
    </View>
    <StaticCarousel
      extraStyle={styles.scanHint}
      subTitle={INWARDING_TEXTS.PRESS_THE_SCAN_BTN}
      svgImage={
        <View style={styles.label}>
          <QrCodeSymbol height={64} width={64} />
        </View>
      }
      title={INWARDING_TEXTS.SCAN_LOCATION_QR}
    />
  </View>
);

interface InwardingLocationListProps {
  itemList: readonly InwardingLocationEntry[];
  storeFloorConfig?: StoreFloorConfig | null;
}

/** Where the units of a task went, and where the next ones go. */
export const InwardingLocationList = memo(function InwardingLocationList({
  itemList,
  storeFloorConfig,
}: InwardingLocationListProps) {
  const rows = useMemo(
    () =>
      itemList.map((entry) => ({
        locationId: entry.locationId,
        ...(isPodMultiFloored(storeFloorConfig) && {
          floorInfo: getFloorInfo(storeFloorConfig, entry.floor_level ?? undefined),
        }),
        children: entry.isCompleted ? <PlacedUnits {...entry} /> : <LockedLocation />,
      })),
    [itemList, storeFloorConfig],
  );
  return (
    <View style={styles.list} testID={TEST_ID.MAIN}>
      <LocationList
        list={rows}
        persistentScrollbar
        selectedItemIndex={itemList.at(-1)?.isCompleted ? undefined : itemList.length - 1}
        showsVerticalScrollIndicator
      />
    </View>
  );
});

const styles = StyleSheet.create({
  list: { flex: 1, paddingHorizontal: 16, paddingTop: 16 },
  line: { alignItems: 'center', flexDirection: 'row', flexWrap: 'wrap', gap: 6, marginTop: 4 },
  units: bodyFont(undefined, Colors.WHITE),
  dot: { backgroundColor: Colors.WHITE, borderRadius: 2, height: 4, marginHorizontal: 2, width: 4 },
  locked: bodyFont(undefined, Colors.YELLOW),
  // In the middle of the page, though the list keeps room for its dots and line on the left.
  scanHint: {
    flexBasis: 'auto',
    flexGrow: 0,
    flexShrink: 0,
    marginLeft: -25,
    paddingHorizontal: 0,
    paddingVertical: 24,
  },
  label: { backgroundColor: Colors.WHITE, borderRadius: 16, padding: 16 },
});
