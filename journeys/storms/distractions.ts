import { keyOf } from '../../service/hospital/keys.ts';
import type { App } from '../support/app.ts';
import { type Change, NEXT_DAY } from '../support/changes.ts';
import { button, seen } from '../support/visible.ts';
import { pressAgain } from './finger.ts';

interface Distraction {
  /** Right after the press. */
  leave?: (app: App, change: Change) => Promise<void>;
  /** The call is with the service by then. */
  isLate?: true;
  /** Some seconds later. */
  comeBack?: (app: App) => Promise<void>;
  /** Before they're back. */
  minutesAway?: number;
  /** Where they are by then, if it isn't the page of the change. */
  place?: 'page before' | 'tab' | 'company' | 'next record';
}

const openAnotherTab = (app: App, { tab }: Change) =>
  seen(app, tab === 'Messages' ? 'Tab:Requests' : 'Tab:Messages').click();

/** By a link of a notice, say: from any page. */
async function openRiverside(app: App) {
  await app.openLink(`/UniversalLinks/Company/${keyOf('company', 2)}/Requests`);
  await app.text(/^No Requests Pending/).waitFor();
}

const MOST_PAGES = 4;

/** Back to where the first one was found, or past a page that waits for its answer, and on from there. */
async function openNextRecord(app: App, { open }: Change) {
  const back = button(app, /^(Back|Close)$/).first();
  for (let pages = 0; pages < MOST_PAGES && (await back.isVisible()); pages++) {
    await back.click();
    await app.letFingerRest();
  }
  if (await back.isVisible()) {
    await seen(app, 'Tab:Schedules').click();
    await app.text('My Schedule').first().click();
  }
  await open(app, NEXT_DAY);
}

const phoneAway = (minutesAway?: number): Distraction => ({
  leave: (app) => app.toBackground(),
  comeBack: (app) => app.toForeground(),
  minutesAway,
});

export const ANOTHER_CHANGE = 'they change something else';

export const NEXT_RECORD = 'they open another of its kind';

/** What people do once they have pressed. */
export const DISTRACTIONS: Record<string, Distraction> = {
  [ANOTHER_CHANGE]: { leave: openAnotherTab, place: 'tab' },
  'they wait': {},
  'they press twice': { leave: pressAgain },
  'they open another tab': { leave: openAnotherTab, place: 'tab' },
  'they go back': {
    async leave(app) {
      const back = seen(app, 'Navigation:Back');
      if (await back.isVisible()) await back.click();
    },
    place: 'page before',
  },
  [NEXT_RECORD]: { leave: openNextRecord, place: 'next record' },
  'they open another company': { leave: openRiverside, place: 'company' },
  'they lose the network': {
    leave: (app) => app.loseNetwork(),
    isLate: true,
    comeBack: (app) => app.findNetwork(),
  },
  'the phone is away for 5 seconds': phoneAway(),
  'the phone is away for 2 minutes': phoneAway(2),
  'the phone is away for an hour': phoneAway(60),
};
