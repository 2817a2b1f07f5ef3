// The handheld's engine lacks these functions. Without them here, a test fails when the app calls one.
for (const [owner, name] of [
  [Array.prototype, 'toSorted'],
  [Object, 'groupBy'],
  [Map, 'groupBy'],
  [Array, 'fromAsync'],
  [globalThis, 'FinalizationRegistry'],
])
  delete owner[name];
// These modules need a device. A test that needs the real module calls `jest.unmock`.
jest.mock('@/platform/buildConfig');
jest.mock('@/platform/device');
jest.mock('@/platform/hostModules');
jest.mock('@/platform/networkState');
jest.mock('@/platform/performanceMonitor');
