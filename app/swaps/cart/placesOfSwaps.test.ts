import { toSwapBundle } from '../cards/toSwapBundle';
import type { SwappedEntry } from '../state';
import { staffAndTasksOf, withPlaces } from './placesOfSwaps';

const staff = (StaffMemberKey: string) => ({
  StaffMemberKey,
  FirstName: '',
  LastName: '',
  Abbreviation: '',
});
const shift = (TaskKey: string, owner: string): SwappedEntry => ({
  Date: '2027-03-12',
  Task: { TaskKey, Name: '', Abbreviation: '', ShowStartTime: true, ShowEndTime: true },
  StaffMember: staff(owner),
});
const give = (taskKey: string, to: string, inReturn?: string) =>
  toSwapBundle({
    bundleKey: `${taskKey} ${to}`,
    scheduleEntry: shift(taskKey, 'ann'),
    newStaff: staff(to),
    twoWayScheduleEntry: inReturn ? shift(inReturn, to) : undefined,
  });

test('places are asked for once for each task and whoever takes it, in a trade for both', () => {
  const trade = give('night', 'ben', 'day');
  expect(staffAndTasksOf([trade, give('day', 'ben'), give('day', 'ben')])).toEqual([
    { taskKey: 'day', staffKey: 'ann' },
    { taskKey: 'day', staffKey: 'ben' },
    { taskKey: 'night', staffKey: 'ben' },
  ]);

  const east = [{ locationKey: 'e', name: 'East Wing' }];
  const west = [{ locationKey: 'w', name: 'West Wing' }];
  const { Swaps } = withPlaces(trade, [
    { taskKey: 'day', staffKey: 'ben', locations: east },
    { taskKey: 'day', staffKey: 'ann', locations: west },
  ]);
  expect(Swaps.map(({ Locations }) => Locations)).toEqual([undefined, west]);
});
