import { onHubEvent } from 'app/foundation/hubEvents';
import { getLatestArrival } from './onlyOnce';

let latestNewsAt = 0;
let latestChangeAt = 0;

/** Others have changed something: what was asked for until now may not tell it yet. */
export function noteNews(): void {
  latestNewsAt = Date.now();
}

/** The same for what this phone has changed. */
export function noteOwnChange(): void {
  latestChangeAt = Date.now();
}

/**
 * For what each change of one's own has asked for again by itself: whether it may lack any other. What is asked in the same
 * moment is asked because of it.
 */
export const mayLackNewsOfOthers = (askedAt: number) =>
  askedAt < latestNewsAt || askedAt < getLatestArrival();

/** Whether the answer to a question of that moment is from before the last change that this phone knows of. */
export const mayLackNews = (askedAt: number) =>
  askedAt < latestChangeAt || mayLackNewsOfOthers(askedAt);

// A notice tells what others have decided or planned. Whoever wasn't told of it learns from the badges that there is one.
onHubEvent('notificationCenterHub', 'NotificationCenterItemChanged', noteNews);
