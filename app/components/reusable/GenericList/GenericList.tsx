import {
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { TEST_IDS } from '@/components/reusable/testIds';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { FontFamily } from '@/components/theme/fonts';
import { elevate } from '@/components/theme/layout';
import { bodyFont } from '@/components/theme/typography';

export interface GenericListItem {
  /** Need not be unique. */
  id: string;
  text: string;
  pressHandler: (id: string) => void;
  textColor?: string;
  testId?: string;
  customTextStyle?: StyleProp<TextStyle>;
}

export interface GenericListProps {
  listItems?: readonly GenericListItem[];
  customContainerStyle?: StyleProp<ViewStyle>;
}

const TEST_ID = TEST_IDS.GENERIC_LIST;

/** A card of texts to tap, such as the menu of a three-dots button. */
export const GenericList = ({ listItems = [], customContainerStyle }: GenericListProps) => (
  <View style={[styles.card, customContainerStyle]} testID={TEST_ID.CONTAINER}>
    <View accessibilityRole="menu" testID={TEST_ID.LIST}>
      {listItems.map(({ id, text, pressHandler, textColor, testId, customTextStyle }, index) => (
        <TouchableOpacity
          accessibilityRole="menuitem"
          key={`${id}-${index}`}
          onPress={() => pressHandler(id)}
          style={[styles.row, index < listItems.length - 1 && styles.divided]}
          testID={testId ?? TEST_ID.LIST_ITEM}
        >
          <Text style={[styles.text, textColor ? { color: textColor } : null, customTextStyle]}>{text}</Text>
        </TouchableOpacity>
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  card: { ...elevate(4), backgroundColor: Colors.WHITE, borderRadius: 12, minWidth: 120 },
  row: { justifyContent: 'center', minHeight: 44, paddingHorizontal: 16, paddingVertical: 12 },
  divided: { borderBottomColor: COLOR_TOKENS.BACKGROUND.SECONDARY_ALPHA, borderBottomWidth: 1 },
  text: bodyFont(undefined, COLOR_TOKENS.TEXTS.HIGH_EMPHASIS, FontFamily.Gilroy.Medium),
});
