import { EntryType } from 'app/foundation/sharedTypes';
import { ScheduleListItemType } from '../answers';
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

test('an entry that two people share stands there once for each, however often it is told', () => {
  const task = { taskKey: 'day', name: 'Day', abbreviation: 'DAY' };
  const person = (staffKey: string) => ({
    staffKey,
    firstName: staffKey,
    lastName: '',
    abbreviation: staffKey,
  });
  const shift = (staffKey: string) => ({
    itemType: ScheduleListItemType.ScheduleEntry,
    key: '1',
    companyKey: 'north',
    date: '2027-03-14',
    taskKey: 'day',
    staffKey,
  });
  const answer = {
    items: ['ada', 'bo', 'ada', 'bo'].map(shift),
    staff: { ada: person('ada'), bo: person('bo') },
    tasks: { day: task },
  };
  const { entriesByDay } = readScheduleAnswer(answer, { TimeFormat: 'H:mm' });
  const people = entriesByDay.get('2027-03-14')?.map((entry) => entry.StaffMember?.StaffMemberKey);
  expect(people).toEqual(['ada', 'bo']);
});
