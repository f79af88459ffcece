import type { SelfSchedulingAssignmentActionType } from './types';

/** What the service said, or that nobody knows. */
export type ClaimEnd = 'granted' | 'refused' | 'lost';

/** The latest assignment that was claimed or given back. */
export interface Claim {
  id: number;
  action: SelfSchedulingAssignmentActionType;
  /** "YYYY-MM-DD" */
  date: string;
  at: 'asked' | ClaimEnd;
}

export type ClaimEvent =
  | { type: 'asked'; id: number; action: SelfSchedulingAssignmentActionType; date: string }
  | { type: 'ended'; id: number; end: ClaimEnd };

/** One at a time: whoever taps twice, or on two shifts, has asked for the first. */
export function reactToClaim(claim: Claim | undefined, event: ClaimEvent): Claim | undefined {
  const isRunning = claim?.at === 'asked';
  switch (event.type) {
    case 'asked':
      return isRunning
        ? claim
        : { id: event.id, action: event.action, date: event.date, at: 'asked' };
    case 'ended':
      // That of a company which was left may be answered late.
      return isRunning && claim.id === event.id ? { ...claim, at: event.end } : claim;
  }
}
