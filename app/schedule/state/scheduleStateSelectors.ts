import { createSelector } from '@reduxjs/toolkit';
import { DozaraDate, getNow } from 'app/foundation/dates';
import { queryStatusToPromiseStateType } from 'app/foundation/requestState';
import { PromiseStateType } from 'app/foundation/sharedTypes';
import type { RootState } from 'app/foundation/state';
import { getNavItemsInfo } from 'app/session/navItems';
import { scheduleApi } from '../data/api';
import type { ScheduleViewsAnswer } from '../data/apiTypes';
import type { SelfSchedulingPeriod } from './appState';
import { ScheduleViewTypes } from './scheduleViews';

const getAppState = (state: RootState) => state.schedules.appState;

export const getScheduleList = (state: RootState) => getAppState(state).scheduleList;
export const getFetchScheduleListState = (state: RootState) =>
  getAppState(state).fetchScheduleListState;
export const getQuickLinkTimeZones = (state: RootState) => getAppState(state).quickLinkTimeZones;
export const getFetchQuickLinkTimeZonesState = (state: RootState) =>
  getAppState(state).fetchQuickLinkTimeZonesState;
export const getSelectedTimeZone = (state: RootState) => getAppState(state).selectedTimeZone;
export const getNewApiShowScheduleSearch = (state: RootState) =>
  getAppState(state).newApiShowScheduleSearch;
export const getScheduleEntryToRemove = (state: RootState) =>
  getAppState(state).scheduleEntryToRemove;

export const getSelfSchedulingPeriods = (state: RootState) =>
  getAppState(state).selfSchedulingPeriods;
export const getDismissedOpenSchedulingPeriodKeys = (state: RootState) =>
  getAppState(state).dismissedOpenSchedulingPeriodKeys;

export const getOpenSelfSchedulingPeriods = createSelector([getSelfSchedulingPeriods], (periods) =>
  periods.filter(({ isOpen }) => isOpen === true),
);

export const getUpcomingSelfSchedulingPeriods = createSelector(
  [getSelfSchedulingPeriods],
  (periods) => {
    const now = getNow();
    const isToCome = ({ releaseDateTime }: SelfSchedulingPeriod) =>
      new DozaraDate(releaseDateTime).isAfter(now);
    return periods.filter((one) => !one.isOpen && isToCome(one)).sort(compareByRelease);
  },
);

function compareByRelease(one: SelfSchedulingPeriod, other: SelfSchedulingPeriod): number {
  const released = (period: SelfSchedulingPeriod) =>
    new DozaraDate(period.releaseDateTime).toDate().getTime();
  const started = (period: SelfSchedulingPeriod) => new DozaraDate(period.startDate).wallTime;
  const name = (period: SelfSchedulingPeriod) => period.scheduleViewAbbreviation.toLowerCase();
  return (
    released(one) - released(other) ||
    Number(name(one) > name(other)) - Number(name(one) < name(other)) ||
    started(one) - started(other)
  );
}

export const getHasOpenUndismissedSchedulePeriod = createSelector(
  [getOpenSelfSchedulingPeriods, getDismissedOpenSchedulingPeriodKeys],
  (periods, dismissed) => periods.some(({ key }) => !dismissed.has(key)),
);

const getQuickLinkQuery = (state: RootState, companyKey: string) =>
  scheduleApi.endpoints.scheduleGetQuickLinkCollection.select({ companyKey })(state);

export const getScheduleLinksDataAndStatus = createSelector(
  [
    (state: RootState, companyKey: string) => getQuickLinkQuery(state, companyKey).data,
    (state: RootState, companyKey: string) => getQuickLinkQuery(state, companyKey).status,
  ],
  (answer, status) => ({
    data: answer?.Data ?? [],
    isExpandedMobileLinkCollectionNavigation: answer?.IsExpandedMobileLinkCollectionNavigation,
    status: queryStatusToPromiseStateType(status),
  }),
);

interface ScheduleViewsList {
  data?: ScheduleViewsAnswer;
  status: PromiseStateType;
}

const NO_SCHEDULE_VIEWS: ScheduleViewsList = {
  data: { scheduleViews: [], viewType: ScheduleViewTypes.ByStaff },
  status: PromiseStateType.Fulfilled,
};

const getScheduleViewsQuery = (state: RootState, companyKey: string) =>
  scheduleApi.endpoints.scheduleGetScheduleViews.select({ companyKey })(state);

export const getScheduleViewsList = createSelector(
  [
    (state: RootState) => getNavItemsInfo(state)?.IsScheduleViewsEnabled === true,
    (state: RootState, companyKey: string) => getScheduleViewsQuery(state, companyKey).data,
    (state: RootState, companyKey: string) => getScheduleViewsQuery(state, companyKey).status,
  ],
  (isEnabled, data, status): ScheduleViewsList =>
    isEnabled ? { data, status: queryStatusToPromiseStateType(status) } : NO_SCHEDULE_VIEWS,
);
