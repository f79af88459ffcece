import { DozaraDate } from 'app/foundation/dates';
import { EntryType, PromiseStateType, ScheduleModeType } from 'app/foundation/sharedTypes';
import {
  resetScheduleState,
  restartScheduleState,
  type ScheduleListItem,
  type SchedulesState,
  ScheduleViewTypes,
  schedulesReducer,
  setHomeChoices,
  setScheduleContextType,
  setScheduleMode,
  setSelectedScheduleDate,
  toggleScheduleMode,
} from 'app/schedule';

type Action = { type: string; payload?: unknown; meta?: unknown };

const reduce = (actions: Action[], state?: SchedulesState) =>
  actions.reduce<SchedulesState>(
    schedulesReducer,
    state ?? schedulesReducer(undefined, { type: '' }),
  );

const shift = (ScheduleKey: string, StaffMemberKey = 'ada') =>
  ({ ScheduleKey, StaffMember: { StaffMemberKey }, Date: '2026-03-09' }) as ScheduleListItem;

const marketItem = (SwapMarketItemKey: string, day: string) =>
  ({
    ScheduleEntryType: EntryType.SwapMarketItem,
    SwapMarketItemKey,
    Date: day,
  }) as ScheduleListItem;

describe('the swap market schedule', () => {
  const started = (requestId: number, fetchScheduleKey: string, replace: boolean) => ({
    type: 'FETCH_SWAP_MARKET_SCHEDULE_PENDING',
    meta: { requestId, fetchScheduleKey, replace },
  });
  const answered = (requestId: number, fetchScheduleKey: string, Data: ScheduleListItem[]) => ({
    type: 'FETCH_SWAP_MARKET_SCHEDULE_FULFILLED',
    payload: { Data },
    meta: { requestId, fetchScheduleKey },
  });

  test('takes every page of the latest key, each entry once', () => {
    const { appState } = reduce([
      started(1, 'market', true),
      started(2, 'market', false),
      answered(2, 'market', [shift('1'), shift('1', 'bo'), marketItem('m', '2026-03-09')]),
      answered(1, 'market', [shift('1'), shift('2'), marketItem('m', '2026-03-10')]),
    ]);
    expect(appState.schedule).toEqual([
      shift('1'),
      shift('1', 'bo'),
      marketItem('m', '2026-03-09'),
      shift('2'),
    ]);
    expect(appState.fetchScheduleStatus).toBe(PromiseStateType.Fulfilled);
  });

  test.each([
    ['another key', [started(2, 'ward', true)]],
    ['a refresh under the same key', [started(2, 'market', true)]],
  ])('drops answers and failures from before %s', (_, meanwhile) => {
    const before = reduce([started(1, 'market', true), ...meanwhile]);
    const { appState } = reduce(
      [
        answered(1, 'market', [shift('1')]),
        { type: 'FETCH_SWAP_MARKET_SCHEDULE_REJECTED', meta: { requestId: 1 } },
      ],
      before,
    );
    expect(appState).toEqual(before.appState);
    expect(appState.schedule).toBeNull();
  });
});

describe('loads of which only the latest counts', () => {
  test.each([
    ['FETCH_DAILY_CASE_DETAIL', 'fetchDailyCaseDetailStatus'],
    ['FETCH_DAILY_CASE_SURGEON_DETAIL', 'fetchDailyCaseSurgeonDetailStatus'],
    ['FETCH_SCHEDULE_LIST', 'fetchScheduleListState'],
    ['FETCH_QUICK_LINK_TIME_ZONES', 'fetchQuickLinkTimeZonesState'],
    ['FETCH_SWAP_MARKET_SCHEDULE_CONDENSED', 'fetchSwapMarketScheduleCondensedStatus'],
    ['SUBMIT_SEND_PAGE', 'submitSendPageStatus'],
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

  test('a market item comes with the schedule views of its shift in camelCase', () => {
    const meta = { requestId: 1 };
    const load = (payload: unknown) =>
      reduce([
        { type: 'FETCH_SWAP_MARKET_ITEM_DETAIL_PENDING', meta },
        { type: 'FETCH_SWAP_MARKET_ITEM_DETAIL_FULFILLED', payload, meta },
      ]).appState.swapMarketItemDetail;

    expect(load({ Notes: '', ScheduleViews: [{ ScheduleViewKey: 'icu' }] })).toEqual({
      Notes: '',
      ScheduleViews: [{ scheduleViewKey: 'icu' }],
    });
    expect(load({})).toEqual({ ScheduleViews: [] });
    expect(load(null)).toBeNull();
  });

  test('a page that is still being sent changes nothing after a reset', () => {
    const { appState } = reduce([
      { type: 'SUBMIT_SEND_PAGE_PENDING', meta: { requestId: 1 } },
      { type: 'RESET_SEND_PAGE' },
      { type: 'SUBMIT_SEND_PAGE_FULFILLED', meta: { requestId: 1 } },
    ]);
    expect(appState.submitSendPageStatus).toBe(PromiseStateType.Inactive);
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
      {
        type: 'FETCH_SWAP_MARKET_SCHEDULE_PENDING',
        meta: { requestId: 1, fetchScheduleKey: 'market' },
      },
      {
        type: 'FETCH_SWAP_MARKET_SCHEDULE_FULFILLED',
        payload: { Data: [shift('1')] },
        meta: { requestId: 1, fetchScheduleKey: 'market' },
      },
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
    expect(state.appState).toMatchObject({
      schedule: [shift('1')],
      fetchScheduleStatus: PromiseStateType.Inactive,
      fetchScheduleRequestId: 0,
    });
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
