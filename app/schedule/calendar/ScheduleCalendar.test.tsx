import { act, fireEvent, render, screen, within } from '@testing-library/react';
import { DozaraDate } from 'app/foundation/dates';
import {
  EntryType,
  RequestAvailabilityTypes,
  SwapMarketSwapType,
  TimeDisplayFormatType,
  WeekDisplayType,
} from 'app/foundation/sharedTypes';
import type { SelectedCompany } from 'app/session/companies';
import { useState } from 'react';
import type { ScheduleListItem } from '../data/listItem';
import { ScheduleViewTypes } from '../state/scheduleViews';
import { countEntriesThatFit, countEntriesToShow } from './monthLayout';
import { ScheduleCalendar, type ScheduleCalendarProps } from './ScheduleCalendar';
import { openPhone } from './testCalendar';

beforeEach(openPhone);

const company = { EffectiveWeekDisplayType: WeekDisplayType.MonSun } as SelectedCompany;

function shift(day: string, changes: Partial<ScheduleListItem> = {}): ScheduleListItem {
  return {
    CompanyKey: 'A',
    Date: `${day}T00:00:00`,
    StartDateTimeLocal: `${day}T07:00:00`,
    EndDateTimeLocal: `${day}T15:30:00`,
    Task: {
      TaskKey: 'T1',
      Name: 'Day shift',
      Abbreviation: 'DAY',
      ShowStartTime: true,
      ShowEndTime: true,
    },
    StaffMember: { StaffMemberKey: 'S1', FirstName: 'Ann', LastName: 'Chen', Abbreviation: 'AC' },
    ...changes,
  };
}

function Calendar(props: Partial<ScheduleCalendarProps>) {
  const [month, setMonth] = useState(() => new DozaraDate('2025-03-05'));
  return (
    <ScheduleCalendar
      highlightedDay={month}
      onSelectDate={() => {}}
      scheduleEntries={[]}
      selectedCompany={company}
      viewType={ScheduleViewTypes.CurrentUser}
      {...props}
      onChangeMonth={(newMonth) => {
        props.onChangeMonth?.(newMonth);
        setMonth(newMonth);
      }}
    />
  );
}

const shownMonth = () => screen.getByRole('grid');
const dayCell = (name: RegExp) => within(shownMonth()).getByRole('gridcell', { name });
const spoken = (cell: HTMLElement) => cell.getAttribute('aria-label');

test.each([
  // The calendar's height, a day's entries, and how many of them show.
  [480, 3, 3],
  [480, 4, 2],
  [480, 5, 2],
  [300, 1, 1],
  [300, 2, 0],
  [60, 1, 0],
])('on a calendar %i high, %i entries show %i', (height, count, shown) => {
  expect(countEntriesToShow(count, countEntriesThatFit(height))).toBe(shown);
});

const { CurrentUser, ByStaff, SwapMarket, SwapSchedule, RealTime, RequestAvailability } =
  ScheduleViewTypes;
const ICONS = 1;

test.each([
  [CurrentUser, {}, '12 DAY 7a-3:30p', 0],
  [CurrentUser, { TimeDisplayFormat: TimeDisplayFormatType.Hour24 }, '12 DAY 7:00-15:30', 0],
  [CurrentUser, { PluralTerm: 'Rooms' }, '12 DAY No Rooms', 0],
  [CurrentUser, { ScheduleEntryType: EntryType.Request }, '12 DAY 7a-3:30p', 0],
  [SwapMarket, { SwapMarketSwapType: SwapMarketSwapType.TwoWay }, '12 DAY 7a-3:30p', ICONS],
  [ByStaff, {}, '12 AC DAY', 0],
  [ByStaff, { ScheduleEntryType: EntryType.Request }, '12 AC DAY', ICONS],
  [SwapSchedule, { ScheduleEntryType: EntryType.SwapMarketItem }, '12 DAY AC', ICONS],
  [RealTime, {}, '12', 0],
])('view type %i shows %j as "%s" with %i icons', (viewType, changes, expected, icons) => {
  render(<Calendar scheduleEntries={[shift('2025-03-12', changes)]} viewType={viewType} />);
  const cell = dayCell(/March 12/);
  const words = [...cell.querySelectorAll('[dir=auto]:not([aria-hidden])')].map(ownWordsOf);
  expect(words.join(' ')).toBe(expected.replace('-', '\u2011'));
  expect(cell.querySelectorAll('[aria-hidden]')).toHaveLength(icons);
});

/** Marks may stand within a text. */
const ownWordsOf = (text: Element) =>
  [...text.childNodes]
    .filter((node) => node.nodeType === Node.TEXT_NODE)
    .map((node) => node.textContent)
    .join('')
    .trim();

test('a day says what it holds, and that it holds more than it shows', () => {
  const entries = Array.from({ length: 9 }, () => shift('2025-03-12'));
  const onSelectDate = jest.fn();
  render(<Calendar onSelectDate={onSelectDate} scheduleEntries={entries} />);
  const cell = dayCell(/March 12/);
  const told = '7:00 AM to 3:30 PM, DAY Day shift';
  expect(spoken(cell)).toBe(`Wednesday, March 12, 2025, ${told}; ${told}; 7 more`);
  expect(within(cell).getByText('. . .')).toBeTruthy();
  expect(spoken(dayCell(/March 13/))).toBe('Thursday, March 13, 2025');

  fireEvent.click(cell);
  expect(onSelectDate.mock.calls[0][0].formatAsYearMonthDay()).toBe('2025-03-12');
});

test('months turn both ways, over the turn of the year too, before their owner hears of it', () => {
  jest.useFakeTimers();
  const turns: string[] = [];
  render(<Calendar onChangeMonth={(month) => turns.push(month.formatAsYearMonthDay())} />);
  const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));
  const name = () => shownMonth().getAttribute('aria-label');

  press('Previous month');
  press('Previous month');
  press('Previous month');
  expect(name()).toBe('December 2024');
  expect(turns).toEqual([]);
  act(() => jest.advanceTimersByTime(20));
  press('Next month');
  act(() => jest.advanceTimersByTime(20));
  expect(turns).toEqual(['2024-12-01', '2025-01-01']);
  expect(name()).toBe('January 2025');
  jest.useRealTimers();
});

test('a month that is turned to while the owner hears of the one before stays', () => {
  jest.useFakeTimers();
  const next = () => fireEvent.click(screen.getByRole('button', { name: 'Next month' }));
  const onChangeMonth = jest.fn().mockImplementationOnce(next);
  render(<Calendar onChangeMonth={onChangeMonth} />);
  next();
  act(() => jest.advanceTimersByTime(20));
  expect(shownMonth().getAttribute('aria-label')).toBe('May 2025');
  act(() => jest.advanceTimersByTime(20));
  expect(onChangeMonth.mock.lastCall[0].formatAsYearMonthDay()).toBe('2025-05-01');
  jest.useRealTimers();
});

test('what can wait is done once the months have stopped moving', () => {
  jest.useFakeTimers();
  const onStill = jest.fn();
  render(<Calendar onStill={onStill} />);
  let scroller: HTMLElement | null = shownMonth();
  while (scroller && !scroller.scrollLeft) scroller = scroller.parentElement;
  for (let i = 0; i < 5; i++) {
    act(() => jest.advanceTimersByTime(400));
    fireEvent.scroll(scroller as HTMLElement);
  }
  expect(onStill).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(1000));
  expect(onStill).toHaveBeenCalled();
  jest.useRealTimers();
});

test('a day that was never loaded does not look free', () => {
  const loadedDays = new Set(['2025-03-12', '2025-03-14']);
  const { rerender } = render(
    <Calendar incompleteDays={new Set(['2025-03-14'])} loadedDays={loadedDays} />,
  );
  expect(spoken(dayCell(/March 14/))).toMatch(/An assignment may be missing here$/);
  expect(spoken(dayCell(/March 12/))).toBe('Wednesday, March 12, 2025');
  expect(spoken(dayCell(/March 13/))).toBe('Thursday, March 13, 2025, not loaded');

  rerender(<Calendar isRefreshing isScheduleLoadingSkeletonEnabled loadedDays={loadedDays} />);
  // It stays in its place, or the keyboard would lose it.
  expect(spoken(dayCell(/March 13/))).toBe('Thursday, March 13, 2025, loading');
  expect(dayCell(/March 13/).textContent).toBe('');
  expect(dayCell(/March 12/).textContent).toBe('12');
});

test('while a request is made, a day says whether it can be had, why not, and that it is chosen', () => {
  const availability = new Map([
    ['2025-03-05', { AvailabilityType: RequestAvailabilityTypes.Valid, ConflictReasons: [] }],
    [
      '2025-03-12',
      {
        AvailabilityType: RequestAvailabilityTypes.Conflict,
        ConflictReasons: [{ Message: 'Staffing minimum reached' }],
      },
    ],
  ]);
  render(
    <Calendar
      availability={availability}
      pickedDays={new Set(['2025-03-05'])}
      scheduleEntries={[shift('2025-03-12')]}
      viewType={RequestAvailability}
    />,
  );
  expect(spoken(dayCell(/March 5,/))).toBe('Wednesday, March 5, 2025');
  expect(spoken(dayCell(/March 12/))).toBe(
    'Wednesday, March 12, 2025, blocked: Staffing minimum reached, 7:00 AM to 3:30 PM, DAY Day shift',
  );
  const chosen = within(shownMonth()).getAllByRole('gridcell', { selected: true });
  expect(chosen).toEqual([dayCell(/March 5,/)]);
});
