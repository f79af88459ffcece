import { type DozaraDate, listDays, withAnsweredDays } from 'app/foundation/dates';
import { ScheduleModeType, type WeekDisplayType } from 'app/foundation/sharedTypes';
import type { ScheduleDateUpdateSource } from '../../state/context';
import { type ScheduleViewType, ScheduleViewTypes } from '../../state/scheduleViews';
import type { ScheduleListItem } from '../listItem';
import type { ScheduleDays } from '../scheduleData';
import {
  type CurrentDateRanges,
  type DateRange,
  getInitialRangeValue,
  getNextDateRange,
  LIST_VIEW_WEEKS_TO_FETCH,
  RangeResetType,
} from './dateWindows';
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
  /** Of an entry that was just taken off the schedule. */
  removedScheduleKey?: string;
}

interface ScheduleRequest {
  id: number;
  range: DateRange;
  /** The answer leaves nothing of what was held before; otherwise it adds later days. */
  replace: boolean;
}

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
  answer?: Omit<LoadedSchedule, 'entriesByDay' | 'problems'> & { at: DozaraDate };
  /** The screen was covered: what it holds may be old. */
  wasLeft?: boolean;
  /** The days before it may be old. They are loaded again once the person turns back to them. */
  oldBefore?: DozaraDate;
}

export type ScheduleEvent =
  | { type: 'viewChanged'; view: ScheduleView }
  | { type: 'refreshed' }
  /** The person changed it, and may be anywhere in it by now. */
  | { type: 'changed' }
  | { type: 'resumed'; at: DozaraDate }
  | { type: 'retried' }
  /** Of the list, by scrolling on a large screen or by a search. */
  | { type: 'endReached' }
  | { type: 'answered'; requestId: number; schedule: LoadedSchedule; at: DozaraDate }
  | { type: 'failed'; requestId: number; error: unknown };

/** Younger than this, a schedule isn't loaded again when the app comes back. */
const FRESH_MINUTES = 1;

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
  'removedScheduleKey',
];

/** A schedule that comes back on screen: what it held still shows, until it is loaded again. */
export function reopenSchedule(kept: ScheduleState = initialScheduleState): ScheduleState {
  return kept.view ? { ...kept, request: undefined, wasLeft: true } : kept;
}

/** Whether later days than those shown are on their way; any other request is for the days shown. */
export function isLoadingLater({ request, viewRange }: ScheduleState): boolean {
  return Boolean(request && viewRange && addsLaterDays(request, viewRange));
}

/** Whether later days will be asked for once the days shown are there. */
export function isLaterWanted({ request, laterWantedAfter }: ScheduleState): boolean {
  return request !== undefined && request.id === laterWantedAfter;
}

function addsLaterDays({ range }: Pick<ScheduleRequest, 'range'>, viewRange: DateRange): boolean {
  return range.rangeEnd.isAfterDay(viewRange.rangeEnd);
}

export function scheduleReducer(state: ScheduleState, event: ScheduleEvent): ScheduleState {
  const { view, viewRange, request, failure } = state;
  if (event.type === 'viewChanged') return changeView(state, event.view);
  if (!view || !viewRange) return state;

  switch (event.type) {
    case 'refreshed':
      return openWindow(state, view);
    case 'changed':
      // What is on its way may have been asked before.
      return request && !isLoadingLater(state)
        ? ask(state, request)
        : catchUp(state, view, viewRange);
    case 'retried':
      return failure ? ask(state, failure.request) : state;
    case 'resumed': {
      const isFresh = state.answer && event.at.minutesSince(state.answer.at) < FRESH_MINUTES;
      if (request || (isFresh && !failure)) return state;
      return catchUp(state, view, viewRange);
    }
    case 'endReached':
      if (view.viewType === ScheduleViewTypes.RealTime || isLoadingLater(state)) return state;
      if (!request) return loadLater(state, viewRange, viewRange.rangeEnd);
      // Where some of the days shown are still missing, they are what comes after the end that was reached.
      return daysOf(viewRange).every((day) => state.days.has(day))
        ? { ...state, laterWantedAfter: request.id }
        : state;
    case 'answered': {
      if (request?.id !== event.requestId) return state;
      const next = followDate(takeAnswer(state, request, view, event), view);
      return isLaterWanted(state) ? scheduleReducer(next, { type: 'endReached' }) : next;
    }
    case 'failed':
      return request?.id === event.requestId
        ? { ...state, request: undefined, failure: { error: event.error, request } }
        : state;
  }
}

function changeView(state: ScheduleState, view: ScheduleView): ScheduleState {
  const before = state.view;
  if (before?.source !== view.source) {
    return openWindow({ ...initialScheduleState, lastRequestId: state.lastRequestId }, view);
  }

  const days =
    before.removedScheduleKey === view.removedScheduleKey
      ? state.days
      : withoutEntry(state.days, view.removedScheduleKey);
  const next = { ...state, view, days, wasLeft: false };
  if (before.scheduleMode !== view.scheduleMode) return openWindow(next, view);
  if (view.viewType === ScheduleViewTypes.RealTime) {
    return before.today === view.today && !state.wasLeft ? next : openWindow(next, view);
  }
  const isDateNew = before.selectedDate !== view.selectedDate;
  const followed = followDate(next, view, isDateNew ? view.dateUpdateSource : undefined);
  const isKept = state.wasLeft && !followed.request?.replace;
  return isKept && next.viewRange ? catchUp(next, view, next.viewRange) : followed;
}

/** Begins at the selected date. What is held stays on screen until the answer comes. */
function openWindow(state: ScheduleState, view: ScheduleView): ScheduleState {
  const range = rangeOf(view);
  return ask({ ...state, view, viewRange: range }, { range, replace: true });
}

function rangeOf(view: ScheduleView): DateRange {
  if (view.viewType === ScheduleViewTypes.RealTime) {
    return { rangeStart: view.today, rangeEnd: view.today.endOf('day') };
  }
  const { selectedDate, scheduleMode, viewType, weekDisplayType } = view;
  return getInitialRangeValue(
    selectedDate.startOf('day'),
    scheduleMode,
    viewType,
    weekDisplayType,
    RangeResetType.ResetToSelectedDate,
  ).viewRange;
}

function followDate(
  state: ScheduleState,
  view: ScheduleView,
  source?: ScheduleDateUpdateSource,
): ScheduleState {
  const { viewRange, request, oldBefore } = state;
  if (!viewRange || view.viewType === ScheduleViewTypes.RealTime) return state;

  const { selectedDate, scheduleMode, viewType, weekDisplayType } = view;
  const requested = request && addsLaterDays(request, viewRange) ? request.range : viewRange;
  const current: CurrentDateRanges = {
    viewRange,
    fetchMetadata: { range: requested, scheduleMode, replace: false },
  };
  const date = selectedDate.startOf('day');
  const next = getNextDateRange(scheduleMode, date, current, viewType, weekDisplayType, source);
  if (next?.fetchMetadata.replace) {
    const { range, replace } = next.fetchMetadata;
    return ask({ ...state, viewRange: range }, { range, replace });
  }
  // Later days wait for those before them, so that the list never has a gap.
  if (request) return state;
  if (next) return loadLater(state, viewRange, date);
  return oldBefore && date.isBefore(oldBefore) ? catchUp(state, view, viewRange) : state;
}

/** Days that failed to be loaded again come first. */
function loadLater(state: ScheduleState, viewRange: DateRange, from: DozaraDate): ScheduleState {
  const failed = state.failure?.request;
  if (failed && !addsLaterDays(failed, viewRange)) {
    const next = ask(state, failed);
    return { ...next, laterWantedAfter: next.lastRequestId };
  }
  const rangeEnd = from.addWeeks(LIST_VIEW_WEEKS_TO_FETCH);
  return ask(state, { range: { rangeStart: viewRange.rangeEnd, rangeEnd }, replace: false });
}

/**
 * Loads the weeks around the selected date again, however far the person had scrolled: a large hospital's
 * months are many megabytes. Later days are loaded anew as one scrolls on.
 */
function catchUp(state: ScheduleState, view: ScheduleView, viewRange: DateRange): ScheduleState {
  if (
    view.scheduleMode === ScheduleModeType.Month ||
    view.viewType === ScheduleViewTypes.RealTime
  ) {
    return ask(state, { range: viewRange, replace: true });
  }
  const date = view.selectedDate.startOf('day');
  const [weekBefore, weeksAfter] = [date.subWeeks(1), date.addWeeks(LIST_VIEW_WEEKS_TO_FETCH)];
  const isFromStart = !weekBefore.isAfterDay(viewRange.rangeStart);
  const rangeStart = isFromStart ? viewRange.rangeStart : weekBefore;
  const rangeEnd = weeksAfter.isAfterDay(viewRange.rangeEnd) ? viewRange.rangeEnd : weeksAfter;
  const lastDay = rangeEnd.formatAsYearMonthDay();
  return ask(
    {
      ...state,
      days: new Map([...state.days].filter(([day]) => day <= lastDay)),
      viewRange: { rangeStart: viewRange.rangeStart, rangeEnd },
      oldBefore: isFromStart ? undefined : rangeStart,
    },
    { range: { rangeStart, rangeEnd }, replace: false },
  );
}

function ask(state: ScheduleState, request: Omit<ScheduleRequest, 'id'>): ScheduleState {
  const id = state.lastRequestId + 1;
  return { ...state, request: { ...request, id }, lastRequestId: id, failure: undefined };
}

function takeAnswer(
  state: ScheduleState,
  { range, replace }: ScheduleRequest,
  view: ScheduleView,
  { schedule, at }: { schedule: LoadedSchedule; at: DozaraDate },
): ScheduleState {
  const { entriesByDay, problems, ...answer } = schedule;
  const held = new Map(replace ? undefined : state.days);
  const incompleteDays = new Set(replace ? undefined : state.incompleteDays);
  const damagedDays = new Set(problems.map(({ day }) => day));

  const dayBefore = range.rangeStart.subDays(1).formatAsYearMonthDay();
  const nightShifts = entriesByDay.get(dayBefore);
  if (view.viewType === ScheduleViewTypes.RealTime) {
    if (nightShifts) held.set(dayBefore, nightShifts);
    if (damagedDays.has(dayBefore)) incompleteDays.add(dayBefore);
  }
  const asked = daysOf(range);
  for (const day of asked) {
    // An entry without a day may belong to any.
    if (damagedDays.has(day) || damagedDays.has(undefined)) incompleteDays.add(day);
    else incompleteDays.delete(day);
  }

  const { rangeStart, rangeEnd } = state.viewRange ?? range;
  return {
    ...state,
    request: undefined,
    oldBefore: replace ? undefined : state.oldBefore,
    days: withAnsweredDays(held, asked, entriesByDay),
    incompleteDays,
    viewRange: {
      rangeStart,
      rangeEnd: range.rangeEnd.isAfter(rangeEnd) ? range.rangeEnd : rangeEnd,
    },
    answer: { ...answer, at },
  };
}

export function daysOf({ rangeStart, rangeEnd }: DateRange): string[] {
  return listDays(rangeStart, rangeEnd);
}

/** The shift is gone, whatever an answer from before still says. */
export function withoutEntry(days: ScheduleDays, scheduleKey: string | undefined): ScheduleDays {
  if (!scheduleKey) return days;
  const isLeft = (entry: ScheduleListItem) => entry.ScheduleKey !== scheduleKey;
  return new Map(
    [...days].map(([day, entries]) => [
      day,
      entries.every(isLeft) ? entries : entries.filter(isLeft),
    ]),
  );
}
