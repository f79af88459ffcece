import { entrance } from './entrance.ts';
import { messages } from './messages.ts';
import { requests } from './requests.ts';
import { schedules } from './schedules.ts';
import { selfScheduling } from './selfScheduling.ts';
import { settings } from './settings.ts';
import type { Walk } from './support.ts';
import { swaps } from './swaps.ts';
import { time } from './time.ts';

export const WALKS: Record<string, Walk> = {
  ...{ ...entrance, ...schedules, ...requests, ...swaps, ...selfScheduling },
  ...{ ...time, ...messages, ...settings },
};
