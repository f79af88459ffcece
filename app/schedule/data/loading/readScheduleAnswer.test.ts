import { EntryType } from 'app/foundation/sharedTypes';
import type { ScheduleListItem } from '../listItem';
import { readScheduleAnswer } from './readScheduleAnswer';

test('the schedule of the market is laid out by day, with every entry once', () => {
  const shift = (ScheduleKey: string, StaffMemberKey: string, day: string) =>
    ({
      ScheduleKey,
      StaffMember: { StaffMemberKey },
      Task: {},
      Date: `${day}T00:00:00`,
    }) as ScheduleListItem;
  const posted = {
    ScheduleEntryType: EntryType.SwapMarketItem,
    SwapMarketItemKey: 'item',
    Task: {},
    Date: '2027-03-14T00:00:00',
  } as ScheduleListItem;
  const ada = shift('1', 'ada', '2027-03-14');
  const bo = shift('1', 'bo', '2027-03-14');
  const night = shift('2', 'ada', '2027-03-15');

  const damaged = { ...night, Task: undefined as never };
  const Data = [posted, ada, null, bo, { ...ada }, damaged, { ...posted }, night];
  const schedule = readScheduleAnswer({ Data }, { TimeFormat: 'H:mm' } as never);
  expect([...schedule.entriesByDay]).toEqual([
    ['2027-03-14', [posted, ada, bo]],
    ['2027-03-15', [night]],
  ]);
  expect(schedule.problems.map(({ day }) => day)).toEqual([undefined, '2027-03-15']);
});
