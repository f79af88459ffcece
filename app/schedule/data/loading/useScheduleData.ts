/*
 * Turns the chosen view and the selected date into loaded entries and into what a screen needs to
 * show them. A reducer holds all loading state: a changed view, app events and the screen's own
 * callbacks send it events, it sets a request, and one effect carries that out and sends back the
 * answer or failure. The search and the description of the days are then derived from the state
 * without changing it. Nothing is requested until the shared date and search belong to this
 * schedule.
 */
import {
  REFRESH_SCHEDULE_EVENT,
  RESUME_COMPLETE_EVENT,
  SCHEDULE_CHANGED_EVENT,
  useEventListener,
} from 'app/foundation/appEvents';
import { type DozaraDate, getNow } from 'app/foundation/dates';
import { mayGiveUp } from 'app/foundation/patience';
import { ScheduleModeType } from 'app/foundation/sharedTypes';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { mayLackNews } from 'app/session/server';
import {
  useCallback,
  useContext,
  useEffect,
  useLayoutEffect,
  useMemo,
  useReducer,
  useRef,
  useState,
} from 'react';
import { ScheduleDateUpdateSource, setSelectedScheduleDate } from '../../state/context';
import { getScheduleContextDate } from '../../state/contextSelectors';
import { followToday } from '../../state/followToday';
import { type ScheduleViewType, ScheduleViewTypes } from '../../state/scheduleViews';
import { getScheduleSearchText } from '../../state/search';
import type { ScheduleData, ScheduleDataOptions } from '../scheduleData';
import { searchEntries } from '../scheduleSearchMatchers';
import { SchedulePageContext } from './keptSchedule';
import { alertOfUnreadableFailure, loadSchedule } from './loadSchedule';
import { describeDays } from './scheduleContent';
import { reopenSchedule, scheduleReducer } from './scheduleReducer';
import { isLoadingLater, isSameView } from './scheduleState';
import { useSearchOnceLoaded } from './searchOnceLoaded';
import { useMonthAhead } from './useMonthAhead';
import { useScheduleContext } from './useScheduleContext';
import { useScheduleView } from './useScheduleView';

/** The schedule that a screen shows, loaded as the selected date moves. */
export function useScheduleData(options: ScheduleDataOptions): ScheduleData {
  const dispatch = useThunkDispatch();
  const kept = useContext(SchedulePageContext)?.kept;
  // The kept state is read on the first render only; later changes to the ref don't reach the
  // reducer.
  const [state, send] = useReducer(scheduleReducer, kept?.current, reopenSchedule);
  const view = useScheduleView(options);
  const isReady = useScheduleContext(options);

  const timeZone = options.quickLinkParams?.timeZoneId;
  // Counts as asked at 0 while there is no answer. The time is taken in the link's zone, as the
  // day there can differ from the device's.
  const comeBack = () => ({
    at: getNow(timeZone),
    hasNews: mayLackNews(state.answer?.askedAt ?? 0),
  });
  // While drawing, so that one schedule never shows for a moment in the place of another.
  if (isReady && view && (state.wasLeft || !isSameView(state.view, view))) {
    // React renders again at once after an update sent while rendering. The reducer must store
    // this view and clear `wasLeft`, or the condition would stay true and the renders never end.
    send({ type: 'viewChanged', view, ...comeBack() });
  }

  useEffect(
    function keepForReturn() {
      // The ref belongs to the page's context, so the last state outlives this hook when it
      // unmounts.
      if (kept) kept.current = state;
    },
    [kept, state],
  );

  const { request } = state;
  const latestAskedAt = useRef(0);
  const source = state.view?.source;
  // Before anything is shown: what was asked for ahead may be there already.
  useLayoutEffect(
    function loadRequestedDays() {
      // Runs once per request object. When the request is replaced or dropped, or the screen
      // unmounts, the cleanup aborts the call.
      if (!request || !source) return;
      const waiting = new AbortController();
      const { id: requestId, range } = request;
      const askedAt = Date.now();
      latestAskedAt.current = askedAt;
      // The source is kept as a JSON string, which compares by value, so an equal source in a new
      // view doesn't start the call again.
      dispatch(loadSchedule(JSON.parse(source), range, waiting.signal)).then(
        (schedule) =>
          send({ type: 'answered', requestId, schedule, at: getNow(timeZone), askedAt }),
        (error) => {
          // An aborted call was given up here, so its rejection is not a failure to show.
          if (waiting.signal.aborted) return;
          send({ type: 'failed', requestId, error });
        },
      );
      return () => waiting.abort();
    },
    [request, source, timeZone, dispatch],
  );

  const { failure } = state;
  useEffect(
    function tellOfFailure() {
      if (failure) dispatch(alertOfUnreadableFailure(failure.error));
    },
    [failure, dispatch],
  );

  useEventListener(REFRESH_SCHEDULE_EVENT, function refresh() {
    // Only a first wait for the days shown can make a press superfluous. Later days on their way,
    // or a month asked for ahead, don't hold a refresh back.
    const isOnItsWay = request && !isLoadingLater(state) && !state.ahead;
    if (isOnItsWay && !mayGiveUp(latestAskedAt.current)) return;
    dispatch({ type: 'RESET_SCHEDULE_STATE', meta: { shouldPreserveContext: true } });
    send({ type: 'refreshed' });
  });
  useEventListener(SCHEDULE_CHANGED_EVENT, () => send({ type: 'changed' }));
  useEventListener(RESUME_COMPLETE_EVENT, function catchUp() {
    // Moves the date first; the event after it then tells the reducer when the person came back.
    dispatch(followToday({ wasAway: true }));
    send({ type: 'resumed', ...comeBack() });
  });
  useSearchOnceLoaded(state.answer !== undefined);

  const selectedDate = useAppSelector(getScheduleContextDate);
  // Created once, so that the memo below isn't undone by new callbacks at every render.
  const [requests] = useState(() => ({
    retry: () => send({ type: 'retried' }),
    loadLater: () => send({ type: 'endReached' }),
  }));
  const shown = useMemo(
    () => describeDays(state, selectedDate, requests),
    [state, selectedDate, requests],
  );

  const searchText = useAppSelector(getScheduleSearchText);
  // Kept apart from the search, so that typing filters the same flat list and doesn't build it
  // again.
  const entries = useMemo(() => [...state.days.values()].flat(), [state.days]);
  const scheduleEntries = useMemo(() => searchEntries(searchText, entries), [searchText, entries]);

  const shiftDateContextFromCalendarView = useCallback(
    (date: DozaraDate) =>
      dispatch(setSelectedScheduleDate(date, ScheduleDateUpdateSource.CalendarViewSwipe)),
    [dispatch],
  );

  const { viewType, quickLinkParams } = options;
  const isQuickLink = quickLinkParams !== undefined && LINKED_VIEWS.has(viewType);
  // Refreshing means waiting for the days shown: true before there is any view, false while only
  // later days are being added.
  return {
    ...shown,
    scheduleMode: view?.scheduleMode ?? ScheduleModeType.List,
    scheduleEntries,
    loadMonthAhead: useMonthAhead(state, send),
    isRefreshing: request ? !isLoadingLater(state) : !state.view,
    isQuickLink,
    isOrganizationQuickLink: isQuickLink && (quickLinkParams.isOrganizationQuickLink ?? false),
    staffDisplayFormat: state.answer?.staffDisplayFormat,
    isHideNoCreditEnabled: state.answer?.isHideNoCreditEnabled ?? false,
    quicklinkHeaderContent: state.answer?.headerContent,
    shiftDateContextFromCalendarView,
  };
}

/**
 * A link given with any other view type, such as one's own schedule, isn't reported as a quick
 * link.
 */
const LINKED_VIEWS = new Set<ScheduleViewType>([
  ScheduleViewTypes.ByStaff,
  ScheduleViewTypes.ByTask,
  ScheduleViewTypes.RealTime,
]);
