import { watchOtherTabs } from 'app/platform/device/otherTabs';
import { plainStorage } from 'app/platform/device/plainStorage';
import { decryptRecord, encryptRecord } from 'app/platform/protection/recordCipher';
import { Log } from './log';

const PREFIX = 'encrypted:';

/** For what nobody but the app may read, such as the sign-in tokens. */
export const encryptedStorage = {
  getItem: (key: string): Promise<string | null> =>
    inTurn(key, async () => {
      const record = await plainStorage.getItem(PREFIX + key);
      if (record === null) return null;

      const text = await decryptRecord(record);
      if (text === null) {
        Log.warn('Dropped an encrypted record that could not be read', { logTag: 'Storage' });
        await plainStorage.removeItem(PREFIX + key);
      }
      return text;
    }),

  setItem: (key: string, text: string): Promise<void> =>
    inTurn(key, async () => plainStorage.setItem(PREFIX + key, await encryptRecord(text))),

  removeItem: (key: string): Promise<void> =>
    inTurn(key, () => plainStorage.removeItem(PREFIX + key)),

  /** For what earlier versions of the app kept in clear text, under the same name. */
  takeOver: (key: string): Promise<void> =>
    inTurn(key, async () => {
      const clearText = await plainStorage.getItem(key);
      if (clearText === null) return;
      if ((await plainStorage.getItem(PREFIX + key)) === null) {
        await plainStorage.setItem(PREFIX + key, await encryptRecord(clearText));
      }
      await plainStorage.removeItem(key);
    }),

  /** Calls `hear` when another tab of the browser may have changed it, until the function that it gives is called. */
  watch: (key: string, hear: () => void): (() => void) => watchOtherTabs(PREFIX + key, hear),
};

const lastOf = new Map<string, Promise<unknown>>();

/** Encrypting takes a while: what is forgotten meanwhile must not come back with it. */
function inTurn<Result>(key: string, step: () => Promise<Result>): Promise<Result> {
  const result = (lastOf.get(key) ?? Promise.resolve()).then(step, step);
  lastOf.set(key, result);
  return result;
}
