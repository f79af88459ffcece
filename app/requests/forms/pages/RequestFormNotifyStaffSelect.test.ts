import { findStaff } from './RequestFormNotifyStaffSelect';

const staffCalled = (abbreviation: string | null, order: number) => ({
  staffKey: String(order),
  abbreviation,
  order,
});
const [ann, nameless] = [staffCalled('ANNA', 1), staffCalled(null, 2)];

test.each([
  ['nn', [ann]],
  ['  ', [ann, nameless]],
])('a search for "%s" copes with somebody who has no abbreviation', (text, found) => {
  expect(findStaff([ann, nameless], text)).toEqual(found);
});
