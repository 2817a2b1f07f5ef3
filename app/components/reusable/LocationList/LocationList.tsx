import type { ComponentProps, ReactElement } from 'react';
import { FlatList, type ScrollView, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { TEST_IDS } from '@/components/reusable/testIds';
import { useScrollToNewest } from '@/components/reusable/useScrollToNewest';
import { Colors } from '@/components/theme/colors';
import { styles } from './LocationList.styles';
import { type LocationListEntry, LocationListItem, type LocationListItemProps } from './LocationListItem';

export { type LocationListEntry, LocationListItem };

/** How an entry is drawn at its place in the list. */
export type LocationLook = Omit<LocationListItemProps, 'entry'>;

interface TimelineProps {
  /** Position of the active entry. */
  selectedItemIndex?: number;
  /** An entry that joins at the end comes into sight. */
  followsNewest?: boolean;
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

/** The same for a long list whose locations make their own entries, and so can change one by one. */
export function LocationTimeline<Location extends { locationId: string }>({
  list,
  renderLocation,
  selectedItemIndex,
  followsNewest = false,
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
  const { ref: scroller, onContentSizeChange } = useScrollToNewest(followsNewest ? list.length : 0);
  return (
    <FlatList
      ListFooterComponent={ListFooterComponent}
      ListHeaderComponent={ListHeaderComponent}
      data={list}
      extraData={selectedItemIndex}
      // Entries are tall: the first few fill the screen, and the others needn't hold it up. Only when all are drawn is it
      // known where the list ends.
      initialNumToRender={followsNewest ? list.length : 3}
      keyExtractor={({ locationId }) => locationId}
      onContentSizeChange={onContentSizeChange}
      persistentScrollbar={persistentScrollbar}
      // The list's own way to its end goes by heights that it may not know yet.
      ref={(drawn) => {
        scroller.current = (drawn?.getNativeScrollRef() ?? null) as ScrollView | null;
      }}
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
    />
  );
}
