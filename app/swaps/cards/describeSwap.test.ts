import { describeSwap } from './describeSwap';
import { toSwapBundle } from './toSwapBundle';

const person = (FirstName: string) => ({
  StaffMemberKey: FirstName,
  FirstName,
  LastName: 'Li',
  Abbreviation: '',
});
const shift = (Name: string, day: string) => ({
  ScheduleKey: Name,
  Date: day,
  StartDateTimeLocal: `${day}T07:30:00`,
  EndDateTimeLocal: `${day}T19:30:00`,
  Task: { TaskKey: Name, Name, Abbreviation: '', ShowStartTime: true, ShowEndTime: true },
});

test.each([
  ['by its key', 'Day'],
  ['by a key that the app has never seen', 'posted as'],
])('whoever hears a swap of the cart hears what speaks against it, told %s', (_, key) => {
  const trade = toSwapBundle({
    bundleKey: 'trade',
    scheduleEntry: { ...shift('Day', '2027-03-12'), StaffMember: person('Ann') },
    newStaff: person('Ben'),
    twoWayScheduleEntry: shift('Night', '2027-03-14'),
  });
  expect(describeSwap(trade, {}, { [key]: [{ Message: 'Ben is away' }] })).toBe(
    'Blocked: 2-Way Swap, Day on March 12, 2027, 7:30 AM to 7:30 PM, from Ann Li to Ben Li, ' +
      'Ben is away, Night on March 14, 2027, 7:30 AM to 7:30 PM, from Ben Li to Ann Li',
  );
});
