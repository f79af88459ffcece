import { renderHook } from '@testing-library/react';
import { ResourceType, SwapMarketSwapType } from 'app/foundation/sharedTypes';
import { configureStore } from 'app/root/store';
import { ann, dayTask, makeShift } from 'app/schedule/list/testShifts';
import { type ScheduleListItem, ScheduleViewTypes } from 'app/schedule/state';
import { Provider } from 'react-redux';
import { applyFilters, FilterPages, type FilterSelection, setSelectedFilters } from '../state';
import { useScheduleFilter } from './useScheduleFilter';

const { OneWay, TwoWay } = SwapMarketSwapType;

const shift = (StaffMemberKey: string, TaskKey: string, type = OneWay): ScheduleListItem =>
  makeShift('2026-03-10', {
    StaffMember: { ...ann, StaffMemberKey },
    Task: { ...dayTask, TaskKey },
    SwapMarketSwapType: type,
  });
const shifts = {
  'ann day': shift('ann', 'day'),
  'ann night': shift('ann', 'night', TwoWay),
  'ben day': shift('ben', 'day', TwoWay),
  'cleo day': shift('cleo', 'day'),
  'nobody day': makeShift('2026-03-10', { StaffMember: undefined }),
};
const scheduleEntries = Object.values(shifts);

const chosen = (key: string) => ({ key, label: key });
const tag = (...keys: string[]) => ({ ...chosen('tag'), resources: { keys } });
const view = (key: string, staff: string[], tasks: string[]) => ({
  ...chosen(key),
  resources: [
    { type: ResourceType.Staff, keys: staff },
    { type: ResourceType.Task, keys: tasks },
  ],
});

function filter(viewType: 0 | 4 | 8, selection: Partial<FilterSelection>) {
  const { store } = configureStore();
  const isMarket = viewType === ScheduleViewTypes.SwapMarket;
  const page = isMarket ? FilterPages.SwapMarketMyScheduleFilter : FilterPages.SwapFilter;
  store.dispatch(setSelectedFilters(page, selection));
  store.dispatch(applyFilters(page));
  const { result } = renderHook(() => useScheduleFilter(viewType), {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  return result.current ? scheduleEntries.filter(result.current) : scheduleEntries;
}

test.each<[string, Partial<FilterSelection>, (keyof typeof shifts)[]]>([
  [
    'the members of a staff tag',
    { staffTagFilters: [tag('ben', 'cleo')] },
    ['ben day', 'cleo day'],
  ],
  ['a tag that nobody carries', { staffTagFilters: [tag()] }, []],
  [
    'a tag that nobody carries, and a person',
    { staffTagFilters: [tag()], staffFilters: [chosen('cleo')] },
    ['cleo day'],
  ],
  [
    'a person and a task together',
    { staffFilters: [chosen('ann')], taskFilters: [chosen('day')] },
    ['ann day'],
  ],
  [
    'a person and a task of the same view',
    { scheduleViewFilters: [view('1', ['ann'], ['night']), view('2', ['ben'], ['day'])] },
    ['ann night', 'ben day'],
  ],
  ['a view without people', { scheduleViewFilters: [view('1', [], ['day', 'night'])] }, []],
  [
    'a view that the service says nothing of',
    { scheduleViewFilters: [{ ...chosen('1'), resources: null }] },
    [],
  ],
  [
    'a view that the service says nothing of, beside another',
    { scheduleViewFilters: [{ ...chosen('1'), resources: null }, view('2', ['ben'], ['day'])] },
    ['ben day'],
  ],
])('filtered by %s', (_by, selection, left) => {
  for (const viewType of [ScheduleViewTypes.SwapMarket, ScheduleViewTypes.SwapSchedule]) {
    expect(filter(viewType, selection)).toEqual(left.map((name) => shifts[name]));
  }
});

test('a type of offer leaves nothing else on the market, and one’s own schedule as it is', () => {
  const selection = { availableShiftTypeFilters: [{ key: TwoWay, label: '2-Way' }] };
  expect(filter(ScheduleViewTypes.SwapMarket, selection)).toEqual([
    shifts['ann night'],
    shifts['ben day'],
  ]);
  expect(filter(ScheduleViewTypes.SwapSchedule, selection)).toEqual(scheduleEntries);
});

test('a schedule that no swap is chosen from is left as it is', () => {
  const selection = { staffFilters: [chosen('ben')] };
  expect(filter(ScheduleViewTypes.CurrentUser, selection)).toBe(scheduleEntries);
});
