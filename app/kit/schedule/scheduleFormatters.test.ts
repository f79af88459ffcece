import { scheduleFormatters as write } from '..';

test.each([
  ['1f7bb6', undefined, '#1f7bb6'],
  ['#1f7bb6', '3F', '#1f7bb63F'],
  ['0', '3F', '#000'],
  [undefined, '3F', undefined],
])('the colour %s with the alpha %s is %s', (color, alpha, expected) => {
  expect(write.formatColor(color, alpha)).toBe(expected);
});

test.each([
  ['h:mm A', '07:00', '7a', '7:00a'],
  ['h:mm a', '13:30', '1:30p', '1:30p'],
  ['h:mm A', '12:00', '12p', '12:00p'],
  ['h:mm A', '00:15', '12:15a', '12:15a'],
  ['h:mm A', '24:00', '12a', '12:00a'],
  ['H:mm', '24:00', '0:00', '0:00'],
  ['H:mm', '07:05', '7:05', '7:05'],
  ['H:mm', '19:00', '19:00', '19:00'],
  ['HH:mm', '19:00', '19:00', '19:00'],
  ['hh:mm tt', '19:00', '7p', '7:00p'],
  ['', '19:00', '', ''],
])('in the format %s %s is %s, with minutes %s', (format, time, short, long) => {
  for (const text of [time, `2025-03-05T${time}:00`]) {
    expect(write.formatTimeComponent(text, format)).toBe(short);
    expect(write.formatTimeComponent(text, format, true)).toBe(long);
  }
});

const StartDateTimeLocal = '2025-03-05T07:00:00';
const EndDateTimeLocal = '2025-03-05T15:30:00';

test.each([
  ['both times', true, true, '7a-3:30p', { top: '7:00a', bottom: '3:30p' }],
  ['its start', true, false, '7a', { top: 'Start', bottom: '7:00a' }],
  ['its end', false, true, '-3:30p', { top: 'End', bottom: '3:30p' }],
  ['no time', false, false, 'Off', { top: 'Off' }],
])('an entry that shows %s', (_what, ShowStartTime, ShowEndTime, inOneLine, stacked) => {
  const Task = { ShowStartTime, ShowEndTime };
  const entry = { Task, StartDateTimeLocal, EndDateTimeLocal };
  expect(write.formatScheduleEntryTime(entry, 'Off')).toBe(inOneLine);
  expect(write.formatStackedScheduleTime(entry, 'Off')).toEqual(stacked);

  const withoutTimes = { Task: { ShowStartTime: true, ShowEndTime: true } };
  expect(write.formatScheduleEntryTime(withoutTimes)).toBe('');
  expect(write.formatStackedScheduleTime(withoutTimes)).toEqual({ top: '-' });
});

test.each([
  ['24-Hour', '7:00-15:30'],
  ['On24Hour', '7:00-15:30'],
  ['12-Hour', '7a-3:30p'],
  [undefined, '7a-3:30p'],
])('the display format %s writes %s', (format, expected) => {
  const entry = {
    Task: { ShowStartTime: true, ShowEndTime: true },
    StartDateTimeLocal,
    EndDateTimeLocal,
  };
  expect(write.formatScheduleEntryTimeFromTimeDisplayFormat(entry, '-', format)).toBe(expected);
});

test('the rooms that nobody has are called as the company calls them', () => {
  expect(write.getDefaultRoomAssignmentDescription({ PluralTerm: 'Rooms' })).toBe('Rooms');
  expect(write.getDefaultRoomAssignmentDescription({ PluralTerm: 'Rooms' }, true)).toBe('No Rooms');
  expect(write.getDefaultRoomAssignmentDescription({}, true)).toBeUndefined();
});
