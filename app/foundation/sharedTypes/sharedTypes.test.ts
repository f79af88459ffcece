import {
  canConfirmNotificationStatus,
  canUpdateConfirmationNotificationStatus,
  getConfirmationStatusDisplayItem,
  getConfirmationStatusDisplayItemForTracker,
  getFilterStatusSelectOptions,
  getStaffDisplayName,
  isConfirmationStatusVisible,
  isPhoneNumberTypeTextable,
  PhoneNumberType,
  StaffDisplayFormat,
  NotificationCenterItemConfirmationStatusType as Status,
} from './index';

const staff = { FirstName: 'Ada', LastName: 'Moss', Abbreviation: 'AM' };

test.each([
  [StaffDisplayFormat.Default, 'AM'],
  [StaffDisplayFormat.Abbreviation, 'AM'],
  [StaffDisplayFormat.LastName, 'Moss'],
  [StaffDisplayFormat.FullName, 'Ada Moss'],
  [StaffDisplayFormat.LastNameFirstNameComma, 'Moss, Ada'],
  [StaffDisplayFormat.FirstNameLastNameSpace, 'Ada Moss'],
  [StaffDisplayFormat.LastNameAbbrComma, 'Moss, AM'],
  [StaffDisplayFormat.LastNameAbbreviationParens, 'Moss (AM)'],
  [StaffDisplayFormat.LastCommaFirstAbbrParens, 'Moss, Ada (AM)'],
  [StaffDisplayFormat.FirstNameLastNameAbbreviation, 'Ada Moss AM'],
  [42 as StaffDisplayFormat, 'AM'],
])('staff display format %i gives %s', (format, expected) => {
  expect(getStaffDisplayName(staff, format)).toBe(expected);
});

test.each([
  [{ FirstName: null, LastName: 'Moss', Abbreviation: null }, 'Moss'],
  [{ FirstName: 'Ada', LastName: null, Abbreviation: null }, 'Ada'],
  [{ FirstName: null, LastName: null, Abbreviation: 'AM' }, '(AM)'],
  [{}, ''],
])('of somebody with fewer names only those are shown', (member, expected) => {
  expect(getStaffDisplayName(member, StaffDisplayFormat.LastCommaFirstAbbrParens)).toBe(expected);
});

test.each([
  [StaffDisplayFormat.Abbreviation, { ...staff, Abbreviation: '' }, 'Moss, Ada'],
  [StaffDisplayFormat.LastName, { ...staff, LastName: null }, 'Ada'],
  [StaffDisplayFormat.FullName, { Abbreviation: 'AM' }, 'AM'],
])('nobody is nameless in format %i for lack of what it asks for', (format, member, expected) => {
  expect(getStaffDisplayName(member, format)).toBe(expected);
});

test('a last name that is the abbreviation is shown once', () => {
  const member = { ...staff, Abbreviation: 'MOSS' };
  expect(getStaffDisplayName(member, StaffDisplayFormat.LastNameAbbrComma)).toBe('MOSS');
});

test.each([
  ['Page', false],
  ['Pager', true],
  ['Satellite', true],
  ['constructor', true],
  [PhoneNumberType.PrimaryPager, false],
  [PhoneNumberType.PrimaryMobile, true],
  [undefined, true],
])('with primary pagers excluded, type %s is textable: %s', (type, expected) => {
  expect(isPhoneNumberTypeTextable(type, new Set([PhoneNumberType.PrimaryPager]))).toBe(expected);
});

test.each([
  { status: Status.None, visible: false, confirm: false, update: true, label: undefined },
  { status: Status.Unconfirmed, visible: true, confirm: true, update: true, label: 'Unconfirmed' },
  { status: Status.Outdated, visible: true, confirm: false, update: false, label: 'Outdated' },
  { status: Status.Declined, visible: true, confirm: false, update: true, label: 'Declined' },
  { status: 7 as Status, visible: true, confirm: false, update: true, label: undefined },
])('confirmation status $status can be seen, confirmed and updated as it should', (row) => {
  expect(isConfirmationStatusVisible(row.status)).toBe(row.visible);
  expect(canConfirmNotificationStatus(row.status)).toBe(row.confirm);
  expect(canUpdateConfirmationNotificationStatus(row.status)).toBe(row.update);
  expect(getConfirmationStatusDisplayItem(row.status)?.label).toBe(row.label);
});

test('"Confirmed" is green in lists and black in the tracker', () => {
  const colors = [getConfirmationStatusDisplayItem, getConfirmationStatusDisplayItemForTracker].map(
    (getItem) => getItem(Status.Confirmed)?.style.color,
  );
  expect(colors).toEqual(['#418252', 'black']);
});

test('the status filter offers everything first, as records of its own', () => {
  const options = getFilterStatusSelectOptions();
  expect(options.map(({ label, value }) => [label, value])).toEqual([
    ['View All', -1],
    ['Unconfirmed', 1],
    ['Confirmed', 2],
    ['Declined', 4],
    ['Outdated', 3],
  ]);
  for (const option of options) option.style.color = 'pink';
  expect(getFilterStatusSelectOptions().map(({ style }) => style.color)).not.toContain('pink');
});
