import { availableParallelism } from 'node:os';
import { defineConfig } from 'playwright/test';

// The pod runs in this process, and has to read the app's dates in the time zone of the browser.
process.env.TZ = 'Asia/Kolkata';

export default defineConfig({
  testDir: '.',
  testMatch: '*.journey.ts',
  outputDir: '../test-results/journeys',
  globalSetup: './prepare.ts',
  fullyParallel: true,
  workers: Math.max(1, Math.min(4, Math.floor(availableParallelism() / 2))),
  // A busy build machine may be late once; the report then names the journey as flaky.
  retries: process.env.CI ? 1 : 0,
  timeout: 120_000,
  expect: { timeout: 15_000 },
  reporter: [['list'], ['json', { outputFile: '../test-results/journeys.json' }]],
  use: {
    // So that a misspelt name fails long before the journey's time is up.
    actionTimeout: 15_000,
    viewport: { width: 360, height: 720 },
    hasTouch: true,
    // Recording slows every journey down. To look into a failure, run it with `--trace on`.
    trace: 'on-first-retry',
    screenshot: 'only-on-failure',
    locale: 'en-GB',
    timezoneId: process.env.TZ,
  },
});
