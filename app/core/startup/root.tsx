import './appStore';
import type { ComponentType } from 'react';
import { Constants } from '@/core/config/constants';
import { registerRoutes } from '@/core/navigation/routes';
import { configureNativePushNotificationSetup } from '@/navigation/notifications/localNotifications';
import { codePushWrap } from '@/navigation/shell/codePushWrap';
import { initialiseSentry, isSentryEnabled, sentryWrap } from '@/platform/errorMonitor';
import { keepSplashScreen } from '@/platform/splashScreen';
import { App } from './App';
import { nestedRoutes, rootRoutes } from './screens';

// Until the first screen is known.
keepSplashScreen();
registerRoutes(rootRoutes, nestedRoutes);
configureNativePushNotificationSetup();
initialiseSentry();

function chooseRoot(): ComponentType {
  // The stories are loaded here only, so that a normal start evaluates none of them.
  if (Constants.getStoryBrowserConfig()) return require('@/stories/ComponentStoriesRoot').default;
  return codePushWrap(isSentryEnabled() ? sentryWrap(App) : App);
}

/** What the host shows: the app, or the component stories in a build for them. */
export const Root = chooseRoot();
