import { act, fireEvent, render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { DozaraDate } from 'app/foundation/dates';
import { ScheduleModeType } from 'app/foundation/sharedTypes';
import { useState } from 'react';
import { ScheduleModePicker } from '../schedule/ScheduleModePicker';
import { ScheduleModeSelector } from '../schedule/ScheduleModeSelector';
import { ExpandableCalendar } from './ExpandableCalendar';
import { DatePickerWithRange } from './range/DatePickerWithRange';
import { ScrollingCalendarPicker } from './ScrollingCalendarPicker';
import { WeekStrip } from './WeekStrip';

const MONDAY = 1;

/** The browser of the tests has no width of its own. */
function turnTo(width: number) {
  const page = document.documentElement;
  Object.defineProperty(page, 'clientWidth', { value: width, configurable: true });
  act(() => void window.dispatchEvent(new Event('resize')));
}

beforeEach(() => {
  turnTo(390);
  jest.useFakeTimers({ advanceTimers: true });
  jest.setSystemTime(new Date('2025-03-05T09:00:00'));
});
afterEach(() => jest.useRealTimers());

const day = (name: string | RegExp) => screen.getByRole('gridcell', { name });
const selected = () => screen.getByRole('gridcell', { selected: true }).getAttribute('aria-label');

/** The browser's own scroller around the element. */
function scrollerOf(element: HTMLElement): HTMLElement {
  let scroller: HTMLElement | null = element;
  while (scroller && !scroller.scrollLeft && !scroller.scrollTop) scroller = scroller.parentElement;
  if (!scroller) throw new Error('Nothing scrolls');
  return scroller;
}

function swipe(element: HTMLElement, pages: number, { isCovered = false } = {}) {
  const scroller = scrollerOf(element);
  const { clientWidth } = document.documentElement;
  jest.spyOn(scroller, 'clientWidth', 'get').mockReturnValue(isCovered ? 0 : clientWidth);
  scroller.scrollLeft += pages * clientWidth;
  fireEvent.scroll(scroller);
  act(() => jest.advanceTimersByTime(200));
}

function Strip({ onSwipe }: { onSwipe?: (day: string) => void }) {
  const [selectedDay, setSelectedDay] = useState(() => new DozaraDate('2025-03-05'));
  return (
    <WeekStrip
      areWeekdaysShown
      height={64}
      onPressDay={setSelectedDay}
      onSwipeToDay={(newDay) => {
        onSwipe?.(newDay.formatAsYearMonthDay());
        setSelectedDay(newDay);
      }}
      selectedDay={selectedDay}
      startDayOfWeek={MONDAY}
    />
  );
}

test('a swipe selects the same weekday of the next or previous week', () => {
  const onSwipe = jest.fn();
  render(<Strip onSwipe={onSwipe} />);
  expect(selected()).toBe('Today, Wednesday, March 5, 2025');

  swipe(day(/March 5/), 0.4);
  expect(onSwipe).not.toHaveBeenCalled();
  swipe(day(/March 5/), 0.6);
  expect(selected()).toBe('Wednesday, March 12, 2025');
  fireEvent.click(day(/Friday/));
  swipe(day(/March 14/), -1);
  swipe(day(/March 7/), -1);
  expect(onSwipe.mock.calls.flat()).toEqual(['2025-03-12', '2025-03-07', '2025-02-28']);
});

test('a tablet that turns still shows the week, and swipes by one', () => {
  const onSwipe = jest.fn();
  render(<Strip onSwipe={onSwipe} />);
  turnTo(844);
  expect(selected()).toBe('Today, Wednesday, March 5, 2025');
  swipe(day(/March 5/), 1);
  expect(onSwipe.mock.calls).toEqual([['2025-03-12']]);
});

test('a week that another page covers stays, though a browser has it stand elsewhere', () => {
  const onSwipe = jest.fn();
  render(<Strip onSwipe={onSwipe} />);
  swipe(day(/March 5/), -1, { isCovered: true });
  expect(onSwipe).not.toHaveBeenCalled();
});

test('the mark of today moves at midnight', () => {
  render(<Strip />);
  jest.setSystemTime(new Date('2025-03-05T23:59:59'));
  act(() => void document.dispatchEvent(new Event('visibilitychange')));
  act(() => jest.advanceTimersByTime(1000));
  expect(screen.getByRole('gridcell', { name: /Today/ }).getAttribute('aria-label')).toBe(
    'Today, Thursday, March 6, 2025',
  );
});

function MonthPicker({
  onPress,
  ...props
}: {
  onPress?: (day: string) => void;
  hideSelectedDay?: boolean;
}) {
  return (
    <ScrollingCalendarPicker
      isReturnToTodayEnabled
      onPressDay={(pressed) => onPress?.(pressed.toNonZonedString())}
      selectedDay={new DozaraDate('2025-04-10')}
      startDayOfWeek={0}
      {...props}
    />
  );
}

function findMonthScroller() {
  const scroller = scrollerOf(screen.getAllByRole('grid')[0] as HTMLElement);
  return function scroll(months = 0) {
    scroller.scrollTop += months * 380;
    fireEvent.scroll(scroller);
    act(() => jest.advanceTimersByTime(100));
  };
}

const months = () => screen.getAllByRole('heading').map((title) => title.textContent);

test('the scrolling months open on the selected day and lead back to today', () => {
  const onPress = jest.fn();
  render(<MonthPicker onPress={onPress} />);
  expect(selected()).toBe('Thursday, April 10, 2025');
  const weekdays = screen.getByText('Sun').parentElement as HTMLElement;
  expect(weekdays.textContent).toBe('SunMonTueWedThuFriSat');

  fireEvent.click(day(/April 30/));
  expect(onPress.mock.calls).toEqual([['2025-04-30T00:00:00']]);

  const scroll = findMonthScroller();
  scroll(12);
  expect(months()).toContain('April 2026');
  expect(months()).not.toContain('March 2025');
  fireEvent.click(screen.getByRole('button', { name: 'Return to Today' }));
  scroll();
  expect(months()).toContain('March 2025');
  expect(screen.queryByRole('button', { name: 'Return to Today' })).toBeNull();
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('fifty months are offered before and after', () => {
  render(<MonthPicker hideSelectedDay />);
  expect(screen.queryByRole('gridcell', { selected: true })).toBeNull();
  const scroll = findMonthScroller();
  scroll(-50);
  expect(months()[0]).toBe('February 2021');
  scroll(100);
  expect(months().at(-1)).toBe('June 2029');
});

test('the keys of a browser go from day to day, and into other months', async () => {
  const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });
  const onSelect = jest.fn();
  render(
    <ExpandableCalendar
      onSelectDay={(picked) => onSelect(picked.formatAsYearMonthDay())}
      selectedDay={new DozaraDate('2025-03-05')}
      startDayOfWeek={MONDAY}
    />,
  );
  await user.click(screen.getByRole('button', { name: 'Show the whole month' }));
  await user.tab();
  await user.tab();
  const focused = () => document.activeElement?.getAttribute('aria-label');
  expect(focused()).toBe('Today, Wednesday, March 5, 2025');
  await user.keyboard('{ArrowRight}{ArrowDown}{ArrowLeft}');
  expect(focused()).toBe('Wednesday, March 12, 2025');
  await user.keyboard('{Enter}');
  await user.keyboard('{ArrowUp}{ArrowUp} ');
  expect(focused()).toBe('Wednesday, February 26, 2025');
  await user.keyboard('{PageDown}');
  expect(onSelect.mock.calls.flat()).toEqual(['2025-03-12', '2025-02-26', '2025-03-01']);
});

test.each([ScheduleModeSelector, ScheduleModePicker])(
  'a press anywhere on it switches (%p)',
  (Control) => {
    const onPress = jest.fn();
    const { rerender } = render(
      <Control onPressSelector={onPress} scheduleMode={ScheduleModeType.List} />,
    );
    fireEvent.click(screen.getByText(/list/i));
    fireEvent.click(screen.getByRole('button', { name: 'Switch to Month' }));
    expect(onPress).toHaveBeenCalledTimes(2);
    rerender(<Control onPressSelector={onPress} scheduleMode={ScheduleModeType.Month} />);
    expect(screen.getByRole('button').getAttribute('aria-label')).toBe('Switch to List');
  },
);

test('a range chooser without its calendar shows both days, and tells which is pressed', () => {
  const onChange = jest.fn();
  const onPressEnd = jest.fn();
  const noRange = { isStartDayHeaderSelected: false, isEndDayHeaderSelected: false };
  render(
    <DatePickerWithRange
      calendarState={noRange}
      isCalendarVisible={false}
      onChangeCalendarState={onChange}
      onPressEndDayHeader={onPressEnd}
    />,
  );
  expect(screen.queryByRole('grid')).toBeNull();
  const [start, end] = screen.getAllByRole('button') as [HTMLElement, HTMLElement];
  expect([start, end].map((button) => button.getAttribute('aria-selected'))).toEqual([
    'true',
    'true',
  ]);
  fireEvent.click(end);
  expect(onChange).not.toHaveBeenCalled();
  expect(onPressEnd).toHaveBeenCalledTimes(1);
});
