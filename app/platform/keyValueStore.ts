import AsyncStorage from '@react-native-async-storage/async-storage';

/** The device's key-value store. Every operation rejects when the device refuses it. */
export const keyValueStore = {
  getItem: (key: string): Promise<string | null> => AsyncStorage.getItem(key),
  setItem: (key: string, value: string): Promise<void> => AsyncStorage.setItem(key, value),
  removeItem: (key: string): Promise<void> => AsyncStorage.removeItem(key),
  clear: async (): Promise<void> => {
    await AsyncStorage.multiRemove(await AsyncStorage.getAllKeys());
  },
};
