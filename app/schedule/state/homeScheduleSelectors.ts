import { createSelector } from '@reduxjs/toolkit';
import { keepWhileEqual, type RootState } from 'app/foundation/state';
import { getSelectedCompanyKey } from 'app/session/companies';
import { getCurrentUser } from 'app/session/users';
import { scheduleApi } from '../data/api';
import { buildScheduleViewSections } from '../data/scheduleViewSections';
import { getHomeChoices } from './contextSelectors';
import { chooseHomeSchedule } from './homeSchedule';

/** Whose schedules a person may have on Home: they differ from company to company. */
export const getScheduleViewsQuery = createSelector(
  [getSelectedCompanyKey, (state: RootState) => getCurrentUser(state)?.UserKey],
  (companyKey, userKey) => (companyKey && userKey ? { companyKey, userKey } : undefined),
);

const getScheduleViewsSelector = createSelector(
  [getScheduleViewsQuery],
  (query) => query && scheduleApi.endpoints.scheduleGetScheduleViewsByUser.select(query),
);

const getScheduleViewsAnswer = (state: RootState) => getScheduleViewsSelector(state)?.(state).data;

/** Empty until the service has answered. */
export const getAllScheduleViews = createSelector([getScheduleViewsAnswer], (answer) =>
  buildScheduleViewSections(answer ?? undefined),
);

/** Missing until the phone's storage has answered. */
export const getHomeSchedule = keepWhileEqual(
  createSelector(
    [getHomeChoices, getSelectedCompanyKey, getAllScheduleViews],
    (choices, companyKey, sections) =>
      choices && companyKey ? chooseHomeSchedule(choices, companyKey, sections) : undefined,
  ),
);
