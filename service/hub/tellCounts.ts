import type { Account } from '../hospital/people.ts';
import { badgeCountsOf } from '../notices/badgeCounts.ts';
import type { World } from '../world/world.ts';

const SOON_MS = 50;

export const countsOf = (world: World, account: Account): Record<string, string> =>
  Object.fromEntries(
    Object.entries(badgeCountsOf(world, account)).map(([companyKey, counts]) => [
      companyKey,
      JSON.stringify(counts),
    ]),
  );

/** To be called after whatever may have changed what waits for people; costs nothing while nobody listens. */
export function createCountTeller(world: World) {
  let isDue = false;

  function tellCounts() {
    isDue = false;
    for (const listener of world.hub.listeners) {
      const { userKey, counts: told } = listener;
      const account = world.hospital.accounts.find((one) => one.userKey === userKey);
      if (!account) continue;
      listener.counts = countsOf(world, account);
      for (const [companyKey, counts] of Object.entries(listener.counts)) {
        if (counts !== told[companyKey]) listener.send('BadgeCountsChanged', companyKey, userKey);
      }
    }
  }

  return function tellCountsSoon() {
    if (isDue || world.hub.listeners.size === 0) return;
    isDue = true;
    setTimeout(tellCounts, SOON_MS).unref();
  };
}
