import type { World } from '../world/world.ts';
import type { Finder } from './finder.ts';

/** The real-time connections of the phones. `answer`, `drop` and `silence` treat new ones, at "signalr-core". */
export const createHubSteering = ({ account, company }: Finder, { hub }: World) => ({
  sendHubEvent(email: string, event: string, ...payload: unknown[]) {
    hub.tellPerson(account(email), event, ...payload);
  },
  sendToHubGroup(groupPrefix: string, companyName: string, event: string, ...payload: unknown[]) {
    const { companyKey } = company(companyName);
    hub.tellGroup({ groupPrefix, companyKey }, event, ...payload);
  },
  dropHubConnections() {
    for (const listener of hub.listeners) listener.drop();
  },
  /** The groups of each phone that is connected. */
  hubConnections: (email: string) =>
    [...hub.listeners]
      .filter(({ userKey }) => userKey === account(email).userKey)
      .map(({ groups }) => [...groups]),
});
