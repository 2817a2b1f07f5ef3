import { memo } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { useSelectorWrapper } from '@/core/store/storeHooks';
import { TEXTS } from '@/core/texts/texts';
import { MainSidebarScreen } from './MainSidebarScreen';
import { MenuFooter } from './MenuFooter';
import { ProfilePicture } from './menuPictures';
import { styles } from './SideBarDrawer.styles';
import { SideBarEntries } from './SideBarEntries';
import { StoreToggle } from './StoreToggle';
import type { MenuProps } from './useMenuActions';
import { useSideBarDrawerController } from './useSideBarDrawerController';

function Header({ toggleStoreStatus }: { toggleStoreStatus: () => void }) {
  const user = useSelectorWrapper((state) => state.Auth.user);
  const isStoreOpen = useSelectorWrapper((state) => state.Picking.isStoreOpen);
  const maySwitchStore = useSelectorWrapper(
    ({ Picking }) => Boolean(Picking.storeStatus) && Picking.authorizedToPerformStoreActions,
  );
  return (
    <View style={styles.header}>
      <ProfilePicture size={40} />
      <Text style={styles.name}>{user?.name ?? ''}</Text>
      {user?.role && <Text style={styles.role}>{user.role.toLowerCase()}</Text>}
      <Text style={styles.mobile}>{user?.mobile ?? ''}</Text>
      {maySwitchStore && <StoreToggle enabled={isStoreOpen} onChange={toggleStoreStatus} />}
    </View>
  );
}

function OlderMenu(props: MenuProps) {
  const {
    toggleStoreStatus,
    deviceId,
    isLoggingOut,
    performLogout,
    goToPickerPrinterSetupPasswordScreen,
    appVersion,
    ...entries
  } = useSideBarDrawerController(props);
  return (
    <View style={styles.menu}>
      <Header toggleStoreStatus={toggleStoreStatus} />
      <ScrollView contentContainerStyle={styles.entries} persistentScrollbar>
        <SideBarEntries {...entries} />
      </ScrollView>
      <MenuFooter
        device={deviceId && `${TEXTS.DEVICE_ID} - ${deviceId}`}
        isLoggingOut={isLoggingOut}
        logout={TEXTS.LOGOUT}
        logoutColor={Colors.RED}
        onLogout={performLogout}
        openPrinterSetup={goToPickerPrinterSetupPasswordScreen}
        version={`V${appVersion}`}
      />
    </View>
  );
}

/** The side menu of every role: the newer one where the store has it switched on. */
export const SideBarDrawerComponent = memo((props: MenuProps) => {
  const isNewerMenuOn = useSelectorWrapper((state) => Boolean(state.Common.appConfig?.SIDEBAR_UX_V2_ENABLED));
  const isLoggedIn = useSelectorWrapper((state) => Boolean(state.Auth.user));
  // After a logout the menu is still fading out, with no worker left whose entries it could show. So it is
  // empty, and as dark as the login screen behind it.
  if (!isLoggedIn) return <View style={styles.ended} />;
  return isNewerMenuOn ? <MainSidebarScreen {...props} /> : <OlderMenu {...props} />;
});
