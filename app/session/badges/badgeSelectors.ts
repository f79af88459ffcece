import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from 'app/foundation/state';
import { getSelectedCompanyKey } from 'app/session/companies';

/** By the drawer route that shows the badge. */
export type NavigationBadges = Record<'Messaging' | 'NotificationCenter', { count: number }>;

const getBadgeCountsByCompany = (state: RootState) => state.badging.badgeCountsByCompany;

/** The same text for as long as nothing else is counted, however often that was asked. */
export const getCountsAsText = createSelector([getBadgeCountsByCompany], (counts) =>
  JSON.stringify(counts),
);

function getSelectedCompanyBadgeCounts(state: RootState) {
  const companyKey = getSelectedCompanyKey(state);
  return companyKey ? getBadgeCountsByCompany(state)[companyKey] : undefined;
}

export const getMessagingBadgeCount = (state: RootState) =>
  getSelectedCompanyBadgeCounts(state)?.unreadMessages ?? 0;

export const getNotificationsBadgeCount = (state: RootState) =>
  getSelectedCompanyBadgeCounts(state)?.unreadNotificationCenterItems ?? 0;

/** The notification center also holds the messages. */
export const getNavigationBadges = createSelector(
  [getMessagingBadgeCount, getNotificationsBadgeCount],
  (messages, notifications): NavigationBadges => ({
    Messaging: { count: messages },
    NotificationCenter: { count: notifications + messages },
  }),
);
