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
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { FontFamily, FontSizeDLS } from '@/components/theme/fonts';
import { ChevronIcon, type IconComponent } from '@/components/theme/icons';
import { bodyFont, headerH5Font } from '@/components/theme/typography';

export interface TabProps {
  title?: string;
  subtitle?: string;
  onTabClick?: () => void;
  disabled?: boolean;
  LeftSvgIcon?: IconComponent;
  RightSvgIcon?: IconComponent;
  iconHeight?: number;
  /** Drawn before the right icon. */
  customView?: ReactNode;
  disableRightAction?: boolean;
  testId?: string;
  titleStyle?: StyleProp<TextStyle>;
  subtitleStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  textWrapper?: StyleProp<ViewStyle>;
}

/** A wide entry to tap, such as a batch to count. */
export function Tab({
  title,
  subtitle,
  onTabClick,
  disabled = false,
  LeftSvgIcon,
  RightSvgIcon,
  iconHeight = 16,
  customView,
  disableRightAction = false,
  testId,
  titleStyle,
  subtitleStyle,
  containerStyle,
  textWrapper,
}: TabProps) {
  return (
    <TouchableOpacity
      accessibilityRole="button"
      disabled={disabled}
      onPress={onTabClick}
      style={[styles.row, containerStyle]}
      testID={testId}
    >
      <View style={[styles.left, textWrapper]}>
        {LeftSvgIcon && <LeftSvgIcon />}
        <View style={styles.texts}>
          {title ? <Text style={[styles.title, titleStyle]}>{title}</Text> : null}
          {subtitle ? <Text style={[styles.subtitle, subtitleStyle]}>{subtitle}</Text> : null}
        </View>
      </View>
      <View style={styles.right}>
        {customView}
        {!disableRightAction &&
          (RightSvgIcon ? (
            <RightSvgIcon height={iconHeight} width={iconHeight} />
          ) : (
            <ChevronIcon height={iconHeight} style={styles.pointRight} width={iconHeight} />
          ))}
      </View>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    backgroundColor: COLOR_TOKENS.PRIMARY.ORANGE_2,
    borderColor: COLOR_TOKENS.PRIMARY.ORANGE_1,
    borderRadius: 12,
    borderWidth: 1,
    flexDirection: 'row',
    justifyContent: 'space-between',
    margin: 10,
    padding: 16,
  },
  left: { alignItems: 'center', flexDirection: 'row', flexShrink: 1, gap: 12 },
  texts: { flexShrink: 1 },
  title: {
    ...bodyFont(FontSizeDLS.BODY_B2.SIZE, COLOR_TOKENS.TEXTS.LOW_EMPHASIS, FontFamily.Gilroy.Regular),
    lineHeight: 18,
  },
  subtitle: { ...headerH5Font(Colors.DarkBlue), lineHeight: 23, marginTop: 2 },
  right: { alignItems: 'center', flexDirection: 'row', gap: 10, marginLeft: 12 },
  pointRight: { transform: [{ rotate: '180deg' }] },
});
