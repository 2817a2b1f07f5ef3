import './appStore';
import { registerRoutes } from '@/core/navigation/routes';
import { configureNativePushNotificationSetup } from '@/navigation/notifications/localNotifications';
import { codePushWrap } from '@/navigation/shell/codePushWrap';
import { initialiseSentry, isSentryEnabled, sentryWrap } from '@/platform/errorMonitor';
import { App } from './App';
import { nestedRoutes, rootRoutes } from './screens';

registerRoutes(rootRoutes, nestedRoutes);
configureNativePushNotificationSetup();
initialiseSentry();

/** What the host shows. */
export const Root = codePushWrap(isSentryEnabled() ? sentryWrap(App) : App);
