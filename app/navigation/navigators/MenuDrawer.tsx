import {
  createDrawerNavigator,
  type DrawerContentComponentProps,
  type DrawerNavigationOptions,
  useDrawerStatus,
} from '@react-navigation/drawer';
import { useEffect, useState } from 'react';
import { type GestureResponderEvent, Keyboard, StyleSheet, View } from 'react-native';
import type { RouteParams } from '@/core/navigation/routeParams';
import { routesInside } from '@/core/navigation/routes';
import type { RouteName } from '@/core/navigation/screenNames';
import { useMustStay } from '@/core/navigation/useCloseScreen';
import { useHardwareBackHandler } from '@/core/navigation/useHardwareBackHandler';
import { SideBarDrawerComponent } from '../sidebar/SideBarDrawerComponent';

const Drawer = createDrawerNavigator<RouteParams>();

/** How far from the display's edge a finger can begin to pull the menu in. */
const EDGE_WIDTH = 32;

const OPTIONS: DrawerNavigationOptions = {
  headerShown: false,
  // Or every move of the menu would take the focus from the scanner's field.
  keyboardDismissMode: 'none',
  swipeEdgeWidth: EDGE_WIDTH,
};

const CLOSED_OPTIONS: DrawerNavigationOptions = { ...OPTIONS, swipeEnabled: false };

/** The menu, made when the worker first reaches for it. */
function Menu({ isTouched, ...drawer }: DrawerContentComponentProps & { isTouched: boolean }) {
  const isOpen = useDrawerStatus() === 'open';
  const [isWanted, setIsWanted] = useState(false);
  if (!isWanted && (isOpen || isTouched)) setIsWanted(true);

  useEffect(() => {
    if (isOpen && Keyboard.isVisible()) Keyboard.dismiss();
  }, [isOpen]);

  const { navigation } = drawer;
  useHardwareBackHandler(() => {
    navigation.closeDrawer();
    return true;
  }, isOpen);
  if (!isWanted) return null;
  return (
    <View aria-hidden={!isOpen} style={styles.fill}>
      <SideBarDrawerComponent navigation={navigation} />
    </View>
  );
}

/** A drawer with the side menu. The screens in it draw their own headers. */
export function MenuDrawer({ of }: { of: RouteName }) {
  const [isTouched, setIsTouched] = useState(false);
  const mustStay = useMustStay();
  const onTouchStart = ({ nativeEvent }: GestureResponderEvent) => {
    if (nativeEvent.pageX <= EDGE_WIDTH) setIsTouched(true);
  };
  return (
    <View onTouchStart={onTouchStart} style={styles.fill}>
      <Drawer.Navigator
        drawerContent={(drawer) => <Menu isTouched={isTouched} {...drawer} />}
        screenOptions={mustStay ? CLOSED_OPTIONS : OPTIONS}
      >
        {routesInside(of).map(({ name, getComponent }) => (
          <Drawer.Screen getComponent={getComponent} key={name} name={name} />
        ))}
      </Drawer.Navigator>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
