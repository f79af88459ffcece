import { assignmentLeeways } from '../assignments/leeway.ts';
import { dailyLeeways } from '../daily/leeway.ts';
import { hospitalLeeways } from '../hospital/leeway.ts';
import { marketLeeways } from '../market/leeway.ts';
import { messageLeeways } from '../messages/leeway.ts';
import { noticeLeeways } from '../notices/leeway.ts';
import { requestLeeways } from '../requests/leeway.ts';
import { sentRequestLeeways } from '../requests/sentLeeway.ts';
import { scheduleLeeways } from '../schedule/leeway.ts';
import { selfSchedulingLeeways } from '../selfScheduling/leeway.ts';
import { swapLeeways } from '../swaps/leeway.ts';
import { timeClockLeeways } from '../timeClock/leeway.ts';
import type { Leeways } from '../voice/leeway.ts';

/** How another service may answer, by its calls: a folder's `leeway.ts` says it of its own. */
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
