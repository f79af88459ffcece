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

/** For what each change of one's own has asked for again by itself: whether it may lack any other. */
export const mayLackNewsOfOthers = (askedAt: number) =>
  askedAt <= latestNewsAt || askedAt < getLatestArrival();

/** Whether the answer to a question of that moment is from before the last change that this phone knows of. */
export const mayLackNews = (askedAt: number) =>
  askedAt <= latestChangeAt || mayLackNewsOfOthers(askedAt);

// A notice tells what others have decided or planned.
onHubEvent('notificationCenterHub', 'NotificationCenterItemChanged', noteNews);
onHubEvent('realTimeHub', 'Connected', noteNews);
