import type { UnknownAction } from '@reduxjs/toolkit';
import { Log } from 'app/foundation/log';
import { generateRequestId } from 'app/foundation/requestState';
import type { AppThunk } from 'app/foundation/state';
import { setIconBadge } from 'app/platform/push/iconBadge';
import { getSelectedCompanyKey } from 'app/session/companies';
import { Api, noteNews } from 'app/session/server';

declare module 'app/foundation/state' {
  interface RootState {
    badging: ReturnType<typeof badging>;
  }
}

interface CompanyBadgeCounts {
  unreadMessages: number;
  unreadNotificationCenterItems?: number;
}

type BadgeCountsByCompany = Record<string, CompanyBadgeCounts>;

interface BadgingState {
  badgeCountsByCompany: BadgeCountsByCompany;
  fetchBadgeCountsRequestId?: number;
}

export const fetchBadgeCounts = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { badgeCountsByCompany: before } = getState().badging;
  const { value: counts } = await dispatch({
    type: 'FETCH_BADGE_COUNTS',
    payload: loadBadgeCounts(),
    meta: { requestId: generateRequestId() },
  });
  // An answer that was overtaken, or comes after the sign-out, counts for the app icon neither.
  const isTaken = getState().badging.badgeCountsByCompany === counts;
  if (!isTaken) return;
  setIconBadge(getTotalBadgeCounts(counts));
  // A notice tells what others have decided or planned, also whoever allows no notifications.
  if (before !== initialState.badgeCountsByCompany && countNotices(counts) > countNotices(before)) {
    noteNews();
  }
};

const countNotices = (counts: BadgeCountsByCompany) =>
  Object.values(counts).reduce(
    (total, { unreadNotificationCenterItems = 0 }) => total + unreadNotificationCenterItems,
    0,
  );

let isAboutToAsk = false;

/** For all who hear that something is new, or read by now. Those who hear it at once ask once. */
export const refreshBadgeCounts = (): AppThunk => (dispatch) => {
  if (isAboutToAsk) return;
  isAboutToAsk = true;
  queueMicrotask(() => {
    isAboutToAsk = false;
    dispatch(fetchBadgeCounts()).catch((error) => Log.warn(error, { logTag: 'Badges' }));
  });
};

export const updateBadgeCounts = (counts: BadgeCountsByCompany) => ({
  type: 'FETCH_BADGE_COUNTS',
  payload: Promise.resolve(counts),
  meta: { requestId: generateRequestId() },
});

/** In the selected company, until the next answer: to see what the badges make of it. */
export const updateMessagingBadge =
  ({ count }: { count: number }): AppThunk<Promise<unknown> | undefined> =>
  (dispatch, getState) => {
    const companyKey = getSelectedCompanyKey(getState());
    if (!companyKey) return undefined;
    const { badgeCountsByCompany: counts } = getState().badging;
    const changed = { ...counts[companyKey], unreadMessages: count };
    return dispatch(updateBadgeCounts({ ...counts, [companyKey]: changed }));
  };

async function loadBadgeCounts(): Promise<BadgeCountsByCompany> {
  const answer = await Api._getJson<{ badgeCounts?: BadgeCountsByCompany }>('badgeCounts');
  if (!answer?.badgeCounts) throw new Error('The service sent no badge counts');
  return answer.badgeCounts;
}

/** Over all companies: the app icon tells of every message that waits, wherever it was sent. */
function getTotalBadgeCounts(counts: BadgeCountsByCompany): number {
  return Object.values(counts)
    .flatMap<number>(Object.values)
    .reduce((total, count) => total + count, 0);
}

const initialState: BadgingState = { badgeCountsByCompany: {} };

type BadgingAction = UnknownAction & {
  payload?: BadgeCountsByCompany;
  meta?: { requestId?: number };
};

export function badging(
  state: BadgingState = initialState,
  { type, payload, meta }: BadgingAction,
): BadgingState {
  switch (type) {
    case 'FETCH_BADGE_COUNTS_PENDING':
      return { ...state, fetchBadgeCountsRequestId: meta?.requestId };
    case 'FETCH_BADGE_COUNTS_FULFILLED':
      if (!payload || meta?.requestId !== state.fetchBadgeCountsRequestId) return state;
      return { ...state, badgeCountsByCompany: payload };
    default:
      return state;
  }
}
