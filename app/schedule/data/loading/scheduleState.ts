import { type DozaraDate, getLocalDateOnly, listDays } from 'app/foundation/dates';
import type { ScheduleModeType, WeekDisplayType } from 'app/foundation/sharedTypes';
import type { RemovedEntry } from '../../state/appState';
import type { ScheduleDateUpdateSource } from '../../state/context';
import type { ScheduleViewType } from '../../state/scheduleViews';
import type { ScheduleListItem } from '../listItem';
import type { ScheduleDays } from '../scheduleData';
import type { DateRange } from './dateWindows';
import type { LoadedSchedule } from './readScheduleAnswer';

/** What the screen asks for. */
export interface ScheduleView {
  /** Tells apart what is loaded differently: the company, the view, its link. */
  source: string;
  viewType: ScheduleViewType;
  scheduleMode: ScheduleModeType;
  weekDisplayType: WeekDisplayType;
  selectedDate: DozaraDate;
  dateUpdateSource?: ScheduleDateUpdateSource;
  /** Always the same object on the same day. */
  today: DozaraDate;
  /** It was just taken off the schedule. */
  removedEntry?: RemovedEntry;
}

export interface ScheduleRequest {
  id: number;
  range: DateRange;
  /** The answer leaves nothing of what was held before; otherwise it adds later days. */
  replace: boolean;
}

/** What an answer says beside its days. */
export type AnswerFrame = Omit<LoadedSchedule, 'entriesByDay' | 'problems'> & {
  at: DozaraDate;
  askedAt: number;
};

export interface ScheduleState {
  view?: ScheduleView;
  /** The days that the screen covers, loaded or not. */
  viewRange?: DateRange;
  /** Never more than one: no answer can then be older than what is held. */
  request?: ScheduleRequest;
  lastRequestId: number;
  /** The request for the days shown that later days have to wait for. */
  laterWantedAfter?: number;
  failure?: { error: unknown; request: ScheduleRequest };
  days: ScheduleDays;
  /** Of some of their entries nothing is known. */
  incompleteDays: ReadonlySet<string>;
  answer?: AnswerFrame;
  /** The month after the one shown, once it was asked for before anybody waits for it. */
  ahead?: { range: DateRange; answer?: AnswerFrame };
  /** The screen was covered, maybe before it had all that it had asked for. */
  wasLeft?: 'complete' | 'incomplete';
  /** The days before it may be old. They are loaded again once the person turns back to them. */
  oldBefore?: DozaraDate;
}

export type ScheduleEvent =
  /** `hasNews`: what it holds may lack a change that was made since. */
  | { type: 'viewChanged'; view: ScheduleView; at: DozaraDate; hasNews?: boolean }
  | { type: 'refreshed' }
  /** The person changed it, and may be anywhere in it by now. */
  | { type: 'changed' }
  | { type: 'resumed'; at: DozaraDate; hasNews?: boolean }
  | { type: 'retried' }
  /** Of the list, by scrolling on a large screen or by a search. */
  | { type: 'endReached' }
  /** Nobody waits for anything, and the month stands still. */
  | { type: 'idle' }
  | {
      type: 'answered';
      requestId: number;
      schedule: LoadedSchedule;
      at: DozaraDate;
      askedAt: number;
    }
  | { type: 'failed'; requestId: number; error: unknown };

export const initialScheduleState: ScheduleState = {
  lastRequestId: 0,
  days: new Map(),
  incompleteDays: new Set(),
};

export function isSameView(one: ScheduleView | undefined, other: ScheduleView): boolean {
  return one !== undefined && VIEW_FIELDS.every((field) => one[field] === other[field]);
}

const VIEW_FIELDS: (keyof ScheduleView)[] = [
  'source',
  'scheduleMode',
  'weekDisplayType',
  'selectedDate',
  'dateUpdateSource',
  'today',
  'removedEntry',
];

/** Whether later days than those shown are on their way; any other request is for the days shown. */
export function isLoadingLater({ request, viewRange }: ScheduleState): boolean {
  return Boolean(request && viewRange && addsLaterDays(request, viewRange));
}

/** Whether later days will be asked for once the days shown are there. */
export function isLaterWanted({ request, laterWantedAfter }: ScheduleState): boolean {
  return request !== undefined && request.id === laterWantedAfter;
}

export function addsLaterDays(
  { range }: Pick<ScheduleRequest, 'range'>,
  viewRange: DateRange,
): boolean {
  return range.rangeEnd.isAfterDay(viewRange.rangeEnd);
}

export function daysOf({ rangeStart, rangeEnd }: DateRange): string[] {
  return listDays(rangeStart, rangeEnd);
}

/** The shift is gone, whatever an answer from before still says. */
export function withoutEntry(days: ScheduleDays, removed: RemovedEntry | undefined): ScheduleDays {
  if (!removed?.Date) return days;
  const dayOf = ({ OriginalDate, Date: date }: Pick<ScheduleListItem, 'OriginalDate' | 'Date'>) =>
    getLocalDateOnly(OriginalDate ?? date);
  const isLeft = (entry: ScheduleListItem) =>
    entry.ScheduleKey !== removed.ScheduleKey ||
    entry.StaffMember?.StaffMemberKey !== removed.StaffMember.StaffMemberKey ||
    dayOf(entry) !== dayOf(removed);
  return new Map(
    [...days].map(([day, entries]) => [
      day,
      entries.every(isLeft) ? entries : entries.filter(isLeft),
    ]),
  );
}
