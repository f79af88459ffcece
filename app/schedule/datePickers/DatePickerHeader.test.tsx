import { act, fireEvent, screen } from '@testing-library/react';
import { DozaraDate } from 'app/foundation/dates';
import { FeatureKey, ScheduleModeType } from 'app/foundation/sharedTypes';
import { drawInCompany } from '../calendar/testCalendar';
import {
  ScheduleDateUpdateSource,
  setSelectedScheduleDate,
  setSelectedScheduleViewType,
} from '../state/context';
import { setIsSpecificDateContext, setSchedulePeriods } from '../state/periods';
import { ScheduleViewTypes } from '../state/scheduleViews';
import { DatePickerHeader } from './DatePickerHeader';

const mockNavigate = jest.fn();
jest.mock('app/session/navigation', () => ({
  ...jest.requireActual('app/session/navigation'),
  navigate: (name: string) => () => mockNavigate(name),
}));

const { DatePickerHeader: Picked, ListView, SnapToToday } = ScheduleDateUpdateSource;

beforeEach(() => {
  mockNavigate.mockClear();
  jest.useFakeTimers({ advanceTimers: true });
  jest.setSystemTime(new Date('2025-03-05T09:00:00'));
});
afterEach(() => jest.useRealTimers());

type Store = ReturnType<typeof drawInCompany>;

const context = (store: Store) => store.getState().schedules.context;
const goTo = (store: Store, day: string) =>
  act(() => void store.dispatch(setSelectedScheduleDate(new DozaraDate(day), ListView)));
const pressTitle = () => fireEvent.click(screen.getByRole('button', { name: /select date/ }));

test('the date leads to a calendar, and a day of it to the schedule of that day', () => {
  const store = drawInCompany(<DatePickerHeader />);
  goTo(store, '2025-12-31');
  expect(screen.getByText("Dec'25 - Jan'26")).toBeTruthy();

  pressTitle();
  fireEvent.click(screen.getByRole('button', { name: 'Close' }));
  act(() => jest.advanceTimersByTime(1000));
  expect(screen.queryByRole('dialog')).toBeNull();

  pressTitle();
  fireEvent.click(screen.getByRole('gridcell', { name: 'Friday, December 12, 2025' }));
  expect(context(store).selectedDate.formatAsYearMonthDay()).toBe('2025-12-12');
  expect(context(store).scheduleDateUpdateSource).toBe(Picked);
  act(() => jest.advanceTimersByTime(1000));
  expect(screen.queryByRole('dialog')).toBeNull();
});

test.each([
  ['Home with a mode of its own', true, [ScheduleModeType.List, ScheduleModeType.Month]],
  ['every other schedule', false, [ScheduleModeType.Month, ScheduleModeType.List]],
])('the switch turns the list of %s into a month before it tells', (_, isHomeTab, modes) => {
  const modesWhenTold: ScheduleModeType[] = [];
  const store = drawInCompany(
    <DatePickerHeader
      isHomeTab={isHomeTab}
      isMobileDefaultScheduleSettingsEnabled
      onScheduleModePressed={() => {
        const { scheduleMode, homeTabScheduleMode } = context(store);
        modesWhenTold.push(scheduleMode, homeTabScheduleMode);
      }}
    />,
  );
  fireEvent.click(screen.getByRole('button', { name: 'Switch to Month' }));
  expect(modesWhenTold).toEqual(modes);
  expect(screen.getByText("Mar '25")).toBeTruthy();
});

test('Today is the day on which it is pressed, also after a night with the app open', () => {
  const store = drawInCompany(<DatePickerHeader />, [FeatureKey.MobileSnapToToday]);
  jest.setSystemTime(new Date('2025-03-06T00:05:00'));
  fireEvent.click(screen.getByRole('button', { name: 'Today' }));
  expect(context(store).selectedDate.toNonZonedString()).toBe('2025-03-06T00:00:00');
  expect(context(store).scheduleDateUpdateSource).toBe(SnapToToday);
});

test('a schedule view is browsed by its periods, until a day is chosen', () => {
  const store = drawInCompany(<DatePickerHeader isScheduleView />);
  const periods = [
    { key: 'P1', startDate: new DozaraDate('2025-03-03'), endDate: new DozaraDate('2025-03-30') },
    { key: 'P2', startDate: new DozaraDate('2025-03-31'), endDate: new DozaraDate('2025-04-27') },
  ];
  act(() => void store.dispatch(setSchedulePeriods(periods)));
  expect(screen.getByText('Mar 3 - Mar 30')).toBeTruthy();
  goTo(store, '2025-04-27');
  expect(screen.getByText('Mar 31 - Apr 27')).toBeTruthy();
  pressTitle();
  expect(mockNavigate).toHaveBeenLastCalledWith('ScheduleViewSchedulePeriodsList');

  goTo(store, '2025-06-04');
  expect(screen.getByText("Jun'25")).toBeTruthy();
  pressTitle();
  expect(mockNavigate).toHaveBeenLastCalledWith('ScheduleViewDatePickerCalendar');

  goTo(store, '2025-03-10');
  act(() => void store.dispatch(setIsSpecificDateContext(true)));
  expect(screen.getByText("Mar'25")).toBeTruthy();
  pressTitle();
  expect(mockNavigate.mock.calls.flat()).toHaveLength(3);
  expect(mockNavigate).toHaveBeenLastCalledWith('ScheduleViewDatePickerCalendar');
});

test('while a request is made the task stands in place of the switch', () => {
  const task = { Name: 'Vacation', Abbreviation: 'VAC' };
  const store = drawInCompany(<DatePickerHeader requestedTask={task} />);
  act(
    () => void store.dispatch(setSelectedScheduleViewType(ScheduleViewTypes.RequestAvailability)),
  );
  expect(screen.queryByRole('button', { name: /Switch/ })).toBeNull();
  expect(screen.getByText('Requesting:')).toBeTruthy();
  expect(screen.getByText('VAC')).toBeTruthy();
});
