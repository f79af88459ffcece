import { act, fireEvent, screen } from '@testing-library/react';
import { DozaraDate } from 'app/foundation/dates';
import { RouteKey, send } from 'app/foundation/navEvents';
import { useAppSelector } from 'app/foundation/state';
import { DozaraText } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { useState } from 'react';
import { drawInCompany, openPhone } from '../calendar/testCalendar';
import { ScheduleDateUpdateSource, setSelectedScheduleDate } from '../state/context';
import { setCurrentSchedulePeriod, setSchedulePeriods } from '../state/periods';
import { DatePickerCalendar } from './DatePickerCalendar';
import { DatePickerView, type DatePickerViewProps } from './DatePickerView';
import { HorizontalDatePicker } from './HorizontalDatePicker';
import { HybridDatePicker } from './HybridDatePicker';
import { SchedulePeriodsList } from './SchedulePeriodsList';

beforeEach(() => {
  openPhone();
  jest.useFakeTimers({ advanceTimers: true });
  jest.setSystemTime(new Date('2025-03-05T09:00:00'));
});
afterEach(() => jest.useRealTimers());

type Store = ReturnType<typeof drawInCompany>;

const day = (name: RegExp) => screen.getByRole('gridcell', { name });

function chosen(store: Store) {
  const { selectedDate, scheduleDateUpdateSource: source } = store.getState().schedules.context;
  const name = source === undefined ? undefined : ScheduleDateUpdateSource[source];
  return [selectedDate.formatAsYearMonthDay(), name];
}

test.each([
  ['strip', HorizontalDatePicker, 'HorizontalDatePickerTap'],
  ['calendar that opens', HybridDatePicker, 'HybridDatePickerChange'],
])(
  'the %s chooses a day of the week shown, and follows the list without an echo',
  (_, Picker, source) => {
    const store = drawInCompany(<Picker />);
    fireEvent.click(day(/March 7/));
    expect(chosen(store)).toEqual(['2025-03-07', source]);
    const listMoved = setSelectedScheduleDate(
      new DozaraDate('2025-03-12'),
      ScheduleDateUpdateSource.ListView,
    );
    act(() => void store.dispatch(listMoved));
    expect(screen.getByRole('gridcell', { selected: true })).toBe(day(/March 12/));
    expect(chosen(store)).toEqual(['2025-03-12', 'ListView']);
  },
);

test('a period goes to its first day, a day to itself, and the header knows which it was', () => {
  const periods = [
    { key: 'P1', startDate: new DozaraDate('2025-03-03'), endDate: new DozaraDate('2025-03-30') },
    { key: 'P2', startDate: new DozaraDate('2025-03-31'), endDate: new DozaraDate('2025-04-27') },
  ];
  const store = drawInCompany(
    <>
      <SchedulePeriodsList />
      <DatePickerCalendar />
    </>,
  );
  act(() => {
    store.dispatch(setSchedulePeriods(periods));
    store.dispatch(setCurrentSchedulePeriod(periods[0]));
  });
  const isDateChosen = () => store.getState().schedules.schedulePeriods.isSpecificDateContext;

  fireEvent.click(day(/March 12/));
  expect([...chosen(store), isDateChosen()]).toEqual(['2025-03-12', 'DatePickerHeader', true]);
  fireEvent.click(screen.getByRole('button', { name: /^March 3 .*Current$/ }));
  expect([...chosen(store), isDateChosen()]).toEqual(['2025-03-03', 'DatePickerHeader', false]);
  expect(screen.getByRole('button', { name: 'March 31 - April 27, 2025' })).toBeTruthy();
});

function DayScreen(props: Partial<DatePickerViewProps>) {
  const [date, setDate] = useState(() => new Date(2025, 2, 8, 12));
  const company = useAppSelector(getSelectedCompanyOrThrow);
  return (
    <RouteKey.Provider value="day">
      <DatePickerView
        onSelectedDateChange={setDate}
        selectedCompany={company}
        selectedDate={date}
        {...props}
      >
        <DozaraText>The day's cases</DozaraText>
      </DatePickerView>
    </RouteKey.Provider>
  );
}

test('the date bar goes from day to day over a clock change, and opens a calendar', () => {
  drawInCompany(<DayScreen hasDayNavigation />);
  const pressDate = (name: string) => fireEvent.click(screen.getByRole('button', { name }));
  pressDate('Next day');
  pressDate('Next day');
  pressDate('Monday, 3/10/2025');
  expect(screen.queryByText("The day's cases")).toBeNull();
  fireEvent.click(day(/March 31/));
  expect(screen.getByText("The day's cases")).toBeTruthy();

  pressDate('Monday, 3/31/2025');
  act(() => {
    send('day', 'onNavigationDidFocus', Date.now());
    jest.advanceTimersByTime(0);
  });
  expect(screen.getByText("The day's cases")).toBeTruthy();
  pressDate('Previous day');
  expect(screen.getByText('Sunday, 3/30/2025')).toBeTruthy();
});
