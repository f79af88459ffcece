import type { Locator } from '@playwright/test';
import type { Service } from '../../../service/server.ts';
import type { App } from '../../support/app.ts';
import type { Change } from '../../support/changes.ts';
import { CLOCK_CHANGES } from '../../support/clockChanges.ts';
import { MESSAGE_CHANGES } from '../../support/messageChanges.ts';
import { REQUEST_CHANGES } from '../../support/requestChanges.ts';
import { SHIFT_CHANGES } from '../../support/shiftChanges.ts';

type Steer = Service['steer'];

/** What one of two does to a record. */
export interface Side extends Change {
  who: string;
  /** What would have them do it, once they look at their list anew. */
  invitation?: (app: App) => Locator;
  /** Whether they still could. */
  isOpen?: (records: ReturnType<Steer['records']>) => boolean;
  /** What the page itself says of a refusal, without a message. */
  toldThere?: string;
}

/** Two who act on the same record. */
export interface Duo {
  name: string;
  prepare?: (service: Steer) => void;
  sides: [Side, Side];
}

export const changeNamed = (name: string) =>
  [...CLOCK_CHANGES, ...SHIFT_CHANGES, ...REQUEST_CHANGES, ...MESSAGE_CHANGES].find(
    (one) => one.name === name,
  ) as Change;

export const isOf =
  (email: string) =>
  ({ staff }: { staff: { firstName: string } }) =>
    email.startsWith(`${staff.firstName.toLowerCase()}.`);
