/*
 * Turns events into the next schedule state without fetching anything itself: a wanted load is
 * only written into `request`, under a fresh id. Depending on the event, the window is opened anew
 * at the selected date, the days around that date are loaded again, or later days are appended,
 * and each of these ends in `ask`. An answer or failure counts only while its id is still that of
 * `request`, so a newer request supersedes the one before. Once an answer is merged, the selected
 * date is checked again, as it may have moved meanwhile.
 */
import { type DozaraDate, withAnsweredDays } from 'app/foundation/dates';
import { ScheduleModeType } from 'app/foundation/sharedTypes';
import type { ScheduleDateUpdateSource } from '../../state/context';
import { type ScheduleViewType, ScheduleViewTypes } from '../../state/scheduleViews';
import {
  type CurrentDateRanges,
  type DateRange,
  getInitialRangeValue,
  getNextDateRange,
  LIST_VIEW_WEEKS_TO_FETCH,
  RangeResetType,
} from './dateWindows';
import { isFresh, isMonthAheadWanted, turnToMonthAhead, withoutAhead } from './monthAhead';
import {
  addsLaterDays,
  daysOf,
  initialScheduleState,
  isLaterWanted,
  isLoadingLater,
  type ScheduleEvent,
  type ScheduleRequest,
  type ScheduleState,
  type ScheduleView,
  withoutEntry,
} from './scheduleState';

/** A schedule that comes back on screen: what it held still shows, also while it is loaded again. */
export function reopenSchedule(kept: ScheduleState = initialScheduleState): ScheduleState {
  if (!kept.view) return kept;
  // A cut-off load of the month ahead leaves nothing missing on screen, whereas a failure or
  // another pending request does. The request is dropped below, so the next `viewChanged` has only
  // `wasLeft` to tell it that something is still to be loaded.
  const isComplete = !kept.failure && (!kept.request || kept.ahead !== undefined);
  return {
    ...withoutAhead(kept),
    request: undefined,
    wasLeft: isComplete ? 'complete' : 'incomplete',
  };
}

export function scheduleReducer(state: ScheduleState, event: ScheduleEvent): ScheduleState {
  const { view, viewRange, request, failure } = state;
  if (event.type === 'viewChanged') return changeView(state, event);
  // `viewChanged` comes first because it is what sets both; the cases below can rely on them.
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
    case 'resumed':
      // The pending request already brings the shown days anew. One for later days would not, so
      // it doesn't count here.
      if (request && !isLoadingLater(state)) return state;
      return failure || isOld(state, view, event) ? catchUp(state, view, viewRange) : state;
    case 'endReached':
      if (view.viewType === ScheduleViewTypes.RealTime || isLoadingLater(state)) return state;
      if (!request) return loadLater(state, viewRange, viewRange.rangeEnd);
      // Where some of the days shown are still missing, they are what comes after the end that was reached.
      return daysOf(viewRange).every((day) => state.days.has(day))
        ? { ...state, laterWantedAfter: request.id }
        : state;
    case 'idle': {
      if (!isMonthAheadWanted(state)) return state;
      const range = rangeOf({ ...view, selectedDate: view.selectedDate.addMonths(1) });
      // `ahead` has to be set after `ask`, which clears it. `viewRange` stays as it is, so the
      // window shown doesn't move: with 15 March selected, the range around 15 April is loaded
      // unseen.
      return { ...ask(state, { range, replace: false }), ahead: { range } };
    }
    case 'answered': {
      if (request?.id !== event.requestId) return state;
      const next = followDate(takeAnswer(state, request, view, event), view, event.at);
      // The old state is asked, since `next` no longer has the answered request. If `followDate`
      // has just made a new one, `endReached` takes that into account.
      return isLaterWanted(state) ? scheduleReducer(next, { type: 'endReached' }) : next;
    }
    case 'failed':
      if (request?.id !== event.requestId) return state;
      // It's asked for again once somebody waits for it.
      if (state.ahead) return { ...state, request: undefined };
      // The whole request is kept so that `retried` can repeat it with the same range and
      // `replace`.
      return { ...state, request: undefined, failure: { error: event.error, request } };
  }
}

/** These are few, and others may just have taken one. The shifts of everybody are many megabytes. */
const CONTESTED = new Set<ScheduleViewType>([
  ScheduleViewTypes.CurrentUser,
  ScheduleViewTypes.SwapMarket,
]);

/** For whoever comes back, be it from another page or with the phone from their pocket. */
const isOld = (
  { answer }: ScheduleState,
  { viewType }: ScheduleView,
  { at, hasNews = false }: { at: DozaraDate; hasNews?: boolean },
) => hasNews || CONTESTED.has(viewType) || !isFresh(answer, at);

function changeView(
  state: ScheduleState,
  event: Extract<ScheduleEvent, { type: 'viewChanged' }>,
): ScheduleState {
  const { view, at: now } = event;
  const { view: before, wasLeft } = state;
  const isToAsk = wasLeft === 'incomplete' || isOld(state, view, event);
  if (before?.source !== view.source) {
    // Nothing held carries over to another source except the id count. If that began again, a late
    // answer for the old source could match a new request.
    return openWindow({ ...initialScheduleState, lastRequestId: state.lastRequestId }, view);
  }

  // A newly removed entry disappears at once, without waiting for an answer.
  const days =
    before.removedEntry === view.removedEntry
      ? state.days
      : withoutEntry(state.days, view.removedEntry);
  // Clearing `wasLeft` makes the return count once; later view changes are no longer treated as
  // coming back.
  const next = { ...state, view, days, wasLeft: undefined };
  if (before.scheduleMode !== view.scheduleMode) return openWindow(next, view);
  if (view.viewType === ScheduleViewTypes.RealTime) {
    return before.today === view.today && !(wasLeft && isToAsk) ? next : openWindow(next, view);
  }
  const isDateNew = before.selectedDate !== view.selectedDate;
  // The source belongs to a change of date, so it is withheld when something else in the view
  // changed.
  const followed = followDate(next, view, now, isDateNew ? view.dateUpdateSource : undefined);
  const isKept = wasLeft && !followed.request?.replace;
  // Starts from `next` and not `followed`, so later days that `followDate` may have asked for give
  // way to loading the surroundings again. A window it has replaced is being loaded anyway and is
  // left alone.
  return isKept && isToAsk && next.viewRange ? catchUp(next, view, next.viewRange) : followed;
}

/** Begins at the selected date. What is held stays on screen until the answer comes. */
function openWindow(state: ScheduleState, view: ScheduleView): ScheduleState {
  const range = rangeOf(view);
  // The window moves now and the days follow with the answer, so events in between are judged by
  // the new range.
  return ask({ ...withoutAhead(state), view, viewRange: range }, { range, replace: true });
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
  now: DozaraDate,
  source?: ScheduleDateUpdateSource,
): ScheduleState {
  const { viewRange, request, oldBefore } = state;
  if (!viewRange || view.viewType === ScheduleViewTypes.RealTime) return state;

  const { selectedDate, scheduleMode, viewType, weekDisplayType } = view;
  // Later days already on their way count as requested, otherwise each further change of date
  // would ask for them again.
  const requested = request && addsLaterDays(request, viewRange) ? request.range : viewRange;
  const current: CurrentDateRanges = {
    viewRange,
    fetchMetadata: { range: requested, scheduleMode, replace: false },
  };
  const date = selectedDate.startOf('day');
  const next = getNextDateRange(scheduleMode, date, current, viewType, weekDisplayType, source);
  // A replacement doesn't wait for a pending request but supersedes it.
  if (next?.fetchMetadata.replace) {
    const { range, replace } = next.fetchMetadata;
    return (
      turnToMonthAhead(state, range, now) ?? ask({ ...state, viewRange: range }, { range, replace })
    );
  }
  // Later days wait for those before them, so that the list never has a gap.
  if (request) return state;
  if (next) return loadLater(state, viewRange, date);
  // Days before `oldBefore` were skipped by the last `catchUp`, so they are loaded again once the
  // selected date gets there.
  return oldBefore && date.isBefore(oldBefore) ? catchUp(state, view, viewRange) : state;
}

/** Days that failed to be loaded again come first. */
function loadLater(state: ScheduleState, viewRange: DateRange, from: DozaraDate): ScheduleState {
  const failed = state.failure?.request;
  if (failed && !addsLaterDays(failed, viewRange)) {
    const next = ask(state, failed);
    // The id is the one `ask` has just given out, so the later days follow the answer to the
    // repeated request.
    return { ...next, laterWantedAfter: next.lastRequestId };
  }
  // The end counts from `from` but the start from the window's end, which leaves no gap after a
  // jump: with a window up to 31 May and 20 June selected, the days from 31 May on are included.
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
    return ask(withoutAhead(state), { range: viewRange, replace: true });
  }
  const date = view.selectedDate.startOf('day');
  const [weekBefore, weeksAfter] = [date.subWeeks(1), date.addWeeks(LIST_VIEW_WEEKS_TO_FETCH)];
  // In a window from 1 January with 10 March selected, loading starts on 3 March and the days
  // before it are marked old. With 5 January selected, the week before would reach into December,
  // so loading starts on 1 January and nothing is marked.
  const isFromStart = !weekBefore.isAfterDay(viewRange.rangeStart);
  const rangeStart = isFromStart ? viewRange.rangeStart : weekBefore;
  const rangeEnd = weeksAfter.isAfterDay(viewRange.rangeEnd) ? viewRange.rangeEnd : weeksAfter;
  // Days past the new end are dropped together with the window's end, so that scrolling on asks
  // for them again. The filter relies on day keys sorting as text in date order.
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

/**
 * Ids only grow, and a new request ends both a shown failure and a month ahead; callers that want
 * to keep `ahead` set it afterwards.
 */
function ask(state: ScheduleState, request: Omit<ScheduleRequest, 'id'>): ScheduleState {
  const id = state.lastRequestId + 1;
  return {
    ...state,
    request: { ...request, id },
    lastRequestId: id,
    failure: undefined,
    ahead: undefined,
  };
}

function takeAnswer(
  state: ScheduleState,
  { range, replace }: ScheduleRequest,
  view: ScheduleView,
  { schedule, at, askedAt }: Extract<ScheduleEvent, { type: 'answered' }>,
): ScheduleState {
  const { entriesByDay, problems, ...answer } = schedule;
  // Copies, because the previous state must not change. With `replace` both start empty.
  const held = new Map(replace ? undefined : state.days);
  const incompleteDays = new Set(replace ? undefined : state.incompleteDays);
  const damagedDays = new Set(problems.map(({ day }) => day));

  // For a real-time range starting on 10 May this is 9 May, which `daysOf(range)` doesn't cover
  // and which therefore has to be held and marked separately.
  const dayBefore = range.rangeStart.subDays(1).formatAsYearMonthDay();
  const nightShifts = entriesByDay.get(dayBefore);
  if (view.viewType === ScheduleViewTypes.RealTime) {
    if (nightShifts) held.set(dayBefore, nightShifts);
    if (damagedDays.has(dayBefore)) incompleteDays.add(dayBefore);
  }
  const asked = daysOf(range);
  // Answered days lose an earlier mark if they are now intact; days outside the range keep theirs.
  for (const day of asked) {
    // An entry without a day may belong to any.
    if (damagedDays.has(day) || damagedDays.has(undefined)) incompleteDays.add(day);
    else incompleteDays.delete(day);
  }

  const next = {
    ...state,
    request: undefined,
    oldBefore: replace ? undefined : state.oldBefore,
    days: withAnsweredDays(held, asked, entriesByDay),
    incompleteDays,
  };
  // The window and the answer for the days on screen stay untouched until the month ahead is
  // turned to.
  if (state.ahead) return { ...next, ahead: { range, answer: { ...answer, at, askedAt } } };

  // The start stays and the end can only move later: an answer up to 28 July extends a window
  // ending on 30 June, while one for days in the middle leaves it as it is.
  const { rangeStart, rangeEnd } = state.viewRange ?? range;
  // Later days make those before them no younger.
  const age = isLoadingLater(state) && state.answer ? state.answer : { at, askedAt };
  return {
    ...next,
    viewRange: {
      rangeStart,
      rangeEnd: range.rangeEnd.isAfter(rangeEnd) ? range.rangeEnd : rangeEnd,
    },
    answer: { ...answer, at: age.at, askedAt: age.askedAt },
  };
}
