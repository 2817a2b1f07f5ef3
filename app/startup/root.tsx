import type { ComponentType } from 'react';
import { loadFonts } from '@/components/theme/fonts';
import { Constants } from '@/core/config/constants';
import { prefetchRemoteConfig } from '@/core/config/remoteConfigService';
import { codePushWrap } from '@/navigation/shell/codePushWrap';
import { isSentryEnabled, sentryWrap } from '@/platform/errorMonitor';
import { App } from './App';

function chooseRoot(): ComponentType {
  // The stories are loaded here only, so that `metro.config.js` can leave them out of a handheld's bundle.
  if (Constants.getStoryBrowserConfig()) return require('@/stories/ComponentStoriesRoot').default;
  // The welcome screen waits for the remote configuration and the fonts. Asked for here, they load while the
  // saved state is read and the views are built.
  prefetchRemoteConfig();
  loadFonts();
  return codePushWrap(isSentryEnabled() ? sentryWrap(App) : App);
}

/** What the host shows: the app, or the component stories in a build for them. */
export const Root = chooseRoot();
