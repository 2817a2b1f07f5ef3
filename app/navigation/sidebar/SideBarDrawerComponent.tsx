import type { DrawerContentComponentProps } from '@react-navigation/drawer';
import { memo } from 'react';

export const SideBarDrawerComponent = memo((_: Pick<DrawerContentComponentProps, 'navigation'>) => null);
