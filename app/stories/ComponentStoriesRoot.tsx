import './storyList';
import { hideSplashScreen } from '@/platform/splashScreen';
import { StoryBrowser } from './browser/StoryBrowser';

hideSplashScreen();

/** The root view of a build that shows the component stories in place of the app. */
export default function ComponentStoriesRoot() {
  return <StoryBrowser />;
}
