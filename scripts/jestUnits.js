// The handheld's engine lacks these, and neither the types nor Node would tell.
for (const [owner, name] of [
  [Array.prototype, 'toSorted'],
  [Object, 'groupBy'],
  [Map, 'groupBy'],
  [Array, 'fromAsync'],
  [globalThis, 'FinalizationRegistry'],
])
  delete owner[name];
// What the device gives and a unit test lacks. A test of such a module itself says `jest.unmock`.
jest.mock('@/platform/buildConfig');
jest.mock('@/platform/device');
jest.mock('@/platform/hostModules');
jest.mock('@/platform/networkState');
jest.mock('@/platform/performanceMonitor');
