import { main as start } from './start';

/** The components by themselves, in place of the app. */
export const main = () => start({ STORY_BROWSER_ENABLED: 'true' });
