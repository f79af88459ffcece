import { assignmentLeeways } from '../assignments/leeway.ts';
import { dailyLeeways } from '../daily/leeway.ts';
import { scheduleLeeways } from '../features/schedule/leeway.ts';
import { hospitalLeeways } from '../hospital/leeway.ts';
import { marketLeeways } from '../market/leeway.ts';
import { messageLeeways } from '../messages/leeway.ts';
import { noticeLeeways } from '../notices/leeway.ts';
import { requestLeeways } from '../requests/leeway.ts';
import { sentRequestLeeways } from '../requests/sentLeeway.ts';
import { selfSchedulingLeeways } from '../selfScheduling/leeway.ts';
import { swapLeeways } from '../swaps/leeway.ts';
import { timeClockLeeways } from '../timeClock/leeway.ts';
import type { Leeways } from './leeway.ts';
import { retell } from './retell.ts';

/** Sparsely: without all that needn't be sent, and otherwise wherever an answer may come otherwise. */
export type VoiceName = 'plainly' | 'sparsely';

export type Voice = { name: VoiceName; seed: number };

export const leeways: Leeways = {
  ...hospitalLeeways,
  ...scheduleLeeways,
  ...requestLeeways,
  ...sentRequestLeeways,
  ...swapLeeways,
  ...marketLeeways,
  ...timeClockLeeways,
  ...selfSchedulingLeeways,
  ...dailyLeeways,
  ...assignmentLeeways,
  ...noticeLeeways,
  ...messageLeeways,
};

/** What the service says to a call, such as "GET user/staff". */
export function tell({ name, seed }: Voice, call: string, answer: unknown): unknown {
  const leeway = leeways[call];
  return name === 'sparsely' && leeway ? retell(answer, leeway, seed) : answer;
}
