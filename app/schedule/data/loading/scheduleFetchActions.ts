import { generateRequestId } from 'app/foundation/requestState';
import type { AppThunk } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { Api } from 'app/session/server';
import { ScheduleService } from '../../preferences/ScheduleService';
import type { QuickLinkTimeZone } from '../../state/appState';

// The calls that answer into the schedules slice, which keeps the outcome of the latest of each kind.

type Answer = Record<string, unknown>;

interface ServerAction<Value> {
  type: string;
  payload: Promise<Value>;
  meta: { requestId: number; [more: string]: unknown };
}

const server = <Value>(type: string, payload: Promise<Value>, meta = {}): ServerAction<Value> => ({
  type,
  payload,
  meta: { ...meta, requestId: generateRequestId() },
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
    });
    return dispatch(server('FETCH_QUICK_LINK_TIME_ZONES', answer));
  };
}

interface PagerMessage {
  recipientStaffMemberKey: string;
  fromCompanyKey: string;
  fromName?: string;
  callbackNumber?: string;
  location?: string;
  message?: string;
  isPager?: boolean;
}

/** Fails also when the service answers that it could not page. */
export function submitSendPage(page: PagerMessage) {
  const body = {
    RecipientStaffMemberKey: page.recipientStaffMemberKey ?? '',
    FromCompanyKey: page.fromCompanyKey ?? '',
    FromName: page.fromName ?? '',
    CallbackNumber: page.callbackNumber ?? '',
    Location: page.location ?? '',
    Message: page.message ?? '',
    IsPager: page.isPager ?? true,
  };
  const answer = Api._postJson<{ IsValid?: boolean }>('sendPage/send', body, {
    expects: ['IsValid'],
  }).then((outcome) => {
    if (outcome?.IsValid !== true) throw outcome;
    return outcome;
  });
  return server('SUBMIT_SEND_PAGE', answer);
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
