import type { UnknownAction } from '@reduxjs/toolkit';
import { PromiseStateType } from 'app/foundation/sharedTypes';
import type { ScheduleAppState } from './appState';

type FieldsOfType<Type> = {
  [Field in keyof ScheduleAppState]-?: ScheduleAppState[Field] extends Type ? Field : never;
}[keyof ScheduleAppState];

interface Load {
  status: FieldsOfType<PromiseStateType>;
  requestId: FieldsOfType<number>;
  whilePending?: Partial<ScheduleAppState>;
  // biome-ignore lint/suspicious/noExplicitAny: the answer of the service
  fromAnswer?: (answer: any) => Partial<ScheduleAppState>;
}

/** Of each of these only the latest request counts. */
const loads = new Map<string, Load>([
  [
    'FETCH_SCHEDULE_LIST',
    {
      status: 'fetchScheduleListState',
      requestId: 'fetchScheduleListRequestId',
      fromAnswer: (scheduleList) => ({ scheduleList }),
    },
  ],
  [
    'FETCH_QUICK_LINK_TIME_ZONES',
    {
      status: 'fetchQuickLinkTimeZonesState',
      requestId: 'fetchQuickLinkTimeZonesRequestId',
      whilePending: { quickLinkTimeZones: [] },
      fromAnswer: (answer) => ({ quickLinkTimeZones: answer ?? [] }),
    },
  ],
]);

// biome-ignore lint/suspicious/noExplicitAny: the answer of the service
type LoadAction = UnknownAction & { payload?: any; meta?: { requestId?: number } };

export function reduceLoad(state: ScheduleAppState, action: LoadAction): ScheduleAppState {
  const { type, payload, meta } = action;
  const end = type.lastIndexOf('_');
  const load = loads.get(type.slice(0, end));
  if (!load) return state;

  const { status, requestId, whilePending, fromAnswer } = load;
  const outcome = type.slice(end + 1);
  if (outcome === 'PENDING') {
    return {
      ...state,
      ...whilePending,
      [status]: PromiseStateType.Pending,
      [requestId]: meta?.requestId,
    };
  }
  if (meta?.requestId !== state[requestId]) return state;
  return outcome === 'FULFILLED'
    ? { ...state, ...fromAnswer?.(payload), [status]: PromiseStateType.Fulfilled }
    : { ...state, [status]: PromiseStateType.Rejected };
}
