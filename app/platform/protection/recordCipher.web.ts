// The key can be used by this page but never read out of it, not even by a script that got in.
const DATABASE = 'dozara';
const KEYS = 'keys';
const KEY_NAME = 'recordKey';
const NONCE_BYTES = 12;

let keptKey: Promise<CryptoKey> | undefined;

function loadKey(): Promise<CryptoKey> {
  keptKey ??= findOrCreateKey().catch((error) => {
    keptKey = undefined;
    throw error;
  });
  return keptKey;
}

async function findOrCreateKey(): Promise<CryptoKey> {
  const fresh = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ]);
  // Where nothing can be kept, the records last as long as the page.
  if (typeof indexedDB === 'undefined') return fresh;

  const opening = indexedDB.open(DATABASE);
  opening.onupgradeneeded = () => opening.result.createObjectStore(KEYS);
  const database = await resultOf(opening);
  // One transaction, so that two tabs which start together end with the same key.
  const keys = database.transaction(KEYS, 'readwrite').objectStore(KEYS);
  const stored: CryptoKey | undefined = await resultOf(keys.get(KEY_NAME));
  if (!stored) await resultOf(keys.put(fresh, KEY_NAME));
  database.close();
  return stored ?? fresh;
}

function resultOf<Result>(request: IDBRequest<Result>): Promise<Result> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}

export async function encryptRecord(text: string): Promise<string> {
  const nonce = crypto.getRandomValues(new Uint8Array(NONCE_BYTES));
  const sealed = await crypto.subtle.encrypt(
    { name: 'AES-GCM', iv: nonce },
    await loadKey(),
    new TextEncoder().encode(text),
  );
  return `${toBase64(nonce)}.${toBase64(new Uint8Array(sealed))}`;
}

export async function decryptRecord(record: string): Promise<string | null> {
  const key = await loadKey();
  try {
    const [nonce = '', sealed = ''] = record.split('.');
    const bytes = await crypto.subtle.decrypt(
      { name: 'AES-GCM', iv: fromBase64(nonce) },
      key,
      fromBase64(sealed),
    );
    return new TextDecoder().decode(bytes);
  } catch {
    return null;
  }
}

function toBase64(bytes: Uint8Array): string {
  return btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''));
}

function fromBase64(text: string): Uint8Array<ArrayBuffer> {
  return Uint8Array.from(atob(text), (character) => character.charCodeAt(0));
}
