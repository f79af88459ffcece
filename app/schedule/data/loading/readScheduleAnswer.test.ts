import { EntryType } from 'app/foundation/sharedTypes';
import type { ScheduleListItem } from '../listItem';
import { readScheduleAnswer } from './readScheduleAnswer';

test('the schedule of the market is laid out by day, with every entry once', () => {
  const shift = (ScheduleKey: string, StaffMemberKey: string, day: string) =>
    ({ ScheduleKey, StaffMember: { StaffMemberKey }, Date: `${day}T00:00:00` }) as ScheduleListItem;
  const posted = {
    ScheduleEntryType: EntryType.SwapMarketItem,
    SwapMarketItemKey: 'item',
    Date: '2027-03-14T00:00:00',
  } as ScheduleListItem;
  const ada = shift('1', 'ada', '2027-03-14');
  const bo = shift('1', 'bo', '2027-03-14');
  const night = shift('2', 'ada', '2027-03-15');

  const Data = [posted, ada, bo, { ...ada }, { ...posted }, night];
  expect([...readScheduleAnswer({ Data }, { TimeFormat: 'H:mm' } as never).entriesByDay]).toEqual([
    ['2027-03-14', [posted, ada, bo]],
    ['2027-03-15', [night]],
  ]);
});
