import AsyncStorage from '@react-native-async-storage/async-storage';

/** Android can't read a row of more than 2 MB, so a longer value takes several. A character has up to 3 bytes. */
const ROW_LENGTH = 500_000;

/** Ends a row that goes on in the next one. JSON text never holds it. */
const MORE = '\u001f';

const rowKey = (key: string, row: number) => (row === 0 ? key : `${key}/${row}`);

function toRows(value: string) {
  const rows: string[] = [];
  let rest = value;
  while (rest.length > ROW_LENGTH) {
    // The two halves of an emoji stay together.
    const end = (rest.codePointAt(ROW_LENGTH - 1) ?? 0) > 0xffff ? ROW_LENGTH + 1 : ROW_LENGTH;
    rows.push(rest.slice(0, end) + MORE);
    rest = rest.slice(end);
  }
  return [...rows, rest];
}

/** What an earlier version saved in a row too long to be read is lost, and counts as missing. */
function dropUnreadable(error: Error) {
  if (error.message.includes('CursorWindow')) return null;
  throw error;
}

/** On the device the library rejects a write of several rows with a list of errors. */
function throwFirst(errors: Error | Error[]) {
  throw [errors].flat()[0];
}

/** The device's key-value store. Every operation rejects when the device refuses it. */
export const keyValueStore = {
  async getItem(key: string): Promise<string | null> {
    let value = await AsyncStorage.getItem(key).catch(dropUnreadable);
    for (let row = 1; value?.endsWith(MORE); row++) {
      value = value.slice(0, -MORE.length) + ((await AsyncStorage.getItem(rowKey(key, row))) ?? '');
    }
    return value;
  },
  setItem: (key: string, value: string): Promise<void> =>
    AsyncStorage.multiSet(toRows(value).map((text, row) => [rowKey(key, row), text])).catch(throwFirst),
  removeItem: (key: string): Promise<void> => AsyncStorage.removeItem(key),
  clear: async (): Promise<void> => {
    await AsyncStorage.multiRemove(await AsyncStorage.getAllKeys());
  },
};
