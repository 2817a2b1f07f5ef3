import { ScreenNames } from '@/core/navigation/screenNames';
import { MenuDrawer } from './MenuDrawer';

export const PickerDrawerNavigator = () => <MenuDrawer of={ScreenNames.PICKER_PAGES_WITH_DRAWER} />;

export const HandlerDrawerNavigator = () => <MenuDrawer of={ScreenNames.HANDLER_START_PAGE} />;

export const LoaderJobsDrawerNavigator = () => <MenuDrawer of={ScreenNames.LOADER_JOBS_DRAWER_NAVIGATOR} />;

/** The managers' review queues and the location management. */
export const LoaderDrawerNavigator = () => <MenuDrawer of={ScreenNames.LOADER_START_PAGE} />;
