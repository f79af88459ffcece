import type { World } from '../world/world.ts';
import type { Finder } from './finder.ts';

/** The real-time connections of the phones. `answer`, `drop` and `silence` treat new ones, at "signalr-core". */
export const createHubSteering = ({ account, company }: Finder, world: World) => ({
  sendHubEvent(email: string, event: string, ...payload: unknown[]) {
    world.hub.tellPerson(account(email), event, ...payload);
  },
  sendToHubGroup(groupPrefix: string, companyName: string, event: string, ...payload: unknown[]) {
    const { companyKey } = company(companyName);
    world.hub.tellGroup({ groupPrefix, companyKey }, event, ...payload);
  },
  dropHubConnections() {
    for (const listener of world.hub.listeners) listener.drop();
  },
  /** Tells every phone of every reading, its own included: whoever asks because they were told is told again. */
  letHubTalk(isTalkative = true) {
    world.hubManners.isTalkative = isTalkative;
  },
  /** From now on it takes each phone, and soon loses it. */
  loseHubConnectionsAfter(milliseconds?: number) {
    world.hubManners.losesAfterMs = milliseconds;
  },
  /** The groups of each phone that is connected. */
  hubConnections: (email: string) =>
    [...world.hub.listeners]
      .filter(({ userKey }) => userKey === account(email).userKey)
      .map(({ groups }) => [...groups]),
});
