import { DozaraDate } from 'app/foundation/dates';
import { PromiseStateType, ScheduleModeType } from 'app/foundation/sharedTypes';
import {
  resetScheduleState,
  restartScheduleState,
  type SchedulesState,
  ScheduleViewTypes,
  schedulesReducer,
  setHomeChoices,
  setScheduleContextType,
  setScheduleMode,
  setSelectedScheduleDate,
  toggleScheduleMode,
} from '.';

type Action = { type: string; payload?: unknown; meta?: unknown };

const reduce = (actions: Action[], state?: SchedulesState) =>
  actions.reduce<SchedulesState>(
    schedulesReducer,
    state ?? schedulesReducer(undefined, { type: '' }),
  );

describe('loads of which only the latest counts', () => {
  test.each([
    ['FETCH_SCHEDULE_LIST', 'fetchScheduleListState'],
    ['FETCH_QUICK_LINK_TIME_ZONES', 'fetchQuickLinkTimeZonesState'],
  ] as const)('%s ignores the outcome of an older request', (type, status) => {
    const pending = reduce([
      { type: `${type}_PENDING`, meta: { requestId: 1 } },
      { type: `${type}_PENDING`, meta: { requestId: 2 } },
      { type: `${type}_FULFILLED`, payload: {}, meta: { requestId: 1 } },
    ]);
    expect(pending.appState[status]).toBe(PromiseStateType.Pending);
    const failed = reduce([{ type: `${type}_REJECTED`, meta: { requestId: 2 } }], pending);
    expect(failed.appState[status]).toBe(PromiseStateType.Rejected);
  });
});

test('closing the search leaves its text, clearing the text leaves the search open', () => {
  const open = reduce([
    { type: 'TOGGLE_SCHEDULE_SEARCH_VISIBLE' },
    { type: 'SET_SCHEDULE_SEARCH', payload: { searchText: 'icu' } },
  ]);
  const closed = reduce([{ type: 'TOGGLE_SCHEDULE_SEARCH_VISIBLE' }], open);
  const cleared = reduce([{ type: 'CLEAR_SCHEDULE_SEARCH' }], open);
  expect(closed.search).toMatchObject({ isVisible: false, searchText: 'icu' });
  expect(cleared.search).toMatchObject({ isVisible: true, searchText: undefined });
});

const LIST = { Schedules: [] };

describe('starting over', () => {
  const homeChoices = { displayBy: 'Staff', views: { north: { name: 'ICU', key: 'icu' } } };
  const kept = {
    scheduleMode: ScheduleModeType.Month,
    scheduleViewType: ScheduleViewTypes.ByTask,
    homeTabScheduleMode: ScheduleModeType.Month,
    homeChoices,
  };

  afterEach(() => jest.useRealTimers());

  function useForDays(): SchedulesState {
    jest.useFakeTimers({ now: new Date(2026, 2, 9, 12) });
    const state = reduce([
      toggleScheduleMode(),
      { type: 'TOGGLE_HOME_SCHEDULE_MODE' },
      { type: 'SET_SELECTED_SCHEDULE_VIEW_TYPE', payload: { scheduleViewType: 2 } },
      setHomeChoices(homeChoices),
      setScheduleContextType('my-schedule'),
      setSelectedScheduleDate(new DozaraDate('2026-02-01'), 3),
      { type: 'SET_IS_SPECIFIC_DATE_CONTEXT', payload: { isSpecificDateContext: true } },
      { type: 'SET_SCHEDULE_SEARCH', payload: { searchText: 'icu' } },
      { type: 'FETCH_SCHEDULE_LIST_PENDING', meta: { requestId: 1 } },
      { type: 'FETCH_SCHEDULE_LIST_FULFILLED', payload: LIST, meta: { requestId: 1 } },
    ]);
    jest.setSystemTime(new Date(2026, 2, 12, 12));
    return state;
  }

  const today = new DozaraDate('2026-03-12');
  const selectedDate = new DozaraDate('2026-02-01');

  test.each([
    [undefined, { ...kept, selectedDate: today }],
    [{ shouldPreserveSelectedDate: true }, { ...kept, selectedDate }],
    [
      { shouldPreserveContext: true },
      { ...kept, selectedDate, scheduleContextType: 'my-schedule' },
    ],
  ])('for another schedule, with %j, keeps the way of looking at it', (meta, context) => {
    const state = resetScheduleState(useForDays(), meta);
    expect(state.context).toEqual(context);
    expect(state.schedulePeriods.isSpecificDateContext).toBe(true);
    expect(state.search.searchText).toBeUndefined();
    expect(state.appState.scheduleList).toBe(LIST);
  });

  test('for another profile keeps nothing else, and opens on today', () => {
    const used = useForDays();
    const fresh = reduce([]);
    expect(restartScheduleState(used)).toEqual({
      ...fresh,
      context: { ...kept, selectedDate: today },
    });
  });

  test('for another user opens on the day of the sign-out', () => {
    useForDays();
    expect(reduce([]).context.selectedDate).toEqual(today);
  });
});

test('any mode but the list toggles to the list', () => {
  const odd = reduce([setScheduleMode(7 as ScheduleModeType), toggleScheduleMode()]);
  expect(odd.context.scheduleMode).toBe(ScheduleModeType.List);
});
