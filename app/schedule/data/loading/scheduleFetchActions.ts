import { generateRequestId } from 'app/foundation/requestState';
import type { AppThunk } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { Api } from 'app/session/server';
import { ScheduleService } from '../../preferences/ScheduleService';
import type { QuickLinkTimeZone } from '../../state/appState';

// The calls that answer into the schedules slice, which keeps the outcome of the latest of each kind.

type Answer = Record<string, unknown>;

const server = <Value>(type: string, payload: Promise<Value>) => ({
  type,
  payload,
  meta: { requestId: generateRequestId() },
});

export function fetchScheduleList(): AppThunk<Promise<unknown>> {
  return async (dispatch, getState) => {
    const { CompanyKey } = getSelectedCompanyOrThrow(getState());
    const answer = Api._getJson<Answer>('schedule/list', { CompanyKey }, { expects: 'record' });
    return dispatch(server('FETCH_SCHEDULE_LIST', answer));
  };
}

export function fetchQuickLinkTimeZones(LinkKey: string): AppThunk<Promise<unknown>> {
  return async (dispatch, getState) => {
    getSelectedCompanyOrThrow(getState());
    const link = { LinkKey };
    const answer = Api._getJson<QuickLinkTimeZone[]>('schedule/link/timeZones', link, {
      expects: 'list',
      keepsGaps: false,
    });
    return dispatch(server('FETCH_QUICK_LINK_TIME_ZONES', answer));
  };
}

/** Kept on this device for the person signed in. */
export const fetchDefaultTimeZone = () => ({
  type: 'FETCH_DEFAULT_TIME_ZONE',
  payload: ScheduleService.getDefaultTimeZone(),
});

export const setDefaultTimeZone = (timeZone: QuickLinkTimeZone) => ({
  type: 'SET_DEFAULT_TIME_ZONE',
  payload: ScheduleService.storeDefaultTimeZone(timeZone).then(() => timeZone),
});
