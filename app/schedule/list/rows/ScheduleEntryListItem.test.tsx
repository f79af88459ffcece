import { fireEvent, render, screen } from '@testing-library/react';
import {
  EntryType,
  StaffDisplayFormat,
  SwapMarketSwapType,
  TimeDisplayFormatType,
} from 'app/foundation/sharedTypes';
import { ScheduleViewTypes } from '../../state/scheduleViews';
import { dayTask, makeShift } from '../testShifts';
import { ScheduleEntryListItem, type ScheduleEntryListItemProps } from './ScheduleEntryListItem';

type Changes = Parameters<typeof makeShift>[1];
type Look = Omit<ScheduleEntryListItemProps, 'entry'>;

const shift = (changes?: Changes) => makeShift('2025-03-05', changes);
const row = () => screen.getByRole('button');
const linkFormat = (staffDisplayFormat: StaffDisplayFormat) => ({ staffDisplayFormat });
const offTask = { ...dayTask, ShowStartTime: false, ShowEndTime: false };
const DAY = 'DAY Day shift';
const ANN = 'Ann Chen AC';

test.each<[string, Changes, Look, string, string]>([
  ['a shift', {}, {}, `7:00 AM to 3:30 PM, ${DAY}, ${ANN}`, '7:00a\n3:30pDAYAC'],
  [
    'a struck and noted night shift without credit',
    {
      EndDateTimeLocal: '2025-03-06T00:15:00',
      IsStruck: true,
      HasNote: true,
      IsCredit: false,
      IsTagged: true,
    },
    {},
    `7:00 AM to 12:15 AM, ${DAY}, ${ANN}, struck, has a note, no credit, tagged`,
    '7:00a\n12:15aDAYAC',
  ],
  [
    'no credit where the company hides it',
    { IsCredit: false },
    { isHideNoCreditEnabled: true },
    `7:00 AM to 3:30 PM, ${DAY}, ${ANN}`,
    '7:00a\n3:30pDAYAC',
  ],
  [
    '24 hours',
    { TimeDisplayFormat: TimeDisplayFormatType.Hour24 },
    { timeFormat: 'h:mm a' },
    `7:00 to 15:30, ${DAY}, ${ANN}`,
    '7:00\n15:30DAYAC',
  ],
  [
    'a start without an end',
    { Task: { ...dayTask, ShowEndTime: false } },
    {},
    `Start 7:00 AM, ${DAY}, ${ANN}`,
    'Start\n7:00aDAYAC',
  ],
  [
    'the names of a task and a colleague that have no codes',
    {
      Task: { ...dayTask, Abbreviation: '' },
      StaffMember: { StaffMemberKey: 'b', FirstName: 'Bo', LastName: 'Lind', Abbreviation: '' },
    },
    {},
    '7:00 AM to 3:30 PM, Day shift, Bo Lind',
    '7:00a\n3:30pDay shiftLind, Bo',
  ],
  ['a day without times', { Task: offTask }, {}, `${DAY}, ${ANN}`, '-DAYAC'],
  [
    'people first, by staff',
    {},
    { viewType: ScheduleViewTypes.ByStaff },
    `7:00 AM to 3:30 PM, ${DAY}, ${ANN}`,
    '7:00a\n3:30pACDAY',
  ],
  [
    'a room that nobody has, whatever its time format',
    { PluralTerm: 'Rooms', ScheduleEntryType: EntryType.Capacity },
    {},
    `No Rooms, ${DAY}, ${ANN}`,
    'No\nRoomsDAY',
  ],
  [
    'whose encounter it is, in a quick link',
    { ScheduleEntryType: EntryType.Capacity, EncounterKey: '1', QuickLinkKey: 'link' },
    linkFormat(StaffDisplayFormat.FullName),
    `7:00 AM to 3:30 PM, ${DAY}, ${ANN}`,
    '7:00a\n3:30pDAYAC',
  ],
  [
    'names as an organisation writes them',
    {},
    linkFormat(StaffDisplayFormat.LastNameFirstNameComma),
    `7:00 AM to 3:30 PM, ${DAY}, Chen, Ann`,
    '7:00a\n3:30pDAYChen, Ann',
  ],
  [
    'the abbreviation in a format that nobody knows',
    {},
    linkFormat(42 as StaffDisplayFormat),
    `7:00 AM to 3:30 PM, ${DAY}, AC`,
    '7:00a\n3:30pDAYAC',
  ],
  [
    'a task that nobody has',
    { StaffMember: undefined, ScheduleEntryType: EntryType.UnassignedTask, IsCredit: false },
    {},
    `7:00 AM to 3:30 PM, ${DAY}`,
    '7:00a\n3:30pDAY',
  ],
  [
    'a surgeon',
    { Surgeon: 'Kim', ScheduleEntryType: EntryType.DailyCase },
    {},
    `7:00 AM to 3:30 PM, ${DAY}, Kim, ${ANN}`,
    '7:00a\n3:30pDAY [Kim]AC',
  ],
])('a row shows and says %s', (_what, changes, look, spoken, written) => {
  render(<ScheduleEntryListItem {...look} entry={shift(changes)} />);
  expect(row().getAttribute('aria-label')).toBe(spoken);
  expect(withoutIcons(row())).toBe(written);
});

/** How many marks stand in a row, and what it says of them. */
test.each<[string, Changes, Look, number, RegExp]>([
  ['the swap market', { IsSwapMarketItem: true }, {}, 1, /on the swap market$/],
  [
    'a swap of two shifts',
    { IsSwapMarketItem: true, SwapMarketSwapType: SwapMarketSwapType.TwoWay },
    { isAvailableShiftsSchedule: true },
    1,
    /two-way swap$/,
  ],
  [
    'a blocked swap',
    { IsSwapMarketItem: true, IsBlockedSwapMarketItemHideIcon: true },
    {},
    0,
    /AC$/,
  ],
  ['a request', { ScheduleEntryType: EntryType.Request, IsCredit: false }, {}, 1, /request$/],
  [
    'a request about to be rejected',
    { ScheduleEntryType: EntryType.Request, IsPendingRejection: true },
    {},
    1,
    /request, pending rejection$/,
  ],
  ['a shift that is on now', { IsOnNow: true }, {}, 0, /on now$/],
])('marks of %s', (_what, changes, look, icons, spoken) => {
  render(<ScheduleEntryListItem {...look} entry={shift(changes)} />);
  expect(row().querySelectorAll('[aria-hidden]')).toHaveLength(icons);
  expect(row().getAttribute('aria-label')).toMatch(spoken);
});

test('a row that is used again shows, and opens, the entry that it now stands for', () => {
  const onPress = jest.fn();
  const cases = ['Kim', 'Lee'].map((Surgeon) =>
    shift({ ScheduleKey: undefined, DailyCaseKey: Surgeon, Surgeon }),
  );
  const draw = (entry = cases[0] as (typeof cases)[number]) => (
    <ScheduleEntryListItem entry={entry} onPressScheduleEntry={onPress} />
  );
  const { rerender } = render(draw());
  rerender(draw(cases[1]));
  expect(row().textContent).toContain('Lee');

  fireEvent.click(row());
  expect(onPress.mock.calls).toEqual([[cases[1]]]);
  expect(row().dataset.testid).toBe('Schedule:Select:AC:DAY:2025-03-05');

  rerender(draw({ ...shift(), StartDateTimeLocal: '2025-03-05T09:00:00', IsStruck: true }));
  expect(row().textContent).toContain('9:00a');
  expect(row().getAttribute('aria-label')).toContain('struck');
});

function withoutIcons(element: Element): string {
  const copy = element.cloneNode(true) as Element;
  for (const icon of copy.querySelectorAll('[aria-hidden]')) icon.remove();
  return copy.textContent ?? '';
}
