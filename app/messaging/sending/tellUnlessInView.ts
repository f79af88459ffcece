import { goInItsCompany } from 'app/answers';
import type { AppThunk, RootState } from 'app/foundation/state';
import { Toast, type ToastHandle } from 'app/kit';
import { getSelectedCompanyKey } from 'app/session/companies';
import { useNavEvents } from 'app/session/navigation';
import { getNavParameters, navigationSelectors } from 'app/session/place';
import type { Act, Outcome } from 'app/session/server';
import { useCallback, useEffect } from 'react';
import { readMessageThreadKey, type ThreadName } from '../state';
import { openMessageThread } from '../threads/openMessageThread';

/** Long enough to finish a sentence first. */
const TIME_TO_GO_MS = 15_000;

const WORDS = {
  refused: 'Your message has not been sent.',
  unknown: 'Your message may not have been sent.',
};

export type Failure = Exclude<Outcome, { end: 'done' }>;

/** By the key of the conversation. */
const told = new Map<number, ToastHandle>();

/** A reply that stays behind says so itself, below its text. Whoever has left the conversation hears it here. */
export const tellUnlessInView =
  (thread: ThreadName, { end, reason }: Failure, act: Act): AppThunk =>
  (dispatch, getState) => {
    if (isInView(getState(), thread)) return;
    const { messageThreadKey } = thread;
    const show = () => dispatch(goInItsCompany(act, openMessageThread(messageThreadKey)));
    const toast = Toast.present([WORDS[end], reason], {
      msToShow: TIME_TO_GO_MS,
      actionButtons: [{ text: 'Show', onPress: show }],
    });
    told.set(messageThreadKey, toast);
  };

/** For the conversation: once it's in view, it tells that itself. */
export function useToldHere(messageThreadKey: number): void {
  const hide = useCallback(() => told.get(messageThreadKey)?.dismiss(), [messageThreadKey]);
  useEffect(hide, [hide]);
  useNavEvents({ onNavigationDidFocus: hide });
}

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
