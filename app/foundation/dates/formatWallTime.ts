const MONTHS = [
  'January',
  'February',
  'March',
  'April',
  'May',
  'June',
  'July',
  'August',
  'September',
  'October',
  'November',
  'December',
];
const WEEKDAYS = ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'];

type Field = (clock: Date) => string;

const twoDigits = (value: number) => (value < 10 ? `0${value}` : `${value}`);
const year: Field = (clock) => `${clock.getUTCFullYear()}`.padStart(4, '0');
const shortYear: Field = (clock) => year(clock).slice(-2);
const month = (clock: Date) => clock.getUTCMonth() + 1;
const monthName = (clock: Date) => MONTHS[clock.getUTCMonth()] as string;
const weekdayName = (clock: Date) => WEEKDAYS[clock.getUTCDay()] as string;
const hour12 = (clock: Date) => clock.getUTCHours() % 12 || 12;
const meridiem = (clock: Date) => (clock.getUTCHours() < 12 ? 'am' : 'pm');

const fields: Record<string, Field> = {
  YYYY: year,
  yyyy: year,
  YY: shortYear,
  yy: shortYear,
  MMMM: monthName,
  MMM: (clock) => monthName(clock).slice(0, 3),
  MM: (clock) => twoDigits(month(clock)),
  M: (clock) => `${month(clock)}`,
  DD: (clock) => twoDigits(clock.getUTCDate()),
  dd: (clock) => twoDigits(clock.getUTCDate()),
  D: (clock) => `${clock.getUTCDate()}`,
  d: (clock) => `${clock.getUTCDate()}`,
  EEEE: weekdayName,
  EEE: (clock) => weekdayName(clock).slice(0, 3),
  HH: (clock) => twoDigits(clock.getUTCHours()),
  H: (clock) => `${clock.getUTCHours()}`,
  hh: (clock) => twoDigits(hour12(clock)),
  h: (clock) => `${hour12(clock)}`,
  mm: (clock) => twoDigits(clock.getUTCMinutes()),
  ss: (clock) => twoDigits(clock.getUTCSeconds()),
  A: (clock) => meridiem(clock).toUpperCase(),
  a: meridiem,
  aaaaa: (clock) => meridiem(clock).charAt(0),
  "''": () => "'",
};

const longestFirst = Object.keys(fields).sort((a, b) => b.length - a.length);
const FIELD_OR_LITERAL = new RegExp(`${longestFirst.join('|')}|[^]`, 'g');

// Lists write thousands of dates in a handful of patterns.
const compiledPatterns = new Map<string, (Field | string)[]>();

function compile(pattern: string): (Field | string)[] {
  return (pattern.match(FIELD_OR_LITERAL) ?? []).map((piece) => fields[piece] ?? piece);
}

export function formatWallTime(wallTime: number, pattern: string): string {
  let pieces = compiledPatterns.get(pattern);
  if (!pieces) {
    pieces = compile(pattern);
    compiledPatterns.set(pattern, pieces);
  }
  const clock = new Date(wallTime);
  let text = '';
  for (const piece of pieces) text += typeof piece === 'string' ? piece : piece(clock);
  return text;
}
