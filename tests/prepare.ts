import { buildApp } from '../scripts/buildApp';
import { findChromium } from '../scripts/chromium';

/** Runs once before all journeys. The processes that play them inherit these settings. */
export default async function prepare() {
  process.env.CHROMIUM_PATH = findChromium();
  process.env.APP_BUILD = await buildApp();
}
