import { plainStorage } from 'app/platform/device/plainStorage';
import { decryptRecord, encryptRecord } from 'app/platform/protection/recordCipher';
import { Log } from './log';

const PREFIX = 'encrypted:';

/** For what nobody but the app may read, such as the sign-in tokens. */
export const encryptedStorage = {
  async getItem(key: string): Promise<string | null> {
    const record = await plainStorage.getItem(PREFIX + key);
    if (record === null) return null;

    const text = await decryptRecord(record);
    if (text === null) {
      Log.warn('Dropped an encrypted record that could not be read', { logTag: 'Storage' });
      await plainStorage.removeItem(PREFIX + key);
    }
    return text;
  },

  async setItem(key: string, text: string): Promise<void> {
    await plainStorage.setItem(PREFIX + key, await encryptRecord(text));
  },

  removeItem(key: string): Promise<void> {
    return plainStorage.removeItem(PREFIX + key);
  },
};
