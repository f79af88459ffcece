import {
  DozaraDate,
  getLocalDateOnly,
  groupByDay,
  isDateText,
  type LoadedDays,
  listDays,
  withAnsweredDays,
} from 'app/foundation/dates';
import { countGaps } from 'app/foundation/records';
import { PromiseStateType, RequestAvailabilityTypes } from 'app/foundation/sharedTypes';
import type { RootState } from 'app/foundation/state';
import type { ScheduleListItem } from 'app/schedule/state';
import { partition } from 'es-toolkit/array';
import type { RequestAvailabilityItem } from './types';

/** Days that are asked for at once, such as those of a month's page. */
export interface RequestSchedulePage {
  requestId: number;
  /** For whom, which task and which hours: what is held for others is worth nothing. */
  source: string;
  /** "YYYY-MM-DD", both included. */
  startDate: string;
  endDate: string;
}

type AnsweredDay = Pick<RequestAvailabilityItem, 'Date'> & {
  [Field in 'AvailabilityType' | 'ConflictReasons']?: RequestAvailabilityItem[Field] | null;
};

/** As the service answers. */
export interface RequestScheduleAnswer {
  Schedule?: readonly (ScheduleListItem | null)[] | null;
  RequestAvailability?: readonly (AnsweredDay | null)[] | null;
}

export interface RequestSchedule {
  /** What the person has on it already. */
  days: LoadedDays<ScheduleListItem>;
  /** By "YYYY-MM-DD": whether the day can be had, and why not. */
  availability: ReadonlyMap<string, RequestAvailabilityItem>;
}

interface HeldDays extends RequestSchedule {
  /** By "YYYY-MM-DD": what the service told of them was damaged, so they may look free and not be. */
  unsureDays: ReadonlySet<string>;
}

interface RequestScheduleState extends HeldDays {
  status: PromiseStateType;
  /** Why the latest page isn't there, in words. */
  failure?: string;
  /** The latest. No other answer counts. */
  page?: RequestSchedulePage;
}

export type RequestScheduleAction =
  | { type: 'FETCH_REQUEST_SCHEDULE_PENDING'; meta: RequestSchedulePage }
  | {
      type: 'FETCH_REQUEST_SCHEDULE_FULFILLED';
      payload: RequestScheduleAnswer;
      meta: RequestSchedulePage;
    }
  | { type: 'FETCH_REQUEST_SCHEDULE_REJECTED'; payload: string; meta: RequestSchedulePage };

const NOTHING: HeldDays = { days: new Map(), availability: new Map(), unsureDays: new Set() };

const initialState: RequestScheduleState = { ...NOTHING, status: PromiseStateType.Inactive };

export function requestScheduleReducer(
  state: RequestScheduleState = initialState,
  action: RequestScheduleAction,
): RequestScheduleState {
  const isLatest = state.page?.requestId === action.meta?.requestId;
  switch (action.type) {
    case 'FETCH_REQUEST_SCHEDULE_PENDING': {
      const { meta: page } = action;
      const held = page.source === state.page?.source ? state : NOTHING;
      return { ...state, ...held, page, status: PromiseStateType.Pending, failure: undefined };
    }
    case 'FETCH_REQUEST_SCHEDULE_FULFILLED':
      return isLatest
        ? {
            ...state,
            ...withPage(state, action.meta, action.payload),
            status: PromiseStateType.Fulfilled,
          }
        : state;
    case 'FETCH_REQUEST_SCHEDULE_REJECTED':
      return isLatest
        ? { ...state, status: PromiseStateType.Rejected, failure: action.payload }
        : state;
    default:
      return state;
  }
}

/** The page takes the place of all that is held for its days. */
function withPage(
  held: HeldDays,
  { startDate, endDate }: RequestSchedulePage,
  { Schedule, RequestAvailability }: RequestScheduleAnswer,
): HeldDays {
  const availability = new Map(held.availability);
  const unsureDays = new Set(held.unsureDays);
  const [entries, damaged] = partition(Schedule ?? [], isReadable);
  const answers = countGaps(RequestAvailability, hasDay);
  const itemByDay = new Map(answers.items.map((item) => [dayOf(item), readAvailability(item)]));
  const damagedDays = damaged.map((entry) => (entry && hasDay(entry) ? dayOf(entry) : undefined));
  // Of what has no day, nobody knows to which it belongs.
  const isNoneSure = answers.missing > 0 || damagedDays.includes(undefined);

  const asked = listDays(new DozaraDate(startDate), new DozaraDate(endDate));
  for (const day of asked) {
    const item = itemByDay.get(day);
    if (item) availability.set(day, item);
    else availability.delete(day);
    if (isNoneSure || damagedDays.includes(day)) unsureDays.add(day);
    else unsureDays.delete(day);
  }
  const days = withAnsweredDays(held.days, asked, groupByDay(entries));
  return { days, availability, unsureDays };
}

const hasDay = ({ Date: date }: { Date?: string }) => isDateText(date);
const isReadable = (entry: ScheduleListItem | null): entry is ScheduleListItem =>
  Boolean(entry?.Task && hasDay(entry));

/** Nothing is said where nothing stands in the way. */
const readAvailability = ({ Date: date, AvailabilityType, ConflictReasons }: AnsweredDay) => ({
  Date: date,
  AvailabilityType: AvailabilityType ?? RequestAvailabilityTypes.Valid,
  ConflictReasons: ConflictReasons ?? [],
});

const dayOf = ({ Date: date }: { Date: string }) => getLocalDateOnly(date);

export const getRequestSchedule = (state: RootState): RequestSchedule => state.requests.schedule;
export const getUnsureRequestDays = (state: RootState) => state.requests.schedule.unsureDays;
export const getRequestScheduleFetchStatus = (state: RootState) => state.requests.schedule.status;
export const getRequestScheduleFailure = (state: RootState) => state.requests.schedule.failure;
