import { combineReducers, legacy_createStore as createStore } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { DozaraDate } from 'app/foundation/dates';
import { Provider } from 'react-redux';
import type { ScheduleContent } from '../data/scheduleData';
import { ScheduleDateUpdateSource } from '../state/context';
import { schedulesReducer } from '../state/schedules';
import { ScheduleViewTypes } from '../state/scheduleViews';
import type { ScheduleEntryListProps } from './listProps';
import { ScheduleEntryList } from './ScheduleEntryList';
import { makeShift } from './testShifts';

const ROW_HEIGHT = 50;
const startDay = new DozaraDate('2025-03-05');
const endDay = startDay.addDays(27);
const allDays = Array.from({ length: 28 }, (_, index) => startDay.addDays(index));
const shifts = allDays
  .filter((_day, index) => index % 2 === 0)
  .map((day) => makeShift(day.formatAsYearMonthDay()));
const failure = { error: { status: 'FETCH_ERROR' }, retry: jest.fn() };

const filled = {
  status: 'filled',
  days: new Map(allDays.map((day) => [day.formatAsYearMonthDay(), []])),
  incompleteDays: new Set<string>(),
  isRefreshing: false,
  isLoadingMore: false,
  loadLater: jest.fn(),
  loadedAt: new DozaraDate('2025-03-05T05:02'),
} as const;

beforeEach(function layOutRows() {
  jest.clearAllMocks();
  jest.useFakeTimers();
  define('clientWidth', () => 390);
  define('offsetHeight', () => 700);
  define('clientHeight', ({ style }) => (style.position === 'absolute' ? ROW_HEIGHT : 700));
  jest.spyOn(HTMLElement.prototype, 'getBoundingClientRect').mockImplementation(function measure(
    this: HTMLElement,
  ) {
    return { left: 0, top: -scrolledBy(this), width: 390, height: ROW_HEIGHT } as DOMRect;
  });
});

type Size = 'clientWidth' | 'clientHeight' | 'offsetHeight';

function define(name: Size, measure: (element: HTMLElement) => number) {
  const get = function get(this: HTMLElement) {
    return measure(this);
  };
  Object.defineProperty(HTMLElement.prototype, name, { configurable: true, get });
}

function scrolledBy({ parentElement }: HTMLElement): number {
  return parentElement ? parentElement.scrollTop + scrolledBy(parentElement) : 0;
}

function openList(changes: Partial<ScheduleEntryListProps> = {}, settledAfterMs = 1000) {
  const store = createStore(combineReducers({ schedules: schedulesReducer }));
  const draw = (more: Partial<ScheduleEntryListProps> = {}) => (
    <Provider store={store}>
      <ScheduleEntryList
        content={filled}
        endDay={endDay}
        onPressScheduleEntry={() => {}}
        scheduleEntries={shifts}
        selectedCompany={{ TimeFormat: 'h:mm a' }}
        selectedDay={startDay}
        startDay={startDay}
        viewType={ScheduleViewTypes.CurrentUser}
        {...changes}
        {...more}
      />
    </Provider>
  );
  const { rerender, unmount } = render(draw());
  act(() => jest.advanceTimersByTime(settledAfterMs));
  return {
    change: (more: Partial<ScheduleEntryListProps>) => rerender(draw(more)),
    unmount,
    selection: () => store.getState().schedules.context,
  };
}

function findScrollArea(): HTMLElement {
  let area = screen.getAllByRole('heading')[0] as HTMLElement;
  while (getComputedStyle(area).overflowY !== 'auto') area = area.parentElement as HTMLElement;
  return area;
}

/** To the given row of those that are 50 high. */
function scrollTo(row: number) {
  const area = findScrollArea();
  area.scrollTop = row * ROW_HEIGHT;
  fireEvent.scroll(area);
}

const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));
const free = () => screen.queryAllByText('No Assignments');

test.each<[string, ScheduleContent, RegExp]>([
  ['while it loads', { status: 'loading' }, /^$/],
  ['when it can not be loaded', { status: 'failed', failure }, /can't reach Dozara.*Retry/],
])('a schedule does not look free %s', (_when, content, text) => {
  openList({ content, scheduleEntries: [] });
  expect(document.body.textContent).toMatch(text);
  expect(free()).toHaveLength(0);
});

test('what was loaded stays to be read while it is loaded again, and when that fails', () => {
  const { change } = openList({ content: { ...filled, isRefreshing: true } });
  expect(screen.getByRole('progressbar')).toBeTruthy();
  expect(screen.getAllByRole('button', { name: /DAY/ })).not.toHaveLength(0);

  change({ content: { ...filled, failure } });
  expect(screen.queryByRole('progressbar')).toBeNull();
  expect(screen.getByRole('alert').textContent).toMatch(/Last updated Mar 5, 2025 5:02a/);
  expect(screen.getAllByRole('button', { name: /DAY/ })).not.toHaveLength(0);
  fireEvent.click(screen.getByRole('button', { name: 'Retry' }));
  expect(failure.retry).toHaveBeenCalledTimes(1);
});

test.each([
  ['without a match', []],
  ['with matches', shifts],
])('a search %s says which days it knows, and goes on when asked to', (_, scheduleEntries) => {
  openList({ scheduleEntries, searchText: 'smi', endDay: startDay.addDays(2) });
  expect(screen.queryAllByText('No Matches')).toHaveLength(scheduleEntries.length ? 0 : 1);
  expect(free()).toHaveLength(0);
  expect(screen.getByText('Searched from March 5, 2025 to March 7, 2025.')).toBeTruthy();
  expect(filled.loadLater).not.toHaveBeenCalled();
  fireEvent.click(screen.getByRole('button', { name: 'Search Further' }));
  expect(filled.loadLater).toHaveBeenCalledTimes(1);
});

test('the end of the list asks for later days, however large the screen is', () => {
  openList({ endDay: startDay.addDays(2) });
  expect(filled.loadLater).toHaveBeenCalledTimes(1);
});

test('once the user has scrolled, the day at the top is selected; the list stays where it is', () => {
  const { change, selection } = openList();
  const before = selection().selectedDate;
  scrollTo(2);
  wait(700);
  scrollTo(8);
  wait(700);
  expect(selection().selectedDate).toBe(before);

  // The browser tells of a scroll's end a moment later.
  wait(200);
  const { selectedDate, scheduleDateUpdateSource } = selection();
  expect(selectedDate.formatAsYearMonthDay()).toBe('2025-03-09');
  expect(scheduleDateUpdateSource).toBe(ScheduleDateUpdateSource.ListView);

  change({
    selectedDay: selectedDate,
    scheduleDateUpdateSource,
    content: { ...filled, isRefreshing: true },
  });
  scrollTo(20);
  wait(1000);
  expect(selection().selectedDate.formatAsYearMonthDay()).toBe('2025-03-15');
});

test('who opens another page while the list still scrolls comes back to the same day', () => {
  const { selection, unmount } = openList();
  scrollTo(20);
  wait(2000);
  const { selectedDate } = selection();
  scrollTo(21);
  unmount();
  wait(2000);
  expect(selection().selectedDate).toBe(selectedDate);
});

test('what is searched for begins at the selected day or after it, and selects no other', () => {
  const { change, selection } = openList();
  const before = selection().selectedDate;
  change({
    searchText: 'night',
    selectedDay: new DozaraDate('2025-03-16'),
    scheduleDateUpdateSource: ScheduleDateUpdateSource.ListView,
    scheduleEntries: shifts.filter(
      ({ Date: day = '' }) => day < '2025-03-10' || day > '2025-03-20',
    ),
  });
  wait(2000);
  const daysBefore = 3;
  expect(findScrollArea().scrollTop).toBe(daysBefore * 2 * ROW_HEIGHT);
  expect(selection().selectedDate).toBe(before);
});

test('a list that has just begun stays at its day when an answer leaves out rows above it', () => {
  const first = startDay.formatAsYearMonthDay();
  const taken = Array.from({ length: 12 }, () => makeShift(first));
  const { change, selection } = openList(
    { selectedDay: startDay.addDays(2), scheduleEntries: [...taken, ...shifts] },
    20,
  );
  const before = selection().selectedDate;
  change({ scheduleEntries: shifts });
  wait(2000);
  const daysBefore = 2;
  expect(findScrollArea().scrollTop).toBe(daysBefore * 2 * ROW_HEIGHT);
  expect(selection().selectedDate).toBe(before);
});

test('who scrolls on at once after coming back is followed too', () => {
  const { selection } = openList({ selectedDay: startDay.addDays(7) }, 300);
  scrollTo(40);
  wait(1000);
  expect(selection().scheduleDateUpdateSource).toBe(ScheduleDateUpdateSource.ListView);
});

test('a day that was selected elsewhere is jumped to, which selects nothing', () => {
  const { change, selection } = openList();
  const before = selection().selectedDate;
  expect(screen.queryByText('Friday, March 28, 2025')).toBeNull();

  change({
    selectedDay: new DozaraDate('2025-03-28'),
    scheduleDateUpdateSource: ScheduleDateUpdateSource.SnapToToday,
  });
  wait(2000);
  expect(screen.getAllByText('Friday, March 28, 2025')).not.toHaveLength(0);
  expect(screen.queryByText('Wednesday, March 5, 2025')).toBeNull();
  expect(selection().selectedDate).toBe(before);
});
