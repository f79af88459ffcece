import { DozaraDate } from 'app/foundation/dates';
import { withEndToChoose, withPressedDay, withStartToChoose } from './dateRange';

const empty = { isStartDayHeaderSelected: false, isEndDayHeaderSelected: false, requestKey: 'R1' };

test.each([
  ['a day alone is a whole range', ['10'], '10', '10', 'end'],
  ['a later day ends the range', ['10', '14'], '10', '14', 'both'],
  ['the same day ends it too', ['10', '10'], '10', '10', 'both'],
  ['a third day starts another range', ['10', '14', '12'], '12', '12', 'end'],
  ['an earlier day starts another range', ['10', '04'], '04', '04', 'end'],
  ['and then waits for its end', ['10', '04', '08'], '04', '08', 'both'],
])('%s', (_, presses, start, end, highlighted) => {
  const state = presses.reduce(
    (before, day) => withPressedDay(before, new DozaraDate(`2026-03-${day}`)),
    empty,
  );
  expect(state).toMatchObject({
    startDate: `2026-03-${start}`,
    endDate: `2026-03-${end}`,
    isStartDayHeaderSelected: highlighted === 'both',
    isEndDayHeaderSelected: true,
    nextSelectionIsEndDay: highlighted === 'end',
    requestKey: 'R1',
  });
});

test('the days above the calendar choose what the next press sets', () => {
  const range = withPressedDay(
    withPressedDay(empty, new DozaraDate('2026-03-10')),
    new DozaraDate('2026-03-14'),
  );
  const press = (state: typeof range) => withPressedDay(state, new DozaraDate('2026-03-20'));
  expect(press(withEndToChoose(range))).toMatchObject({
    startDate: '2026-03-10',
    endDate: '2026-03-20',
  });
  expect(press(withStartToChoose(range))).toMatchObject({
    startDate: '2026-03-20',
    endDate: '2026-03-20',
  });
});
