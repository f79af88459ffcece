import { EntryType, StaffDisplayFormat, TimeDisplayFormatType } from 'app/foundation/sharedTypes';
import { projectDetailItem } from '..';
import { projectListItem, ScheduleListItemType } from '../state';
import type { ScheduleListItemDto } from './answers';
import type { ScheduleEntryDetailDto } from './entryDetail';

const { Hour12, Hour24 } = TimeDisplayFormatType;

const style = { colorForegroundHex: '#FFF', colorBackgroundHex: '#000' };
const staff = {
  ada: { staffKey: 'ada', firstName: 'Ada', lastName: 'Moss', abbreviation: 'AM', style, order: 3 },
  bo: { staffKey: 'bo', firstName: 'Bo', lastName: 'Lind', abbreviation: 'BL', style },
};
const tasks = { day: { taskKey: 'day', name: 'Day Shift', abbreviation: 'D', style } };

const item = (more: Partial<ScheduleListItemDto> = {}): ScheduleListItemDto => ({
  itemType: ScheduleListItemType.ScheduleEntry,
  key: 'one',
  companyKey: 'north',
  date: '2025-03-05',
  startTime: '2025-03-05T19:00:00',
  taskKey: 'day',
  staffKey: 'ada',
  isCredit: false,
  ...more,
});

const project = (more?: Partial<ScheduleListItemDto>, company = { TimeFormat: 'H:mm' }) =>
  projectListItem(item(more), company, staff, tasks);

test('an item becomes an entry with its task and staff member', () => {
  const Style = { ColorForegroundHex: '#FFF', ColorBackgroundHex: '#000' };
  expect(project({ hasNote: true, isSwapMarket: true, availableShiftPriority: {} })).toEqual({
    CompanyKey: 'north',
    ScheduleKey: 'one',
    Date: '2025-03-05',
    StartDateTimeLocal: '2025-03-05T19:00:00',
    Task: {
      TaskKey: 'day',
      Name: 'Day Shift',
      Abbreviation: 'D',
      ShowStartTime: true,
      ShowEndTime: false,
      Style,
    },
    StaffMember: {
      StaffMemberKey: 'ada',
      FirstName: 'Ada',
      LastName: 'Moss',
      Abbreviation: 'AM',
      Style,
      Order: 3,
    },
    IsCredit: false,
    TimeDisplayFormat: Hour24,
    HasNote: true,
    IsSwapMarketItem: true,
    AvailableShiftPriority: {
      IsPriorityAvailableShiftOptionsEnabled: false,
      IsAllowBypassShiftRemovalThresholdEnabled: false,
      IsShiftRemovalThresholdOverrideEnabled: false,
      PriorityAvailableShiftsLabel: '',
    },
  });
});

const { DailyCase, Capacity, DefaultRoomAssignment, Swap, QuickLink, Request, UnassignedTask } =
  ScheduleListItemType;

test.each([
  [
    { itemType: DailyCase, roleAssignmentLabel: 'Dr. Nair' },
    {
      ScheduleKey: undefined,
      DailyCaseKey: 'one',
      ScheduleEntryType: EntryType.DailyCase,
      Surgeon: 'Dr. Nair',
      IsCredit: false,
    },
  ],
  [
    { itemType: Capacity, linkKey: 'link' },
    {
      ScheduleKey: undefined,
      EncounterKey: 'one',
      ScheduleEntryType: EntryType.Capacity,
      QuickLinkKey: 'link',
      IsCredit: true,
    },
  ],
  [
    { itemType: DefaultRoomAssignment, pluralTerm: 'Cases', isPublished: true },
    {
      ScheduleKey: undefined,
      RoomAssignmentKey: 'one',
      ScheduleEntryType: EntryType.Capacity,
      PluralTerm: 'Cases',
      IsPublished: true,
      IsCredit: true,
    },
  ],
  [
    { itemType: Swap, newStaffKey: 'bo', credit: 8, swapMarketItemRequestKey: 'request' },
    {
      ScheduleKey: 'one',
      newStaffMember: expect.objectContaining({ StaffMemberKey: 'bo' }),
      credit: 8,
      swapMarketItemRequestKey: 'request',
    },
  ],
  [
    { itemType: QuickLink, isOnNow: true },
    { ScheduleKey: 'one', LinkKey: '', IsOnNow: true },
  ],
  [
    { itemType: Request, isPendingRejection: true },
    {
      ScheduleKey: 'one',
      RequestKey: 'one',
      ScheduleEntryType: EntryType.Request,
      IsPendingRejection: true,
    },
  ],
  [
    { itemType: UnassignedTask, staffKey: 'nobody' },
    { ScheduleEntryType: EntryType.UnassignedTask, StaffMember: undefined },
  ],
])('%j has what its kind needs', (more, expected) => {
  expect(project(more)).toMatchObject(expected);
});

test.each([
  [{ taskKey: 'gone' }, 'Task is empty for entry one'],
  [{ staffKey: 'gone' }, 'Staff is empty for entry one'],
  [{ itemType: Swap, newStaffKey: 'gone' }, 'Staff is empty for entry one'],
  [{ itemType: 8 as ScheduleListItemType }, 'Schedule list item type not supported'],
])('%j can’t be shown', (more, message) => {
  expect(() => project(more)).toThrow(message);
});

test('entries share a task’s record only where it says the same', () => {
  expect(project().Task).toBe(project({ key: 'two' }).Task);
  expect(project({ displayName: 'Float' }).Task.Abbreviation).toBe('Float');
  expect(project({ displayName: '' }).Task.Abbreviation).toBe('');
  expect(project({ startTime: null }).Task.ShowStartTime).toBe(false);
  expect(project().Task).toMatchObject({ Abbreviation: 'D', ShowStartTime: true });
});

test.each([
  [0, { TimeFormat: 'H:mm' }, Hour12],
  [1, { TimeFormat: 'h:mm a' }, Hour24],
  [2, { TimeFormat: 'h:mm A' }, Hour12],
  [undefined, { TimeFormat: 'H:mm' }, Hour24],
  [null, { TimeFormat: 'H:mm', TimeFormatType: Hour12 }, Hour12],
])('clock %s in a company with %j is %s', (timeDisplayFormat, company, expected) => {
  expect(project({ timeDisplayFormat }, company).TimeDisplayFormat).toBe(expected);
});

test('the detail of an entry names phone numbers by kind, and only formats that there are', () => {
  const phone = (type: number) => ({ type, phoneNumber: '555-0117' });
  const dto = {
    date: '2025-03-05',
    scheduleNote: 'Bring the keys',
    staffDisplayFormat: 10,
    task: { taskKey: 'day', name: 'Day', abbreviation: 'D', extension: '4120', style },
    staffMember: { staffMemberKey: 'ada', phoneNumbers: [phone(3), phone(9)], style },
  } as ScheduleEntryDetailDto;

  expect(projectDetailItem(dto)).toMatchObject({
    Note: 'Bring the keys',
    TimeDisplayFormat: Hour24,
    StaffDisplayFormat: undefined,
    Tags: [],
    Task: { Extension: '4120' },
    StaffMember: { StaffMemberKey: 'ada', PhoneNumbers: [{ Type: 'Pager' }, { Type: undefined }] },
    AvailableShiftPriority: { PriorityAvailableShiftsLabel: '' },
  });
  expect(projectDetailItem({ ...dto, staffDisplayFormat: 0 }).StaffDisplayFormat).toBe(
    StaffDisplayFormat.Default,
  );
});
