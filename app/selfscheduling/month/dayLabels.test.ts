import { type PersonalCalendarSection, SelfSchedulingType } from '../state';
import { chooseDayLabels } from './dayLabels';
import type { DayEntry } from './types';

const times = (start?: string, end?: string) => ({
  StartDateTime: start ?? null,
  EndDateTime: end ?? null,
});

/** "work" is ticked, "home" isn't, and the phone has no other. */
const calendars = [
  {
    title: 'Mail',
    data: [
      { id: 'work', color: 'green.800:alpha', isChecked: true },
      { id: 'home', color: 'pink.800:alpha', isChecked: false },
    ],
  },
] as PersonalCalendarSection[];

function event(Title: string, start?: string, CalendarId: string | undefined = 'work'): DayEntry {
  const Type = SelfSchedulingType.PersonalCalendarEvent;
  return { Type, Id: Title, Title, Date: '2026-03-10', CalendarId, ...times(start) };
}
function shift(Name: string, start?: string, end?: string): DayEntry {
  const Type = SelfSchedulingType.DozaraEvent;
  return { Type, TaskKey: Name, Date: '2026-03-10', Task: { Name }, ...times(start, end) } as never;
}

test.each<[string, DayEntry[], string[], number]>([
  ['nothing', [], [], 0],
  [
    'two of four shifts with times, the earliest first',
    [shift('D', '19:00'), shift('C', '15:00'), shift('A', '7:00'), shift('B', '11:00')],
    ['A', 'B'],
    2,
  ],
  ['a shift without times first', [shift('A', '07:00:00'), shift('B')], ['B', 'A'], 0],
  ['an event and a shift', [shift('A'), shift('B', '7:00'), event('x', '9:00')], ['x', 'A'], 1],
  [
    'the whole day and the earlier of two events',
    [event('x', '15:00'), event('y', '9:00'), event('z')],
    ['z', 'y'],
    1,
  ],
  ['three events of whole days', [event('z'), event('x'), event('y')], ['x', 'y', 'z'], 0],
  [
    'and how many there are besides',
    [event('d'), event('c'), event('b'), event('a')],
    ['a', 'b', 'c'],
    1,
  ],
  ['three shifts without times', [shift('B'), shift('A'), shift('C')], ['B', 'A', 'C'], 0],
  [
    'two shifts without times below a whole-day event',
    [shift('B'), shift('A'), event('x')],
    ['x', 'B', 'A'],
    0,
  ],
  [
    'no event of a calendar that is hidden or gone',
    [event('x', '9:00', 'home'), event('y', '9:00', 'gone'), event('z', '9:00', '')],
    ['z'],
    0,
  ],
])('a day shows %s', (_, entries, names, more) => {
  const { all, labels } = chooseDayLabels(entries, calendars);
  expect(labels.map((label) => ('Title' in label ? label.Title : label.Task.Name))).toEqual(names);
  expect(all.length - labels.length).toBe(more);
});

test('an event has the colour of its calendar', () => {
  const { labels } = chooseDayLabels([event('x')], calendars);
  expect(labels).toEqual([expect.objectContaining({ Color: 'green.800:alpha' })]);
});
