import type { SwapMarketItemDetail } from '../types';
import { buildRowData } from './buildRowData';

const person = (StaffMemberKey: string) => ({
  StaffMemberKey,
  FirstName: StaffMemberKey,
  LastName: '',
  Abbreviation: '',
});
const [maya, owen, noah] = ['maya', 'owen', 'noah'].map(person);

const posted = {
  SwapMarketItemKey: 'item',
  Date: '2027-03-14T00:00:00',
  Task: { TaskKey: 't', Name: 'T', Abbreviation: 'T', ShowStartTime: true, ShowEndTime: true },
  StaffMember: maya,
  ScheduleViews: [],
} as SwapMarketItemDetail;

/** The values that show, by their labels. */
function rowsOf(item: Partial<SwapMarketItemDetail>, chosenStaff?: typeof maya) {
  const shownWith = {
    chosenStaff,
    locations: [],
    companyTimeFormat: 'H:mm',
  };
  const rows = buildRowData({ ...posted, ...item }, shownWith);
  return Object.fromEntries(
    rows
      .filter(({ hideCondition }) => !hideCondition)
      .map(({ labelProps, valueProps }) => [(labelProps as { text: string }).text, valueProps]),
  );
}

test.each<[string, Partial<SwapMarketItemDetail>, typeof maya, typeof maya, typeof maya]>([
  ['nobody yet', {}, undefined, maya, undefined],
  ['one who is looked at', {}, owen, maya, owen],
  [
    'one who is looked at, while another needs consent',
    { IsPendingApproval: true, PendingStaffMember: noah },
    owen,
    maya,
    owen,
  ],
  [
    'one who needs consent to have it',
    { IsPendingApproval: true, PendingStaffMember: noah, OriginalStaffMember: maya },
    undefined,
    maya,
    noah,
  ],
  [
    'one who has it already',
    { StaffMember: owen, OriginalStaffMember: maya },
    undefined,
    maya,
    owen,
  ],
])('a shift that goes to %s', (_, item, chosen, staff, newStaff) => {
  const rows = rowsOf(item, chosen);
  expect(rows.Staff).toMatchObject({ staff });
  expect(rows['New Staff'] && (rows['New Staff'] as { staff: unknown }).staff).toBe(newStaff);
});

test('what is unknown has no row; all notes stand together', () => {
  expect(Object.keys(rowsOf({}))).toEqual(['Date', 'Staff', 'Task']);
  const Notes = [
    { SubmittedUserFirstName: 'Maya', SubmittedUserLastName: 'B', Note: 'Any<br/>day' },
  ];
  expect(rowsOf({ ScheduleNote: 'Keys', Notes }).Notes).toMatchObject({
    text: 'Schedule Notes: Keys\nMaya B: Any\nday',
  });
});
