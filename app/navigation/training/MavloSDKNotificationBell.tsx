import { memo } from 'react';
import { type StyleProp, StyleSheet, TouchableOpacity, type ViewStyle } from 'react-native';
import { ENotificationBellTheme, NotificationBell } from '@/components/reusable/NotificationBell';
import { MAVLO_SDK_TEST_IDS } from './trainingVocabulary';
import { useMavloSDKNotificationBellViewController } from './useMavloSDKNotificationBellViewController';

interface Props {
  /** For a light header. */
  enableDarkMode?: boolean;
  containerStyles?: StyleProp<ViewStyle>;
}

/** The training SDK's announcements, in the header of the home screens. */
export const MavloSDKNotificationBell = memo(({ enableDarkMode, containerStyles }: Props) => {
  const { enableAnnouncement, mavloNotificationCount, goToMavloAnnouncementScreen } =
    useMavloSDKNotificationBellViewController();
  if (!enableAnnouncement) return null;
  return (
    <TouchableOpacity
      accessibilityLabel="Announcements"
      accessibilityRole="button"
      hitSlop={8}
      onPress={goToMavloAnnouncementScreen}
      style={[styles.bell, containerStyles]}
      testID={MAVLO_SDK_TEST_IDS.MAVLO_SDK_NOTIFICATION_BELL.CTA}
    >
      <NotificationBell
        notificationCount={mavloNotificationCount}
        theme={enableDarkMode ? ENotificationBellTheme.DARK : ENotificationBellTheme.LIGHT}
      />
    </TouchableOpacity>
  );
});

// Room for the count, which hangs over the bell's edge.
const styles = StyleSheet.create({ bell: { marginRight: 4 } });
