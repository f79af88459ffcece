import { RequestType } from 'app/foundation/sharedTypes';
import { nameEntryOf } from './nameEntry';

test.each([
  { name: 'one day', days: undefined, is: 'Vacation on June 11, 2026' },
  {
    name: 'days in a row',
    days: ['06-11', '06-12', '06-13'],
    is: 'Vacation on June 11, 2026 to June 13, 2026',
  },
  {
    name: 'days with others between',
    days: ['06-11', '06-13', '06-20'],
    is: 'Vacation on June 11, 2026 and 2 more',
  },
  { name: 'one day, twice', days: ['06-11', '06-11'], is: 'Vacation on June 11, 2026' },
  { name: 'nothing that can be read', days: [''], is: 'Vacation' },
])('what is about $name is called by them', ({ days, is }) => {
  const texts = days?.map((day) => day && `2026-${day}T07:00:00`);
  const entry = { Task: { Name: 'Vacation' }, Date: '2026-06-11', days: texts };
  const words = nameEntryOf({ ...entry, StaffMember: { FirstName: 'Ann' } }, {});
  expect(words).toBe(`${is}, Ann`);
});

test('a request to be taken off a shift is never called by the shift alone', () => {
  const request = { Task: { Name: 'Day' }, Date: '2026-06-11', RequestType: RequestType.Delete };
  expect(nameEntryOf(request, {})).toBe('Removal from Day on June 11, 2026');
});
