import type { Change } from '../support/changes.ts';
import { CLOCK_CHANGES } from '../support/clockChanges.ts';
import { DECISION_CHANGES } from '../support/decisionChanges.ts';
import { MESSAGE_CHANGES } from '../support/messageChanges.ts';
import { REQUEST_CHANGES } from '../support/requestChanges.ts';
import { SHIFT_CHANGES } from '../support/shiftChanges.ts';

export const KINDS: Change[] = [
  ...CLOCK_CHANGES,
  ...SHIFT_CHANGES,
  ...REQUEST_CHANGES,
  ...DECISION_CHANGES,
  ...MESSAGE_CHANGES,
];
