import type { SelfSchedulingAssignmentActionType } from './types';

/** What the service said, or that nobody knows. */
export type ClaimEnd = 'granted' | 'refused' | 'lost';

/** The latest assignment that was claimed or given back. */
export interface Claim {
  id: number;
  action: SelfSchedulingAssignmentActionType;
  at: 'asked' | ClaimEnd;
  /** What was answered to questions from before this moment is out of date. */
  endedAt?: number;
}

export type ClaimEvent =
  | { type: 'asked'; id: number; action: SelfSchedulingAssignmentActionType }
  | { type: 'ended'; id: number; end: ClaimEnd; endedAt: number };

/** One at a time: whoever taps twice, or on two shifts, has asked for the first. */
export function reactToClaim(claim: Claim | undefined, event: ClaimEvent): Claim | undefined {
  const isRunning = claim?.at === 'asked';
  switch (event.type) {
    case 'asked':
      return isRunning ? claim : { id: event.id, action: event.action, at: 'asked' };
    case 'ended':
      // That of a company which was left may be answered late.
      return isRunning && claim.id === event.id
        ? { ...claim, at: event.end, endedAt: event.endedAt }
        : claim;
  }
}
