import type { SubmittedDay } from '../../state';
import { taskCalled } from '../../testRequests';
import { describeCounts, getSubmittableDays, getSubmittableSplitRequests } from './checkedDays';

const Counts = { Submitted: 3, Conflict: 1, Waitlist: 1, Split: 0 };

const row = (day: string, changes: Partial<SubmittedDay> = {}) => ({
  Date: `2026-03-${day}T00:00:00`,
  Task: taskCalled('Day').Task as never,
  ...changes,
});

test('days in conflict hold back only those who have to keep the rules', () => {
  expect(describeCounts(Counts, false)).toBe(
    'Of the 3 submitted requests, 1 ran into conflicts, and 1 will put you on a waitlist.',
  );
  expect(describeCounts(Counts, true)).toMatch('conflicts which will be overridden on submission,');

  const isFull = { IsWaitlist: true };
  const isBlocked = { IsConflict: true };
  const [free, full, blocked, both] = [
    row('09'),
    row('10', isFull),
    row('11', isBlocked),
    row('12', { ...isFull, ...isBlocked }),
  ];
  const result = { Counts, Data: [free, full, blocked, both] as SubmittedDay[] };
  expect(getSubmittableDays(result, false)).toEqual([free, full, both]);
  expect(getSubmittableDays(result, true)).toEqual(result.Data);
});

test('of a split request those parts go on that fall on days without any conflict', () => {
  const Data = [row('09'), row('10'), row('10', { IsConflict: true })];
  const parts = ['2026-03-09T19:00:00', '2026-03-10', '2026-03-11'].map((StartDate) => ({
    StartDate,
  }));
  expect(getSubmittableSplitRequests(parts, { Counts, Data })).toEqual([parts[0]]);
});
