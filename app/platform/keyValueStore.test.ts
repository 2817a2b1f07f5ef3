import AsyncStorage from '@react-native-async-storage/async-storage';
import { keyValueStore } from './keyValueStore';

const LONGEST_ROW_IN_BYTES = 2 * 1024 * 1024;

test('a value of any length comes back, from rows that Android can read', async () => {
  const menu = `1${'🥭'.repeat(700_000)}${'आम'.repeat(700_000)}`;
  await keyValueStore.setItem('menu', menu);
  for (const [, row] of await AsyncStorage.multiGet(await AsyncStorage.getAllKeys())) {
    const bytes = Buffer.from(row ?? '');
    expect(bytes.length).toBeLessThan(LONGEST_ROW_IN_BYTES);
    expect(bytes.toString() === row).toBe(true);
  }
  expect((await keyValueStore.getItem('menu')) === menu).toBe(true);
  await keyValueStore.setItem('menu', 'sold out');
  expect(await keyValueStore.getItem('menu')).toBe('sold out');
});

test('a row that an earlier version made too long counts as none, unlike one that the device refuses', async () => {
  const read = jest.spyOn(AsyncStorage, 'getItem');
  read.mockRejectedValueOnce(new Error('Row too big to fit into CursorWindow requiredPos=0, totalPos=1'));
  expect(await keyValueStore.getItem('menu')).toBeNull();
  read.mockRejectedValueOnce(new Error('database is locked'));
  await expect(keyValueStore.getItem('menu')).rejects.toThrow('locked');
});
