import type { UnknownAction } from '@reduxjs/toolkit';
import { generateRequestId } from 'app/foundation/requestState';
import { setIconBadge } from 'app/platform/iconBadge';
import { Api } from 'app/session/server';

export interface CompanyBadgeCounts {
  unreadMessages: number;
  unreadNotificationCenterItems?: number;
}

export type BadgeCountsByCompany = Record<string, CompanyBadgeCounts>;

export interface BadgingState {
  badgeCountsByCompany: BadgeCountsByCompany;
  fetchBadgeCountsRequestId?: number;
}

export const fetchBadgeCounts = () => ({
  type: 'FETCH_BADGE_COUNTS',
  payload: loadBadgeCounts(),
  meta: { requestId: generateRequestId() },
});

export const updateBadgeCounts = (counts: BadgeCountsByCompany) => ({
  type: 'FETCH_BADGE_COUNTS',
  payload: Promise.resolve(counts),
  meta: { requestId: generateRequestId() },
});

async function loadBadgeCounts(): Promise<BadgeCountsByCompany> {
  const answer = await Api._getJson<{ badgeCounts?: BadgeCountsByCompany }>('badgeCounts');
  if (!answer?.badgeCounts) throw new Error('The service sent no badge counts');
  setIconBadge(getTotalBadgeCounts(answer.badgeCounts));
  return answer.badgeCounts;
}

/** Over all companies: the app icon tells of every message that waits, wherever it was sent. */
export function getTotalBadgeCounts(counts: BadgeCountsByCompany): number {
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
