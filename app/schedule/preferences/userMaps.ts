import { encryptedStorage } from 'app/foundation/encryptedStorage';
import type { UserMap } from 'app/foundation/localStorage';
import { Mutex } from 'async-mutex';

export async function readUserEntry<Value>(map: UserMap, key: string): Promise<Value | undefined> {
  const entries = await readRecord<Value>(map);
  return Object.hasOwn(entries, key) ? entries[key] : undefined;
}

/** Writes replace the whole record, so two at once would lose one. They happen in the order of the calls. */
const writing = new Mutex();

export function updateUserEntry<Value>(
  map: UserMap,
  ownKey: string | Promise<string>,
  update: (entry: Value | undefined) => Value,
): Promise<Value> {
  return writing.runExclusive(async () => {
    const key = await ownKey;
    const entries = await readRecord<Value>(map);
    const entry = update(Object.hasOwn(entries, key) ? entries[key] : undefined);
    await encryptedStorage.setItem(map, JSON.stringify({ ...entries, [key]: entry }));
    return entry;
  });
}

async function readRecord<Value>(map: UserMap): Promise<Record<string, Value>> {
  return parseRecord(await encryptedStorage.getItem(map));
}

/** What can't be read counts as empty, and is replaced by the next choice. */
export function parseRecord<Value>(text: string | null): Record<string, Value> {
  try {
    const record = JSON.parse(text ?? '');
    return typeof record === 'object' && record && !Array.isArray(record) ? record : {};
  } catch {
    return {};
  }
}
