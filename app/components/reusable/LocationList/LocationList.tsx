import type { ComponentProps, ReactElement } from 'react';
import { FlatList, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { TEST_IDS } from '@/components/reusable/testIds';
import { useRowInSight } from '@/components/reusable/useRowInSight';
import { Colors } from '@/components/theme/colors';
import { styles } from './LocationList.styles';
import { type LocationListEntry, LocationListItem, type LocationListItemProps } from './LocationListItem';

export { type LocationListEntry, LocationListItem };

/** How an entry is drawn at its place in the list. */
export type LocationLook = Omit<LocationListItemProps, 'entry'>;

interface TimelineProps {
  /** Position of the active entry, which comes into sight. */
  selectedItemIndex?: number;
  color?: string;
  lineColor?: string;
  selectedItemBorderColor?: string;
  ListHeaderComponent?: ComponentProps<typeof FlatList>['ListHeaderComponent'];
  ListFooterComponent?: ComponentProps<typeof FlatList>['ListFooterComponent'];
  /** Draws the joining line under the last entry too. */
  showsVerticalScrollIndicatorAtLastItem?: boolean;
  showsVerticalScrollIndicator?: boolean;
  persistentScrollbar?: boolean;
  customVericalStyles?: StyleProp<ViewStyle>;
  customItemStyles?: StyleProp<ViewStyle>;
  locationTitleStyles?: StyleProp<TextStyle>;
}

export interface LocationListProps extends TimelineProps {
  list: readonly LocationListEntry[];
}

/** The rack locations of a task, one below the other along a line. */
export const LocationList = (props: LocationListProps) => (
  <LocationTimeline
    {...props}
    renderLocation={(entry, look) => <LocationListItem {...look} entry={entry} />}
  />
);

interface LocationTimelineProps<Location> extends TimelineProps {
  list: readonly Location[];
  renderLocation: (location: Location, look: LocationLook) => ReactElement;
}

/**
 * A `LocationList` for many locations. If the component from `renderLocation` reads its entry from the store
 * itself, a change draws only that one again.
 */
export function LocationTimeline<Location extends { locationId: string }>({
  list,
  renderLocation,
  selectedItemIndex = -1,
  color = Colors.ORANGE_PALETTE.ACCENT_BUTTON,
  lineColor = Colors.ORANGE_PALETTE.ACCENT_BUTTON,
  selectedItemBorderColor = Colors.YELLOW_PALLETE.BRIGHT_MID_YELLOW,
  ListHeaderComponent,
  ListFooterComponent,
  showsVerticalScrollIndicatorAtLastItem = false,
  showsVerticalScrollIndicator = false,
  persistentScrollbar = false,
  ...entryStyles
}: LocationTimelineProps<Location>) {
  const activeInSight = useRowInSight(list, selectedItemIndex);
  return (
    <FlatList
      ListFooterComponent={ListFooterComponent}
      ListHeaderComponent={ListHeaderComponent}
      data={list}
      extraData={selectedItemIndex}
      keyExtractor={({ locationId }) => locationId}
      persistentScrollbar={persistentScrollbar}
      renderItem={({ item, index }) =>
        renderLocation(item, {
          ...entryStyles,
          color,
          lineColor,
          selectedItemBorderColor,
          hasLine: index < list.length - 1 || showsVerticalScrollIndicatorAtLastItem,
          isActive: index === selectedItemIndex,
        })
      }
      showsVerticalScrollIndicator={showsVerticalScrollIndicator}
      style={styles.list}
      testID={TEST_IDS.LOCATION_LIST.MAIN}
      // Entries are tall: three screens of them above and below are plenty.
      windowSize={7}
      {...activeInSight}
    />
  );
}
