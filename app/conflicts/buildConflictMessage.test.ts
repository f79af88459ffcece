import { Log } from 'app/foundation/log';
import { buildValidationMessageHtml } from './';
import { conflictWords } from './conflictWords';
import { AssignmentConflictType, ConflictAction, type ConflictReason } from './state';

const ann = { StaffMemberKey: 'ann', FirstName: 'Ann', LastName: 'Chen', Abbreviation: 'AC' };
const task = (TaskKey: string, Abbreviation: string) => ({
  TaskKey,
  Abbreviation,
  Name: Abbreviation,
  ShowStartTime: true,
  ShowEndTime: true,
});

const SUBJECTS = {
  conflictStaffMembers: { ann },
  conflictTasks: { night: task('night', 'N'), call: task('call', 'CALL') },
  conflictScheduleEntryDisplayNames: { 'shift-1': 'N late' },
};

const COMPLETE = {
  StaffMemberKey: 'ann',
  TaskKey: 'night',
  MissingTaskKey: 'call',
  Date: '3/10/2026',
  StartTime: '7p',
  EndTime: '7a',
  LocationName: 'ICU',
  StaffTargetName: 'Nurses',
  StaffTargetTarget: 4,
  StaffTargetDiff: 1,
  HoursOffAfterShift: 0,
  ErrorMessage: 'Ask {Staff} [first]',
};

const EVERYTHING = {
  ...COMPLETE,
  IsUnavailable: true,
  IsConstraintOnExistingAssignment: true,
  CustomErrorMessage: 'Two a day',
  CredentialName: 'ACLS',
  DailySumGroupName: 'Off',
  HoursOffAfterSeries: 24,
  NumberOfSeries: 3,
  MaxStaffCount: 5,
  StaffCountOver: 1,
};

/** Chips stand between angle brackets. */
const read = (reason: ConflictReason, more = {}) =>
  buildValidationMessageHtml([reason], { ...SUBJECTS, ...more })[0]
    ?.map((piece) => {
      if (typeof piece === 'string') return piece;
      return `<${('staff' in piece ? piece.staff : piece.task).Abbreviation}>`;
    })
    .join('');

const { Block, Warn } = ConflictAction;

test.each([
  [1, { IsUnavailable: true }, '<AC> unavailable due to <N> from 7p - 7a on 3/10/2026'],
  [1, {}, 'Incompatibility Block: Blocked by <N> on 3/10/2026 <AC>'],
  [
    4,
    { CredentialName: 'ACLS', IsCredentialPending: true },
    '<AC> has pending credentialing for ACLS',
  ],
  [6, {}, 'Minimum 0 Hours Off for <N>'],
  [8, { CustomErrorMessage: '' }, 'Exceeds Max: Nurses of 4 by 1'],
  [15, {}, '<AC> is not included in ICU'],
  [17, {}, '<N> must have <CALL> assigned on 3/10/2026 for <AC>'],
  [21, {}, 'Below Min: Nurses for 7p - 7a'],
  [33, { CustomErrorMessage: 'Two a day' }, 'Two a day'],
  [33, {}, 'Ask {Staff} [first]'],
  [49, {}, 'A conflict of type Unknown (49) occurred'],
])('conflict %i with %j', (ConflictType, data, expected) => {
  const reason = { ConflictType, ConflictAction: Block, MessageData: { ...COMPLETE, ...data } };
  expect(read(reason)).toBe(expected);
});

test.each([
  [1, { IsUnavailable: true, Date: '3/10/2026', StartTime: '7p' }, 'unavailable on 3/10/2026'],
  [7, { StaffMemberKey: 'ann', TaskKey: 'gone' }, '<AC> unavailable'],
  [12, { StaffMemberKey: 'ann' }, 'A conflict of type Staff Availability occurred'],
  [15, { StaffMemberKey: 'gone', LocationName: 'ICU' }, 'is not included in ICU'],
  [21, { StaffTargetName: 'Nurses' }, 'Below Min: Nurses for Any - Any'],
  [33, { ErrorMessage: null }, 'A conflict of type Request Limit Daily Max occurred'],
])('conflict %i says what it can of %j alone', (ConflictType, MessageData, expected) => {
  expect(read({ ConflictType, ConflictAction: Warn, MessageData })).toBe(expected);
});

test('no value that the words name is misspelt', () => {
  const derived = ['Staff', 'Task', 'MissingTask', 'Hours', 'Severity'];
  const known = new Set([...derived, ...Object.keys(EVERYTHING)]);
  const words = Object.values(conflictWords).flatMap((some) =>
    typeof some === 'function' ? [some({}), some(EVERYTHING)] : [some ?? ''],
  );
  const named = words.flatMap((text) => [...text.matchAll(/\{(\w+)\}/g)].map(([, name]) => name));
  expect(named.filter((name) => !known.has(name ?? ''))).toEqual([]);
});

test('an entry shows the name under which the schedule has it', () => {
  const MessageData = { TaskKey: 'night', Date: '3/10/2026' };
  const reason = { ConflictType: AssignmentConflictType.NoTaskShift, MessageData };
  expect(read(reason)).toBe('<N> is not regularly scheduled on 3/10/2026');
  expect(read(reason, { scheduleEntryKey: 'shift-1' })).toBe(
    '<N late> is not regularly scheduled on 3/10/2026',
  );
});

test('ready words are shown as they are, and a conflict unknown to this app is reported', () => {
  const report = jest.spyOn(Log, 'error').mockImplementation();
  expect(read({ ConflictType: 77, Message: 'Ask the desk.' })).toBe('Ask the desk.');
  expect(report).not.toHaveBeenCalled();
  expect(read({ ConflictType: 77 })).toMatch(/^An unknown conflict is preventing this action/);
  expect(report).toHaveBeenCalledTimes(1);
});
