import AsyncStorage from '@react-native-async-storage/async-storage';

/** The device's key-value storage, for the few callers that must know when it fails. */
export const strictStorage: Pick<typeof AsyncStorage, 'getItem' | 'setItem' | 'removeItem'> = AsyncStorage;

async function quietly<T>(work: () => Promise<T>): Promise<T | null> {
  try {
    return await work();
  } catch {
    return null;
  }
}

/** Storage for flags and caches. It never rejects: a failed read is null and a failed write is dropped. */
export const storage = {
  getItem: (key: string) => quietly(() => strictStorage.getItem(key)),

  async setItem(key: string, value: string) {
    await quietly(() => strictStorage.setItem(key, value));
  },

  async removeItem(key: string) {
    await quietly(() => strictStorage.removeItem(key));
  },

  /** Null also for a value that is not JSON. The shape is taken on trust. */
  getJson: <T>(key: string) =>
    quietly<T | null>(async () => JSON.parse((await strictStorage.getItem(key)) ?? 'null')),

  async setJson(key: string, value: unknown) {
    await quietly(() => strictStorage.setItem(key, JSON.stringify(value)));
  },

  async removeByPrefix(prefix: string) {
    await quietly(async () => {
      const keys = (await AsyncStorage.getAllKeys()).filter((key) => key.startsWith(prefix));
      if (keys.length > 0) await AsyncStorage.multiRemove(keys);
    });
  },
};
