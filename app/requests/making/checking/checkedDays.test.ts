import { taskCalled } from '../../testRequests';
import { countSubmittable, describeCounts, getSubmittableSplitRequests } from './checkedDays';

const Counts = { Submitted: 3, Conflict: 1, Waitlist: 1, Split: 0 };

test('days in conflict hold back only those who have to keep the rules', () => {
  expect(describeCounts(Counts, false)).toBe(
    'Of the 3 submitted requests, 1 ran into conflicts, and 1 will put you on a waitlist.',
  );
  expect(countSubmittable(Counts, false)).toBe(2);
  expect(describeCounts(Counts, true)).toMatch('conflicts which will be overridden on submission,');
  expect(countSubmittable(Counts, true)).toBe(3);
});

test('of a split request those parts go on that fall on days without any conflict', () => {
  const Task = taskCalled('Day').Task as never;
  const row = (day: string, IsConflict = false) => ({ Date: `${day}T00:00:00`, Task, IsConflict });
  const Data = [row('2026-03-09'), row('2026-03-10'), row('2026-03-10', true)];
  const parts = ['2026-03-09T19:00:00', '2026-03-10', '2026-03-11'].map((StartDate) => ({
    StartDate,
  }));
  expect(getSubmittableSplitRequests(parts, { Counts, Data })).toEqual([parts[0]]);
});
