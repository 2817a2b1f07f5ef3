import { buildApp } from '../scripts/buildApp';
import { findChromium } from '../scripts/chromium';

/** Runs once before all journeys; the workers inherit the settings. */
export default async function prepare() {
  process.env.CHROMIUM_PATH = findChromium();
  process.env.APP_BUILD = await buildApp();
}
