import type { Change } from '../support/changes.ts';
import { ANOTHER_CHANGE, DISTRACTIONS, NEXT_RECORD } from './distractions.ts';
import { KINDS } from './kinds.ts';
import { SLOW_QUESTIONS, TREATMENTS } from './treatments.ts';

/** Somebody presses, and much goes wrong. */
export interface Gust {
  change: Change;
  treatment: string;
  distraction: string;
  /** Unless they have read or seen that it's done. */
  triesAgain: boolean;
}

/** The same seed brings the same storm. */
export function forecast(seed: number): Gust[] {
  const random = createRandom(seed);
  const pick = <T>(all: readonly T[]) => all[Math.floor(random() * all.length)] as T;
  function gust(kinds: readonly Change[]): Gust {
    const change = pick(kinds);
    const distractions = Object.keys(DISTRACTIONS).filter((one) => one !== NEXT_RECORD);
    const goesOn = change.hasOthers && random() < SHARE_THAT_GOES_ON;
    const treatment = pick(Object.keys(TREATMENTS));
    return {
      ...{ change, treatment },
      distraction: goesOn && treatment !== SLOW_QUESTIONS ? NEXT_RECORD : pick(distractions),
      triesAgain: random() < 0.5,
    };
  }
  const first = gust(KINDS);
  if (first.distraction !== ANOTHER_CHANGE) return [first];
  const { tab, path } = first.change;
  const others = KINDS.filter(
    (one) => TABS_TO_GO_ON.includes(one.tab) && one.tab !== tab && one.path !== path,
  );
  const second = gust(others);
  const isLast = second.distraction !== ANOTHER_CHANGE;
  return [first, isLast ? second : { ...second, distraction: 'they wait' }];
}

/** Whoever decides one thing mostly has the next one to decide. */
const SHARE_THAT_GOES_ON = 0.4;

/** Where nothing of another change can lie on top, or take away what this one needs. */
const TABS_TO_GO_ON = ['Requests', 'Swaps', 'Messages'];

export const describe = (gusts: readonly Gust[]) =>
  gusts
    .map(({ change, treatment, distraction, triesAgain }) => {
      const again = triesAgain && distraction !== ANOTHER_CHANGE && 'and they try again';
      return [`${change.name} ${treatment}`, distraction, again].filter(Boolean).join(', ');
    })
    .join(': ');

/** Numbers from 0 to 1 that look random. */
export function createRandom(seed: number) {
  let state = seed;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
}
