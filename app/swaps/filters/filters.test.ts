import { ConflictAction } from 'app/conflicts/state';
import { FilterType } from 'app/foundation/sharedTypes';
import { configureStore } from 'app/root/store';
import {
  type AllowedSwapStaff,
  applyFilters,
  clearFilters,
  FilterPages,
  getAppliedFilterKeys,
  getKeysFromFilter,
  getSelectedFilters,
  initialFilter,
  isFilterApplied,
  openFilters,
  setSelectedFilters,
} from '../state';
import { filterSkilledStaff, filterTwoWaySwapAssignments } from './filterSwaps';
import { countSelectedFilter } from './filterTexts';

const { SwapStaff, SwapTask } = FilterPages;
const ann = { key: 'ann', label: 'Ann' };
const team = { key: 'team', label: 'Team', resources: { keys: ['ann', 'ben', 'cleo'] } };

test('what is chosen counts once it is applied, and for its own list alone', () => {
  const { store } = configureStore();
  const appliedTo = (page: FilterPages) => isFilterApplied(store.getState(), page);
  store.dispatch(setSelectedFilters(SwapStaff, { staffFilters: [ann] }));
  expect(appliedTo(SwapStaff)).toBe(false);
  store.dispatch(applyFilters(SwapStaff));
  expect([appliedTo(SwapStaff), appliedTo(SwapTask)]).toEqual([true, false]);

  store.dispatch(setSelectedFilters(SwapStaff, { staffFilters: [], taskFilters: [ann] }));
  store.dispatch(openFilters(SwapStaff));
  expect(getSelectedFilters(store.getState(), SwapStaff).staffFilters).toEqual([ann]);

  const keys = getAppliedFilterKeys(store.getState(), SwapStaff);
  store.dispatch(openFilters(SwapTask));
  expect(getAppliedFilterKeys(store.getState(), SwapStaff)).toBe(keys);
  store.dispatch(clearFilters(SwapStaff));
  expect(appliedTo(SwapStaff)).toBe(false);
});

const staff = (StaffMemberKey: string, more: Partial<AllowedSwapStaff> = {}): AllowedSwapStaff => ({
  StaffMemberKey,
  FirstName: StaffMemberKey,
  LastName: 'Li',
  Abbreviation: StaffMemberKey,
  ...more,
});
const reason = (action: ConflictAction) => ({ ConflictType: 7, ConflictAction: action });
const rows = [
  staff('ann'),
  staff('ben', { AssignmentConflictReason: [reason(ConflictAction.Warn)] }),
  staff('dora', { AssignmentConflictReason: [reason(ConflictAction.Block)] }),
];
const left = (filtered: AllowedSwapStaff[]) => filtered.map((row) => row.StaffMemberKey);

test('those whom the service would refuse are listed on request', () => {
  const keys = getKeysFromFilter(initialFilter);
  expect(left(filterSkilledStaff(rows, keys, false))).toEqual(['ann', 'ben']);
  expect(left(filterSkilledStaff(rows, keys, true))).toEqual(['ann', 'ben', 'dora']);
});

const works = (who: string, TaskKey: string, more?: Partial<AllowedSwapStaff>) => {
  const Task = { TaskKey, Name: '', Abbreviation: '', ShowStartTime: true, ShowEndTime: true };
  return staff(who, { ScheduleEntry: { Task }, ...more });
};

test('a task lets only those pass who have it on that day, with all else that they have', () => {
  const keys = getKeysFromFilter({ ...initialFilter, taskFilters: [{ key: 'day', label: 'Day' }] });
  const day = [
    works('ann', 'day'),
    works('ann', 'night'),
    works('ben', 'night'),
    staff('cleo'),
    works('dora', 'day'),
    works('dora', 'night', { AssignmentConflictReason: [reason(ConflictAction.Block)] }),
  ];
  expect(left(filterSkilledStaff(day, keys, false))).toEqual(['ann', 'ann']);
  expect(left(filterSkilledStaff(day, keys, true))).toEqual(['ann', 'ann', 'dora', 'dora']);
});

test('a day stays when nothing is left of it', () => {
  const keys = getKeysFromFilter({ ...initialFilter, staffFilters: [ann] });
  expect([...filterTwoWaySwapAssignments(new Map([['2027-03-12', []]]), keys, false)]).toEqual([
    ['2027-03-12', []],
  ]);
});

test.each([
  [FilterType.Staff, [], [], 'All Staff'],
  [FilterType.Staff, [ann], [team], '3 Staff'],
  [FilterType.Task, [ann], [], '1 Task'],
  [FilterType.ScheduleView, [ann, team], [], '2 Schedule Views'],
])('%s: %j and %j are %s', (type, values, tags, text) => {
  expect(countSelectedFilter(type, values, tags)).toBe(text);
});
