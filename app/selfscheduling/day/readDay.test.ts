import type { PlannedAssignment, PlannedAssignmentsDay } from '../state';
import { readDay } from './readDay';

const tasks = { icu: { taskKey: 'icu' } } as unknown as PlannedAssignmentsDay['tasks'];
const option = (numerator: number, more: Partial<PlannedAssignment> = {}): PlannedAssignment => ({
  taskKey: 'icu',
  numerator,
  denominator: 3,
  ...more,
});
const read = (assignmentOptions?: PlannedAssignment[], items?: PlannedAssignment[]) =>
  readDay({ tasks, assignmentOptions, items });

test.each<[string, PlannedAssignment, Record<string, boolean>, boolean]>([
  ['free', option(2), { isOnOffer: true, isHeld: false, isDisabled: false }, false],
  ['full', option(3), { isOnOffer: true, isHeld: false, isDisabled: true }, true],
  ['full with the person', option(3, { scheduleEntryKey: 'own' }), { isDisabled: false }, true],
  ['barred', option(0, { isDisabledFromDailySumValidation: true }), { isDisabled: true }, true],
  ['fixed', option(1, { denominator: null }), { isOnOffer: false, isDisabled: false }, true],
])('an option that is %s', (_name, row, expected, areAllNeedsMet) => {
  const day = read([row]);
  expect(day.options[0]).toMatchObject(expected);
  expect(day.areAllNeedsMet).toBe(areAllNeedsMet);
});

test('a day without rows has no needs that were met', () => {
  expect(read([], [])).toMatchObject({ hasRows: false, areAllNeedsMet: false });
  expect(read([option(1, { taskKey: 'deleted' })]).hasRows).toBe(false);
});

test('what is pending is marked even where counts are hidden', () => {
  const hidden = { tasks, isHideStaffCount: true };
  expect(readDay({ ...hidden, items: [option(1)] }).isStatusShown).toBe(false);
  const pending = readDay({ ...hidden, items: [option(1, { isPending: true })] });
  expect(pending).toMatchObject({ isStatusShown: true, isCountShown: false });
});
