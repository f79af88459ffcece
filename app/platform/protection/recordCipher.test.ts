// With its ending: the browser has a stand-in under the same name.
import { decryptRecord, encryptRecord } from './recordCipher.ts';

const mockKeyStore = new Map<string, string>();

jest.mock('expo-secure-store', () => ({
  getItemAsync: async (name: string) => mockKeyStore.get(name) ?? null,
  setItemAsync: async (name: string, text: string) => {
    mockKeyStore.set(name, text);
  },
}));

/** Not the cipher itself: a record can be read with the key that it was made with, and no other. */
jest.mock('expo-crypto', () => {
  const keyOf = (id: string) => ({ id, encoded: async () => id });
  return {
    AESEncryptionKey: {
      generate: async () => keyOf(String(Math.random())),
      import: async (id: string) => keyOf(id),
    },
    AESSealedData: { fromCombined: (record: string) => JSON.parse(record) },
    aesEncryptAsync: async (bytes: Uint8Array, { id }: { id: string }) => ({
      combined: async () => JSON.stringify({ id, bytes: [...bytes] }),
    }),
    aesDecryptAsync: async (sealed: { id: string; bytes: number[] }, { id }: { id: string }) => {
      if (sealed.id !== id) throw new Error('Another key');
      return Uint8Array.from(sealed.bytes);
    },
  };
});

test('the first two records can both be read, though they are written at once', async () => {
  const records = await Promise.all(['tokens', 'address'].map(encryptRecord));
  expect(await Promise.all(records.map(decryptRecord))).toEqual(['tokens', 'address']);
});
