import type { ManagedTimePunch } from '../managedPunches';

/** What stands together in the list of an assignment's punches. */
export interface PunchGroup {
  kind:
    | 'missing'
    | 'recorded'
    /** A recorded punch, then what was asked to have put right about it. */
    | 'beingEdited'
    /** Waits for approval, and belongs to no punch of the list. */
    | 'asked';
  punches: readonly ManagedTimePunch[];
}

export const isRequest = (punch: ManagedTimePunch) => punch.TimePunchEventRequestKey !== undefined;

/** Nothing that the service keeps is left out: whoever misses their request sends it again. */
export function groupPunches(punches: readonly ManagedTimePunch[]): PunchGroup[] {
  const byPunch = new Map<unknown, ManagedTimePunch[]>();
  for (const punch of punches) {
    const key = punch.TimePunchEventKey;
    byPunch.set(key, [...(byPunch.get(key) ?? []), punch]);
  }
  return [...byPunch.values()].flatMap((group): PunchGroup[] => {
    const requests = group.filter(isRequest).sort(byStart);
    const others = group.filter((punch) => !isRequest(punch)).sort(byStart);
    if (others[0]?.TimePunchEventKey !== undefined && requests.length > 0) {
      return [{ kind: 'beingEdited', punches: [...others, ...requests] }];
    }
    return [
      ...others.map((punch): PunchGroup => ({ kind: kindOf(punch), punches: [punch] })),
      ...(requests.length > 0 ? [{ kind: 'asked', punches: requests } as const] : []),
    ];
  });
}

const kindOf = (punch: ManagedTimePunch) =>
  punch.TimePunchEventKey === undefined ? 'missing' : 'recorded';

function byStart(one: ManagedTimePunch, other: ManagedTimePunch): number {
  const start = one.EffectiveStartDateTimeLocal ?? '';
  const otherStart = other.EffectiveStartDateTimeLocal ?? '';
  return Number(start > otherStart) - Number(start < otherStart);
}
