import { goInItsCompany } from 'app/answers';
import { isDefined } from 'app/foundation/records';
import type { AppThunk, RootState } from 'app/foundation/state';
import { Toast } from 'app/kit';
import { getSelectedCompanyKey } from 'app/session/companies';
import { isPhiBlockedByAuth } from 'app/session/navItems';
import { getNavParameters, navigationSelectors } from 'app/session/place';
import { type Act, getNamesElsewhere, type Outcome } from 'app/session/server';
import { getCurrentUser } from 'app/session/users';
import {
  getMessageThreadTitle,
  getThreadList,
  readMessageThreadKey,
  type ThreadName,
} from '../state';
import { openMessageThread } from '../threads/openMessageThread';

/** Long enough to finish a sentence first. */
const TIME_TO_GO_MS = 15_000;

const WORDS = {
  refused: 'Your message has not been sent.',
  unknown: 'Your message may not have been sent.',
};

export type Failure = Exclude<Outcome, { end: 'done' }>;

/** A reply that stays behind says so itself, below its text. Whoever has left the conversation hears it here. */
export const tellUnlessInView =
  (thread: ThreadName, { end, reason }: Failure, act: Act): AppThunk =>
  (dispatch, getState) => {
    if (isInView(getState(), thread)) return;
    const { messageThreadKey } = thread;
    const show = () => dispatch(goInItsCompany(act, openMessageThread(messageThreadKey)));
    const names = [nameOfThread(getState(), thread), ...getNamesElsewhere(act)].filter(isDefined);
    Toast.present([WORDS[end], ...names, reason], {
      msToShow: TIME_TO_GO_MS,
      actionButtons: [{ text: 'Show', onPress: show }],
      // There, the reply tells it itself.
      isNeedless: () => isInView(getState(), thread),
    });
  };

/** Several may fail one after the other, and their messages lie over each other. */
export function nameOfThread(
  state: RootState,
  { companyKey, messageThreadKey }: ThreadName,
): string | undefined {
  const phiEnabled = !isPhiBlockedByAuth(state);
  const thread = getThreadList(state, { companyKey, phiEnabled })?.threads[messageThreadKey];
  if (!thread) return undefined;
  const letters = [...getMessageThreadTitle(thread, getCurrentUser(state)?.UserKey)];
  const name = letters.slice(0, LONGEST_NAME).join('');
  return `In “${name}${letters.length > LONGEST_NAME ? '…' : ''}”`;
}

/** In letters: enough to tell one conversation from another. */
const LONGEST_NAME = 25;

/** Also while only the lock is before it. */
export function isInView(state: RootState, { companyKey, messageThreadKey }: ThreadName): boolean {
  const route = navigationSelectors.getNavRouteBehindLock(state);
  const { messageThreadKey: shownKey } = getNavParameters<{ messageThreadKey: unknown }>(route);
  return (
    route?.name === 'NotificationCenterMessages' &&
    readMessageThreadKey(shownKey) === messageThreadKey &&
    getSelectedCompanyKey(state) === companyKey
  );
}
