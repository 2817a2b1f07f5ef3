import type { ReactNode } from 'react';
import {
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { Colors } from '@/components/theme/colors';
import { FontSizeDLS, Fonts } from '@/components/theme/fonts';
import { elevate } from '@/components/theme/layout';
import { bodyFont } from '@/components/theme/typography';
import { Image } from '@/platform/Image';

interface ListItemProps {
  leftText?: string;
  leftTextStyle?: StyleProp<TextStyle>;
  /** Before the left text. */
  leftCustomUI?: ReactNode;
  /** An address. */
  icon?: string;
  rightText?: string;
  rightTextStyle?: StyleProp<TextStyle>;
  /** Behind the right text. */
  rightCustomUI?: ReactNode;
  onPress?: () => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  showCardStyle?: boolean;
  /** Gives no feedback when pressed. */
  hideTouchGesture?: boolean;
}

/** A row of the older menu. */
export const ListItem = (props: ListItemProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    activeOpacity={props.hideTouchGesture ? 1 : 0.5}
    disabled={props.disabled}
    onPress={props.onPress}
    style={[styles.row, props.showCardStyle && styles.card, props.style]}
    testID="listItemComponent"
  >
    <View style={styles.group}>
      {props.icon && <Image source={props.icon} style={styles.icon} />}
      {props.leftCustomUI}
      {props.leftText && <Text style={[styles.leftText, props.leftTextStyle]}>{props.leftText}</Text>}
    </View>
    <View style={styles.group}>
      {props.rightText && <Text style={[styles.rightText, props.rightTextStyle]}>{props.rightText}</Text>}
      {props.rightCustomUI}
    </View>
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    justifyContent: 'space-between',
    minHeight: 48,
    paddingHorizontal: 16,
  },
  card: { backgroundColor: Colors.WHITE, borderRadius: 8, marginBottom: 12, ...elevate(3) },
  group: { alignItems: 'center', flexDirection: 'row', flexShrink: 1, gap: 8 },
  icon: { height: 20, width: 20 },
  leftText: {
    ...bodyFont(FontSizeDLS.BODY_B1.SIZE, Colors.DarkBlue, Fonts.Medium),
    flexShrink: 1,
    lineHeight: 20,
    textTransform: 'capitalize',
  },
  rightText: { ...bodyFont(FontSizeDLS.BODY_B1.SIZE, Colors.DarkBlue), lineHeight: 20 },
});
