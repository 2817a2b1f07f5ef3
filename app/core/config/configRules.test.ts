import { isFeatureEnabled, isNativeFlowEnabled } from './flowSwitches';
import { getConfigData } from './podConfigRules';

jest.mock('@/platform/device', () => ({
  getDeviceId: () => 'handheld',
  getAppVersion: () => '8.2',
  getOsVersion: () => '14',
}));

const everywhere = { panIndiaEnabled: true, enabledStores: [] };

it.each<[string, unknown, unknown]>([
  ['entry of the pod configuration', getConfigData('A', { data: { A: '{"b":1}' } }), { b: 1 }],
  ['empty entry', getConfigData('A', { data: { A: '' } }), null],
  ['store on the list', isFeatureEnabled('3141', false, ['3141']), true],
  ['numeric store', isFeatureEnabled(3141, false, ['3141']), false],
  ['flow on', isNativeFlowEnabled('1', everywhere, '8.2'), true],
  ['app too old for the flow', isNativeFlowEnabled('1', everywhere, '8.3'), false],
  [
    'own minimum before the common one',
    isNativeFlowEnabled('1', { ...everywhere, minAllowedMigrationAppVersion: '8.1' }, '9'),
    true,
  ],
  ['unreadable minimum', isNativeFlowEnabled('1', everywhere, 'next'), false],
  ['no entry', isNativeFlowEnabled('1', undefined), false],
])('%s', (_name, actual, expected) => expect(actual).toEqual(expected));
