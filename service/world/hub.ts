import type { Account } from '../hospital/people.ts';

/** One phone that listens. */
export type Listener = {
  userKey: string;
  groups: Set<string>;
  /** Calls a method of the app. */
  send: (event: string, ...payload: unknown[]) => void;
  /** Cuts the connection as a lost network does. */
  drop: () => void;
  /** What the phone was last told of, by company key. */
  counts: Record<string, string>;
};

/** How the hub treats the phones: well, unless a test wants trouble. */
export const createHubManners = () => ({
  /** Whenever somebody asks for messages, every phone is told, whether or not anything was new. */
  isTalkative: false,
  /** Each connection made from now on is lost after so long. */
  losesAfterMs: undefined as number | undefined,
});

export type HubManners = ReturnType<typeof createHubManners>;

export type GroupName = { groupPrefix: string; companyKey: string };

export const groupId = ({ groupPrefix, companyKey }: GroupName) => `${groupPrefix} ${companyKey}`;

/** Everybody whose app is connected to the real-time hub. */
export function createHub() {
  const listeners = new Set<Listener>();
  return {
    listeners,
    tellPerson({ userKey }: Pick<Account, 'userKey'>, event: string, ...payload: unknown[]) {
      for (const one of listeners) if (one.userKey === userKey) one.send(event, ...payload);
    },
    tellAll(event: string, ...payload: unknown[]) {
      for (const one of listeners) one.send(event, ...payload);
    },
    tellGroup(group: GroupName, event: string, ...payload: unknown[]) {
      for (const one of listeners) if (one.groups.has(groupId(group))) one.send(event, ...payload);
    },
  };
}

export type Hub = ReturnType<typeof createHub>;
