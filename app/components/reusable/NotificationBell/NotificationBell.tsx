import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { FontFamily, FontSizeDLS } from '@/components/theme/fonts';
import { BellIcon } from '@/components/theme/icons';
import { bodyFont } from '@/components/theme/typography';
import { TEST_IDS } from '../testIds';

export enum ENotificationBellTheme {
  DARK = 'DARK',
  LIGHT = 'LIGHT',
}

export interface NotificationBellProps {
  theme?: ENotificationBellTheme;
  notificationCount?: number;
  extraStyle?: StyleProp<ViewStyle>;
}

const COLOUR = {
  [ENotificationBellTheme.LIGHT]: Colors.WHITE,
  [ENotificationBellTheme.DARK]: COLOR_TOKENS.DISABLED.SLATE_ALPHA_75,
};

export function NotificationBell({
  theme = ENotificationBellTheme.LIGHT,
  notificationCount = 0,
  extraStyle,
}: NotificationBellProps) {
  const color = COLOUR[theme];
  return (
    <View
      style={[styles.outline, { borderColor: color }, extraStyle]}
      testID={TEST_IDS.NOTIFICATION_BELL.MAIN}
    >
      <BellIcon color={color} height={18} width={18} />
      {notificationCount > 0 && (
        <View style={styles.badge}>
          <Text style={styles.count}>{notificationCount}</Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  outline: {
    alignItems: 'center',
    borderRadius: 17.5,
    borderWidth: 1,
    height: 35,
    justifyContent: 'center',
    width: 35,
  },
  badge: {
    backgroundColor: COLOR_TOKENS.COMMS.NEGATIVE,
    borderRadius: 10,
    minWidth: 20,
    paddingHorizontal: 6,
    paddingVertical: 1,
    position: 'absolute',
    right: -15,
    top: -10,
  },
  count: {
    ...bodyFont(FontSizeDLS.BODY_B2.SIZE, Colors.WHITE, FontFamily.Gilroy.Black),
    lineHeight: 18,
    textAlign: 'center',
  },
});
