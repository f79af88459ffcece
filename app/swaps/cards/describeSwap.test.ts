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
  Task: { TaskKey: Name, Name, Abbreviation: '', ShowStartTime: false, ShowEndTime: false },
});

test('whoever hears a swap of the cart hears what speaks against it', () => {
  const trade = toSwapBundle({
    bundleKey: 'trade',
    scheduleEntry: { ...shift('Day', '2027-03-12'), StaffMember: person('Ann') },
    newStaff: person('Ben'),
    twoWayScheduleEntry: shift('Night', '2027-03-14'),
  });
  expect(describeSwap(trade, {}, { Day: [{ Message: 'Ben is away' }] })).toBe(
    'Blocked: 2-Way Swap, Day on March 12, 2027 from Ann Li to Ben Li, Ben is away, ' +
      'Night on March 14, 2027 from Ben Li to Ann Li',
  );
});
