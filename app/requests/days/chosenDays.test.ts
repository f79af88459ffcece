import {
  RequestAvailabilityTypes,
  RequestConfigurationTaskDateSelectionType,
} from 'app/foundation/sharedTypes';
import { NO_DAYS, type RequestCalendarState } from '../state';
import { type DayRules, finishChoice, getPickedDays, pressDay } from './chosenDays';

const { Waitlist, Conflict, Invalid } = RequestAvailabilityTypes;
const { RangeOfDates, SpecificDatesAndGuidedRequesting } =
  RequestConfigurationTaskDateSelectionType;

const reason = (Message: string, ConflictType = 36) => ({ Message, ConflictType });
const NO_SHIFT = reason('No such shift', 29);

/** Of March 2026. All others from the 1st to the 28th are free, and those after it were never loaded. */
const ANSWERS = {
  '10': [Conflict, reason('Too few people'), reason('Ask the desk')],
  '12': [Waitlist, reason('This day is full')],
  '15': [Invalid],
  '20': [Invalid, NO_SHIFT],
} as const;

const dayOf = (number: string) => `2026-03-${number}`;

const schedule: DayRules['schedule'] = {
  days: new Map(
    Array.from({ length: 28 }, (_, index) => [dayOf(String(index + 1).padStart(2, '0')), []]),
  ),
  availability: new Map(
    Object.entries(ANSWERS).map(([number, [AvailabilityType, ...ConflictReasons]]) => {
      const day = dayOf(number);
      return [day, { Date: `${day}T00:00:00`, AvailabilityType, ConflictReasons }];
    }),
  ),
};

const rulesFor = (way: 'days' | 'range', isBypassRequestRulesEnabled = false): DayRules => ({
  schedule,
  requestingType: way === 'range' ? RangeOfDates : SpecificDatesAndGuidedRequesting,
  isBypassRequestRulesEnabled,
});

/** The days drawn as chosen, and what the last press had to say. */
function press(numbers: string, rules: DayRules, chosen: RequestCalendarState = NO_DAYS) {
  let message: string | undefined;
  for (const number of numbers.split(' ')) {
    ({ chosen, message } = pressDay(chosen, dayOf(number), rules));
  }
  const picked = [...getPickedDays(chosen, rules)].map((day) => day.slice(-2));
  return { chosen, told: [picked.join(' '), message || ''] };
}

const BYPASSING = true;
const BLOCKED_RANGE = 'Blocked date in selected range';

test.each([
  ['free days, in any order', 'days', '09 06', false, '06 09', ''],
  ['a day given back', 'days', '06 09 06', false, '09', ''],
  ['a full day, with a word of warning', 'days', '12', false, '12', 'This day is full'],
  ['a full day given back, without a word', 'days', '12 12', false, '', ''],
  ['no blocked day', 'days', '09 10', false, '09', 'Too few people\nAsk the desk'],
  ['no day that is out for reasons unknown', 'days', '15', false, '', 'This day is unavailable.'],
  ['a blocked day by right', 'days', '10', BYPASSING, '10', 'Too few people\nAsk the desk'],
  ['no day without that shift, by no right', 'days', '20', BYPASSING, '', 'No such shift'],
  ['no day that was never loaded', 'days', '29', false, '', ''],

  ['the first day of a range', 'range', '05', false, '05', ''],
  ['a range', 'range', '05 08', false, '05 06 07 08', ''],
  ['a range from its end', 'range', '08 06', false, '06 07 08', ''],
  ['a range of one day', 'range', '05 05', false, '05', ''],
  ['another range with the third press', 'range', '05 08 06', false, '06', ''],
  ['no range over a blocked day', 'range', '08 11', false, '08', BLOCKED_RANGE],
  ['a range over a blocked day by right', 'range', '09 11', BYPASSING, '09 10 11', ''],
  [
    'no range that ends on a blocked day',
    'range',
    '09 10',
    false,
    '09',
    'Too few people\nAsk the desk',
  ],
  ['a range over a day without that shift', 'range', '19 21', false, '19 21', ''],
] as const)('takes %s', (_, way, presses, isBypassing, picked, message) => {
  expect(press(presses, rulesFor(way, isBypassing)).told).toEqual([picked, message]);
});

test('a day that is blocked since it was chosen can be given up, and not be had again', () => {
  const chosen = { ...NO_DAYS, selectedDays: [dayOf('10')] };
  expect(press('10', rulesFor('days'), chosen).told).toEqual(['', '']);
  expect(press('10 10', rulesFor('days'), chosen).told[0]).toBe('');
});

test('the request gets its days in order, and those that are full by what is known now', () => {
  const chosenBefore = {
    ...NO_DAYS,
    selectedDays: ['2026-03-05', '2026-05-01'],
    selectedWaitlistDays: ['2026-03-05', '2026-05-01'],
  };
  const { chosen } = press('12 03', rulesFor('days'), chosenBefore);
  const { selectedDays, selectedWaitlistDays } = finishChoice(chosen, schedule);
  expect(selectedDays).toEqual(['2026-03-03', '2026-03-05', '2026-03-12', '2026-05-01']);
  expect(selectedWaitlistDays).toEqual(['2026-03-12', '2026-05-01']);
});

test('a range without an end is one day', () => {
  const { chosen } = press('05', rulesFor('range'));
  expect(finishChoice(chosen, schedule)).toMatchObject({
    startDate: '2026-03-05',
    endDate: '2026-03-05',
  });
});
