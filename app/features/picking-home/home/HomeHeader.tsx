import { memo } from 'react';
import { View } from 'react-native';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { Tag } from '@/components/reusable/widgets/Tag';
import { Colors } from '@/components/theme/colors';
import type { LoggedInUser } from '@/core/session/authTypes';
import { MavloSDKNotificationBell } from '@/navigation/training/MavloSDKNotificationBell';
import { getStoreStatus, getStoreStatusColor } from '../homeRules';
import { PickerStatus } from './PickerStatus';
import { styles } from './PickingHomeScreen.styles';

interface Props {
  userInfo: LoggedInUser | null;
  /** null until the store's state is known */
  isStoreOpen: boolean | null;
  openDrawer: () => void;
}

export const HomeHeader = memo(({ userInfo, isStoreOpen, openDrawer }: Props) => {
  const chipColor = getStoreStatusColor(isStoreOpen ?? false);
  return (
    <HeaderBarCustom2
      action1Type={ActionType.HAMBURGER_BLACK}
      action2CustomUI={
        <View style={styles.headerRight}>
          <PickerStatus user={userInfo} />
          {isStoreOpen !== null && (
            <Tag
              textStyles={styles.storeChipText}
              title={getStoreStatus(isStoreOpen)}
              wrapperStyles={[styles.storeChip, { backgroundColor: chipColor, borderColor: chipColor }]}
            />
          )}
          <MavloSDKNotificationBell enableDarkMode />
        </View>
      }
      action2Type={ActionType.CHILDREN}
      backgroundColor={Colors.VOILET_GRADIENT[0]}
      hideShadow
      onAction1={openDrawer}
      title=" "
    />
  );
});
