import { onHubEvent } from 'app/foundation/hubEvents';
import { getLatestArrival } from './onlyOnce';

let latestNewsAt = 0;

/** Something has changed, whoever did it: what was asked for until now may not tell it yet. */
export function noteNews(): void {
  latestNewsAt = Date.now();
}

/**
 * Whether the answer to a question of that moment is from before the last change that this phone knows of. What is asked
 * in the same moment is asked because of it.
 */
export const mayLackNews = (askedAt: number) =>
  askedAt < latestNewsAt || askedAt < getLatestArrival();

// A notice tells what others have decided or planned. Whoever wasn't told of it learns from the badges that there is one.
onHubEvent('notificationCenterHub', 'NotificationCenterItemChanged', noteNews);
