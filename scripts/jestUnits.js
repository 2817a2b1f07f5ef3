// What the device gives and a unit test lacks. A test of such a module itself says `jest.unmock`.
jest.mock('@/platform/buildConfig');
jest.mock('@/platform/device');
jest.mock('@/platform/hostModules');
jest.mock('@/platform/networkState');
jest.mock('@/platform/performanceMonitor');
