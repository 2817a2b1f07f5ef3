import type { ComponentProps } from 'react';
import { FlatList, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { TEST_IDS } from '@/components/reusable/testIds';
import { Colors } from '@/components/theme/colors';
import { styles } from './LocationList.styles';
import { type LocationListEntry, LocationListItem } from './LocationListItem';

export { type LocationListEntry, LocationListItem };

export interface LocationListProps {
  list: readonly LocationListEntry[];
  /** Position of the active entry. */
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

/** The rack locations of a task, one below the other along a line. */
export function LocationList({
  list,
  selectedItemIndex,
  color = Colors.ORANGE_PALETTE.ACCENT_BUTTON,
  lineColor = Colors.ORANGE_PALETTE.ACCENT_BUTTON,
  selectedItemBorderColor = Colors.YELLOW_PALLETE.BRIGHT_MID_YELLOW,
  ListHeaderComponent,
  ListFooterComponent,
  showsVerticalScrollIndicatorAtLastItem = false,
  showsVerticalScrollIndicator = false,
  persistentScrollbar = false,
  ...entryStyles
}: LocationListProps) {
  return (
    <FlatList
      ListFooterComponent={ListFooterComponent}
      ListHeaderComponent={ListHeaderComponent}
      data={list}
      extraData={selectedItemIndex}
      keyExtractor={({ locationId }) => locationId}
      persistentScrollbar={persistentScrollbar}
      renderItem={({ item, index }) => (
        <LocationListItem
          color={color}
          entry={item}
          hasLine={index < list.length - 1 || showsVerticalScrollIndicatorAtLastItem}
          isActive={index === selectedItemIndex}
          lineColor={lineColor}
          selectedItemBorderColor={selectedItemBorderColor}
          {...entryStyles}
        />
      )}
      showsVerticalScrollIndicator={showsVerticalScrollIndicator}
      style={styles.list}
      testID={TEST_IDS.LOCATION_LIST.MAIN}
      // Entries are tall: three screens of them above and below are plenty.
      windowSize={7}
    />
  );
}
