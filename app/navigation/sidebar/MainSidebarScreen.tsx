import { memo, type ReactNode } from 'react';
import { ScrollView, Text, TouchableOpacity, View } from 'react-native';
import { COLOR_TOKENS } from '@/components/theme/colors';
import { ChevronIcon } from '@/components/theme/icons';
import { isLengthyArray } from '@/core/utils/valueChecks';
import { styles } from './MainSidebarScreen.styles';
import { MenuFooter } from './MenuFooter';
import { EXIT_ICON } from './menuIcons';
import { ProfilePicture } from './menuPictures';
import { StoreToggle } from './StoreToggle';
import { MAIN_SIDEBAR_TESTS_IDS, SIDEBAR_TEXTS } from './sidebarTexts';
import type { MenuProps } from './useMenuActions';
import { useSidebarScreenController } from './useSidebarScreenController';

const TEST_IDS = MAIN_SIDEBAR_TESTS_IDS.MAIN_SIDEBAR_SCREEN;

interface MenuRowProps {
  position: number;
  title: string;
  logo: ReactNode;
  count?: number;
  showExit?: boolean;
  hasSubMenu: boolean;
  isExpanded: boolean;
  onPress: (position: number) => void;
}

const MenuRow = memo((props: MenuRowProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    accessibilityState={props.hasSubMenu ? { expanded: props.isExpanded } : undefined}
    hitSlop={{ top: 10, bottom: 10 }}
    onPress={() => props.onPress(props.position)}
    style={styles.row}
    testID={TEST_IDS.ITEM}
  >
    <View style={styles.logo}>{props.logo}</View>
    <Text style={styles.title}>{props.title}</Text>
    {props.showExit && EXIT_ICON}
    {props.hasSubMenu && (
      <View style={props.isExpanded ? styles.expanded : styles.collapsed}>
        <ChevronIcon color={COLOR_TOKENS.TEXTS.HIGHEST_EMPHASIS} height={12} width={12} />
      </View>
    )}
    {props.count ? <Text style={styles.badge}>{props.count}</Text> : null}
  </TouchableOpacity>
));

/** The newer menu, for stores that have it switched on. */
export function MainSidebarScreen(props: MenuProps) {
  const menu = useSidebarScreenController(props);
  return (
    <View style={styles.menu} testID={TEST_IDS.BODY}>
      <View style={styles.header}>
        <ProfilePicture size={60} />
        <View style={styles.worker}>
          <Text style={styles.name}>{menu.userName}</Text>
          <Text style={styles.role}>{menu.role}</Text>
          <Text style={styles.mobile}>{menu.mobile}</Text>
          {menu.showStoreToggle && (
            <StoreToggle enabled={menu.isStoreOpen} onChange={menu.toggleStoreStatus} />
          )}
        </View>
      </View>
      <ScrollView contentContainerStyle={styles.list} persistentScrollbar>
        {menu.list.map((option, position) => {
          const isExpanded = menu.showSubMenu(position, option);
          return (
            <View key={option.title}>
              <MenuRow
                count={option.notificationCount}
                hasSubMenu={isLengthyArray(option.subMenuOptions)}
                isExpanded={isExpanded}
                logo={option.logo}
                onPress={menu.onNavigate}
                position={position}
                showExit={option.showExit}
                title={option.title}
              />
              {isExpanded &&
                option.subMenuOptions?.map((entry) => (
                  <TouchableOpacity
                    accessibilityRole="button"
                    key={entry.title}
                    onPress={() => menu.onNavigateSubMenu(entry)}
                    style={styles.subRow}
                    testID={TEST_IDS.SUB_ITEM}
                  >
                    <Text style={styles.subTitle}>{entry.title}</Text>
                  </TouchableOpacity>
                ))}
            </View>
          );
        })}
      </ScrollView>
      <MenuFooter
        device={menu.deviceId && `${SIDEBAR_TEXTS.DEVICE_ID} - ${menu.deviceId}`}
        isLoggingOut={menu.isLoggingOut}
        logout={SIDEBAR_TEXTS.LOGOUT}
        logoutColor={COLOR_TOKENS.COMMS.NEGATIVE}
        onLogout={menu.performLogout}
        openPrinterSetup={menu.goToPickerPrinterSetupPasswordScreen}
        version={`V-${menu.appVersion}`}
      />
    </View>
  );
}
