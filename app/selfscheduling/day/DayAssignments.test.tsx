import { act, render, screen } from '@testing-library/react';
import { Log } from 'app/foundation/log';
import { Provider } from 'react-redux';
import {
  type PersonalCalendarEvent,
  type PlannedAssignmentsDay,
  SelfSchedulingType,
  selfSchedulingActions,
} from '../state';
import { openMarch } from '../testPeriod';
import { DayAssignments } from './DayAssignments';

const { setCalendarEvents, setEventsLoading, setPersonalCalendars } = selfSchedulingActions;

const option = { taskKey: 'icu', numerator: 1, denominator: 2 };
const answer: PlannedAssignmentsDay = {
  tasks: { icu: { taskKey: 'icu', name: 'Intensive Care', abbreviation: 'ICU' } },
  assignmentOptions: [option],
};

const work = { id: 'work', title: 'Work', source: 'Home', index: 0, color: 'green.800:alpha' };
const event = (Id: string): PersonalCalendarEvent => ({
  Type: SelfSchedulingType.PersonalCalendarEvent,
  Id,
  Title: Id,
  Date: '2026-03-10',
  StartDateTime: '9:00',
  EndDateTime: null,
  CalendarId: 'work',
});

const takesTaps = () => {
  const box = screen.getByRole('checkbox', { name: 'Assignment Intensive Care' });
  for (let at: Element | null = box; at; at = at.parentElement) {
    if (getComputedStyle(at).pointerEvents === 'none') return false;
  }
  return true;
};
const look = () => act(() => jest.advanceTimersByTimeAsync(1000));

async function openDay() {
  jest.useFakeTimers();
  const store = await openMarch('SelectAssignmentPage');
  store.dispatch(setPersonalCalendars([{ title: 'Home', data: [{ ...work, isChecked: true }] }]));
  store.dispatch(setEventsLoading(true));
  const draw = (day: PlannedAssignmentsDay) => (
    <Provider store={store}>
      <DayAssignments answer={day} onToggle={() => {}} />
    </Provider>
  );
  const { rerender } = render(draw(answer));
  await look();
  expect(takesTaps()).toBe(true);
  return { store, show: (day: PlannedAssignmentsDay) => rerender(draw(day)) };
}

afterEach(() => jest.useRealTimers());

test('a shift that appointments have moved takes no tap before it has been seen there', async () => {
  const { store } = await openDay();
  expect(screen.getByText('Loading Personal Calendars...')).toBeDefined();
  const box = screen.getByRole('checkbox');
  box.focus();
  await act(async () => {
    store.dispatch(setCalendarEvents([event('Dentist'), event('School')]));
    store.dispatch(setEventsLoading(false));
  });
  expect(takesTaps()).toBe(false);
  await look();
  expect(takesTaps()).toBe(true);
  // Nor does whoever uses keys or a screen reader lose their place.
  expect(document.activeElement).toBe(box);

  // Read again as the app comes back, they stay, and so do the shifts below.
  await act(async () => void store.dispatch(setEventsLoading(true)));
  expect(screen.queryByText('Loading Personal Calendars...')).toBeNull();
  expect(takesTaps()).toBe(true);
});

test('a phone that can’t read its calendars has not said that the day is free', async () => {
  const { store } = await openDay();
  await act(async () => void store.dispatch(setEventsLoading(false)));
  expect(screen.getByText('Events couldn’t be read')).toBeDefined();
  await act(async () => void store.dispatch(setCalendarEvents([])));
  expect(screen.getByText('No Events')).toBeDefined();
});

test.each([
  ['of which only the count has changed', { numerator: 0 }, true],
  [
    'that has taken the place of another of its task',
    { startDateTime: '2026-03-10T19:00:00' },
    false,
  ],
  ['that a late answer has given to the person', { scheduleEntryKey: 'own' }, false],
])('a shift %s takes taps: %j is %s', async (_, change, expected) => {
  const { show } = await openDay();
  show({ ...answer, assignmentOptions: [{ ...option, ...change }] });
  expect(takesTaps()).toBe(expected);
});

test('a task that is on offer twice says which of its shifts a box is for', async () => {
  const { show } = await openDay();
  const from = (start: string, end: string) => ({
    ...option,
    startDateTime: `2026-03-10T${start}:00`,
    endDateTime: `2026-03-10T${end}:00`,
  });
  show({ ...answer, assignmentOptions: [from('07:00', '15:00'), from('15:00', '23:00')] });
  const names = screen.getAllByRole('checkbox').map((box) => box.getAttribute('aria-label'));
  expect(names).toEqual(['Assignment Intensive Care, 7a-3p', 'Assignment Intensive Care, 3p-11p']);
});

test('a damaged shift leaves the others of its day', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  jest.spyOn(Log, 'warn').mockImplementation(() => {});
  const { show } = await openDay();
  show({ ...answer, assignmentOptions: [{ ...option, startDateTime: 'soon' }, option] });
  expect(screen.getByText("Something here can't be shown.")).toBeDefined();
  expect(screen.getAllByRole('checkbox')).toHaveLength(1);
});

test('a day of which nothing can be shown doesn’t look free', async () => {
  const { show } = await openDay();
  show({ ...answer, items: [null], assignmentOptions: [{ ...option, taskKey: 'deleted' }] });
  expect(screen.getByText("2 assignments can't be shown.")).toBeDefined();
  expect(screen.queryByText('No Assignments')).toBeNull();
});
