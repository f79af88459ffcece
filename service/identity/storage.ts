import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import type { Adapter, AdapterFactory, AdapterPayload } from 'oidc-provider';

type Entry = { payload: AdapterPayload; expires?: number };

/** What somebody needs to stay signed in. */
const KINDS_TO_SAVE = ['RefreshToken', 'Grant'];

/** Keeps sign-ins in memory and, where a file is named, over a restart of the service. */
export function createStorage(file?: string): AdapterFactory {
  const entries = new Map<string, Entry>(file ? readEntries(file) : []);

  function save(kind: string) {
    if (!file || !KINDS_TO_SAVE.includes(kind)) return;
    const saved = [...entries].filter(
      ([key, entry]) => KINDS_TO_SAVE.includes(key.split(':')[0] ?? '') && isAlive(entry),
    );
    mkdirSync(dirname(file), { recursive: true });
    writeFileSync(file, JSON.stringify(saved));
  }

  return (kind): Adapter => {
    const keyOf = (id: string) => `${kind}:${id}`;
    const find = async (id: string) => {
      const entry = entries.get(keyOf(id));
      return entry && isAlive(entry) ? entry.payload : undefined;
    };
    const findBy = async (isWanted: (payload: AdapterPayload) => boolean) => {
      const ofKind = [...entries].filter(([key]) => key.startsWith(keyOf('')));
      return ofKind.find(([, entry]) => isAlive(entry) && isWanted(entry.payload))?.[1].payload;
    };
    return {
      find,
      findByUid: (uid) => findBy((payload) => payload.uid === uid),
      findByUserCode: (code) => findBy((payload) => payload.userCode === code),
      async upsert(id, payload, lifetime) {
        entries.set(keyOf(id), { payload, expires: lifetime && Date.now() + lifetime * 1000 });
        save(kind);
      },
      async consume(id) {
        const payload = await find(id);
        if (payload) payload.consumed = Math.floor(Date.now() / 1000);
        save(kind);
      },
      async destroy(id) {
        entries.delete(keyOf(id));
        save(kind);
      },
      async revokeByGrantId(grantId) {
        for (const [key, { payload }] of entries) {
          if (payload.grantId === grantId) entries.delete(key);
        }
        save(kind);
      },
    };
  };
}

const isAlive = ({ expires }: Entry) => expires === undefined || expires > Date.now();

function readEntries(file: string): [string, Entry][] {
  try {
    return JSON.parse(readFileSync(file, 'utf8'));
  } catch {
    return [];
  }
}
