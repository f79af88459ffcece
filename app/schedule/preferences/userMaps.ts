import { retrieveDataInLocalStorage, storeDataInLocalStorage } from 'app/foundation/localStorage';
import { Mutex } from 'async-mutex';

/** Each holds one record whose entries belong to the people who use this device. */
export enum UserMap {
  DefaultScheduleMode = '@Dozara:DefaultScheduleMode',
  DefaultHomeScheduleMode = '@Dozara:DefaultHomeScheduleMode',
  DefaultTimeZone = '@Dozara:DefaultTimeZone',
  ScheduleViewByPreference = '@Dozara:ScheduleViewByPreference',
  Schedules = '@Dozara:Schedules',
}

export async function readUserEntry<Value>(map: UserMap, key: string): Promise<Value | undefined> {
  const entries = await readRecord<Value>(map);
  return Object.hasOwn(entries, key) ? entries[key] : undefined;
}

/** Writes replace the whole record, so two at once would lose one. */
const writing = new Mutex();

export function updateUserEntry<Value>(
  map: UserMap,
  key: string,
  update: (entry: Value | undefined) => Value,
): Promise<Value> {
  return writing.runExclusive(async () => {
    const entries = await readRecord<Value>(map);
    const entry = update(Object.hasOwn(entries, key) ? entries[key] : undefined);
    await storeDataInLocalStorage(map, JSON.stringify({ ...entries, [key]: entry }));
    return entry;
  });
}

/** What can't be read counts as empty, and is replaced by the next choice. */
export async function readRecord<Value>(storageKey: string): Promise<Record<string, Value>> {
  const text = await retrieveDataInLocalStorage(storageKey);
  try {
    const record = JSON.parse(text ?? '');
    return typeof record === 'object' && record && !Array.isArray(record) ? record : {};
  } catch {
    return {};
  }
}
