import { memo, type ReactNode, useState } from 'react';
import { type StyleProp, Text, type TextStyle, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { TEST_IDS } from '@/components/reusable/testIds';
import { DoneIcon } from '@/components/theme/icons';
import { CustomHeaderText, type HeaderTexts } from './CustomHeaderText';
import type { TaskLocationSummary } from './headerText';
import { styles } from './LocationList.styles';

export const SUCCESS_ICON_DIMENSIONS = { HEIGHT: 32, WIDTH: 32 };

const VIEW_ITEMS_LABEL = '+ View Items';
const HIDE_ITEMS_LABEL = '- Hide Items ';
const TEST_ID = TEST_IDS.LOCATION_LIST;

export interface LocationListEntry {
  /** Unique within the list. */
  locationId: string;
  /** In place of the location's id. */
  title?: string;
  children?: ReactNode;
  summary?: TaskLocationSummary;
  parentProvidedHeaderText?: HeaderTexts;
  hideLocationHeaderText?: boolean;
  /** The location is done: its content is folded. */
  showSuccessIcon?: boolean;
  hideViewHideCTA?: boolean;
  /** For titles that are no location codes. */
  isTitleLetterSpacingNotRequired?: boolean;
  floorInfo?: { label?: string; bgColor?: string };
}

export interface LocationListItemProps {
  entry: LocationListEntry;
  isActive: boolean;
  hasLine: boolean;
  color: string;
  lineColor: string;
  selectedItemBorderColor: string;
  customVericalStyles?: StyleProp<ViewStyle>;
  customItemStyles?: StyleProp<ViewStyle>;
  locationTitleStyles?: StyleProp<TextStyle>;
}

export const LocationListItem = memo(function LocationListItem({
  entry,
  isActive,
  hasLine,
  color,
  lineColor,
  selectedItemBorderColor,
  customVericalStyles,
  customItemStyles,
  locationTitleStyles,
}: LocationListItemProps) {
  const { showSuccessIcon: isDone = false, hideViewHideCTA = false } = entry;
  const [isFolded, toggleFolded] = useFolded(isDone);
  return (
    <View style={styles.entry} testID={TEST_ID.ITEM}>
      <View style={[styles.timeline, customVericalStyles]}>
        <View style={[styles.dot, { backgroundColor: isActive ? selectedItemBorderColor : color }]} />
        {hasLine && (
          <View style={[styles.line, { backgroundColor: lineColor }]} testID={TEST_ID.VERTICAL_LINE} />
        )}
      </View>
      <View style={[styles.body, customItemStyles]}>
        <TitleRow entry={entry} titleStyle={locationTitleStyles} />
        <CustomHeaderText
          hideLocationHeaderText={entry.hideLocationHeaderText}
          parentProvidedText={entry.parentProvidedHeaderText}
          summary={entry.summary}
        />
        {!isFolded && entry.children}
        {isDone && !hideViewHideCTA && (
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityState={{ expanded: !isFolded }}
            onPress={toggleFolded}
            style={[styles.toggle, !isFolded && styles.unfoldedToggle]}
          >
            <Text style={styles.toggleText}>{isFolded ? VIEW_ITEMS_LABEL : HIDE_ITEMS_LABEL}</Text>
          </TouchableOpacity>
        )}
      </View>
    </View>
  );
});

function TitleRow({ entry, titleStyle }: { entry: LocationListEntry; titleStyle?: StyleProp<TextStyle> }) {
  const { floorInfo, isTitleLetterSpacingNotRequired: isPlain, showSuccessIcon } = entry;
  return (
    <View style={[styles.titleRow, entry.hideLocationHeaderText && styles.titleWithoutProgress]}>
      <Text accessibilityRole="header" style={[styles.title, isPlain && styles.plainTitle, titleStyle]}>
        {entry.title ?? entry.locationId}
      </Text>
      {Boolean(floorInfo?.label) && (
        <View style={[styles.floor, { backgroundColor: floorInfo?.bgColor }]}>
          <Text style={styles.floorText}>{floorInfo?.label}</Text>
        </View>
      )}
      {showSuccessIcon && (
        <View style={styles.success}>
          <DoneIcon height={SUCCESS_ICON_DIMENSIONS.HEIGHT} width={SUCCESS_ICON_DIMENSIONS.WIDTH} />
        </View>
      )}
    </View>
  );
}

/** An entry folds when it becomes done and unfolds when it stops being done. */
function useFolded(isDone: boolean): [boolean, () => void] {
  const [isFolded, setFolded] = useState(isDone);
  const [wasDone, setWasDone] = useState(isDone);
  if (wasDone !== isDone) {
    setWasDone(isDone);
    setFolded(isDone);
  }
  return [isFolded, () => setFolded(!isFolded)];
}
