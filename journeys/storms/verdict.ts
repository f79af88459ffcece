import { NORTHFIELD } from '../support/names.ts';
import { DISTRACTIONS } from './distractions.ts';
import type { Gust } from './forecast.ts';

/** What became of a change. */
export interface End {
  gust: Gust;
  /** How often, by the service's own records. */
  made: number;
  madeElsewhere: boolean;
  /** Since the press, by messages and on the screen. */
  messages: string[];
  screens: string[];
  /** What comes after the change is in view. */
  hasClosed: boolean;
}

const UNKNOWN = /No answer came|may have/i;
const NOT_DONE =
  /\bnot\b|n't|error|unable|unavailable|try again|nothing was sent|no longer|submit it again|(somebody|someone) else/i;
/** What is told of a page that can't be loaded. */
const OFFLINE = /^(We can't reach Dozara|This page couldn't be loaded)/;

/** What people would complain about. */
export const findFaults = (ends: readonly End[]) =>
  ends.flatMap((end) => {
    const fault = findFault(end, ends.length === 1);
    const told = JSON.stringify(end.messages);
    return fault ? [`${end.gust.change.name}: ${fault}. Told: ${told}`] : [];
  });

/** Bad news of another change are told in the same words. */
function findFault(end: End, isAlone: boolean): string | undefined {
  const { gust, made, madeElsewhere, messages, screens, hasClosed } = end;
  const { done, refused, record = '', isQuiet } = gust.change;
  const { place, minutesAway } = DISTRACTIONS[gust.distraction] ?? {};
  const news = messages.filter((one) => place !== 'company' || one.includes(NORTHFIELD));
  const hears = (words: string | RegExp) => news.some((message) => message.match(words));

  const isElsewhere = place !== undefined && place !== 'page before';
  const isAboutIt = (one: string) => [done, refused, UNKNOWN].some((words) => one.match(words));
  const isNameless = messages.some((one) => isAboutIt(one) && !one.includes(record));
  if (isAlone && isNameless && isElsewhere) return 'told without its name';
  if (madeElsewhere) return 'made in another company';
  if (made > 1) return `made ${made} times`;
  if (hears(UNKNOWN)) return undefined;
  if (made === 0) {
    if (hears(NOT_DONE)) return undefined;
    return hears(done) ? 'told as done, but not made' : 'lost without a word';
  }
  if (hears(done)) return undefined;
  if (isAlone && hears(NOT_DONE) && !hears(OFFLINE)) return 'told as failed, but made';
  const sees = screens.some((one) => one.match(done)) || (hasClosed && !isElsewhere);
  // Good news that are so old are none.
  return sees || minutesAway || isQuiet ? undefined : 'made without a word';
}
