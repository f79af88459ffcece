import { Mutex } from 'async-mutex';
import { AESEncryptionKey, AESSealedData, aesDecryptAsync, aesEncryptAsync } from 'expo-crypto';
import * as SecureStore from 'expo-secure-store';

// Only the key lives in the system's key store: iOS refuses values above about 2 KB there.
const KEY_NAME = 'dozara.recordKey';

type Key = Awaited<ReturnType<typeof AESEncryptionKey.generate>>;

let keptKey: Key | undefined;

async function readKey(): Promise<Key | undefined> {
  if (keptKey) return keptKey;
  const stored = await SecureStore.getItemAsync(KEY_NAME);
  keptKey = stored ? await AESEncryptionKey.import(stored, 'base64') : undefined;
  return keptKey;
}

async function createKey(): Promise<Key> {
  const key = await AESEncryptionKey.generate();
  await SecureStore.setItemAsync(KEY_NAME, await key.encoded('base64'), {
    // A notification can start the app while the phone is still locked.
    keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
  });
  keptKey = key;
  return key;
}

/** Two records written at once must not make a key each: only the later one would be kept. */
const choosingKey = new Mutex();

function readOrCreateKey(): Promise<Key> {
  return choosingKey.runExclusive(
    // A key that the system can no longer read, as after a restored backup, is given up here.
    async () => (await readKey().catch(() => undefined)) ?? createKey(),
  );
}

export async function encryptRecord(text: string): Promise<string> {
  const key = await readOrCreateKey();
  const sealed = await aesEncryptAsync(new TextEncoder().encode(text), key);
  return sealed.combined('base64') as Promise<string>;
}

/** Null for what this device can't read; fails only when the key store itself can't be reached. */
export async function decryptRecord(record: string): Promise<string | null> {
  const key = await readKey();
  if (!key) return null;
  try {
    const bytes = await aesDecryptAsync(AESSealedData.fromCombined(record), key);
    return new TextDecoder().decode(bytes);
  } catch {
    return null;
  }
}
