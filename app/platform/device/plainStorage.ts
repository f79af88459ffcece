import AsyncStorage from '@react-native-async-storage/async-storage';

/** Text under text keys, readable by whoever gets at the device's files: never secrets. */
export const plainStorage = {
  getItem: (key: string): Promise<string | null> => AsyncStorage.getItem(key),
  setItem: (key: string, text: string): Promise<void> => AsyncStorage.setItem(key, text),
  removeItem: (key: string): Promise<void> => AsyncStorage.removeItem(key),
};
