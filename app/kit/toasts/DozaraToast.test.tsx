import { act, fireEvent, render, screen } from '@testing-library/react';
import {
  ColorScheme,
  DialogVisibility,
  DismissibleAlert,
  DozaraToast,
  ModalContainer,
  Toast,
} from '..';

const show = (options: Parameters<typeof DozaraToast.show>[0]) =>
  act(async () => DozaraToast.show(options));
const pass = (ms: number) => act(async () => void jest.advanceTimersByTime(ms));
const shownTitles = () =>
  screen.queryAllByText(/^(Clocked|Set up)/).map((title) => title.textContent);

const app = (isLocked: boolean) => (
  <DialogVisibility value={isLocked ? 'closed' : 'shown'}>
    <ModalContainer isGlobal />
  </DialogVisibility>
);
let setIsLocked = (_isLocked: boolean) => {};

beforeEach(() => {
  jest.useFakeTimers();
  const { rerender } = render(app(false));
  setIsLocked = (isLocked) => rerender(app(isLocked));
});

afterEach(async () => {
  await act(async () => DozaraToast.closeAll());
  jest.useRealTimers();
});

test('a toast goes after five seconds, or stays until it is closed', async () => {
  await show({ title: 'Clocked in' });
  await show({ title: 'Set up your calendar', duration: null });
  await pass(4999);
  expect(shownTitles()).toEqual(['Clocked in', 'Set up your calendar']);
  await pass(1);
  expect(shownTitles()).toEqual(['Set up your calendar']);
  fireEvent.click(screen.getByRole('button', { name: 'Close' }));
  expect(shownTitles()).toEqual([]);
});

test('no message lies on a question: it has its whole time once that is answered', async () => {
  await show({ title: 'Clocked in' });
  await pass(4000);
  await act(async () => void DismissibleAlert.alert('Clock In Note', ''));
  await show({ title: 'Set up failed', colorScheme: ColorScheme.Danger });
  await pass(60_000);
  expect(shownTitles()).toEqual([]);
  await act(async () => fireEvent.click(screen.getByTestId('Alert:Ok')));
  await pass(4999);
  expect(shownTitles()).toEqual(['Clocked in', 'Set up failed']);
});

test('a toast shown again under its id takes the place of the first, and its time', async () => {
  await show({ id: 'clock', title: 'Clocked in' });
  await pass(3000);
  await show({ id: 'clock', title: 'Clocked out' });
  await pass(3000);
  expect(shownTitles()).toEqual(['Clocked out']);
  expect(DozaraToast.isActive('clock')).toBe(true);
  await act(async () => DozaraToast.close('clock'));
  expect(DozaraToast.isActive('clock')).toBe(false);
});

const lock = () => {
  setIsLocked(true);
  return () => setIsLocked(false);
};

test.each([
  { name: 'a lock', cover: lock },
  { name: 'a notice over everything', cover: DozaraToast.cover },
  { name: 'the menu', cover: DozaraToast.hide },
])('an outcome waits behind $name, and has its whole time before the person', async ({ cover }) => {
  await act(async () => void Toast.present(['Set up']));
  await pass(4000);
  const uncover = await act(async () => cover());
  await show({ title: 'Clocked in' });
  await pass(60_000);
  expect(shownTitles()).toEqual([]);

  await act(async () => uncover());
  await pass(4999);
  expect(shownTitles()).toEqual(['Set up', 'Clocked in']);
  await pass(1000);
  expect(shownTitles()).toEqual([]);
});

test('good news that waited for hours is none any more, and a failure still is one', async () => {
  const unlock = await act(async () => lock());
  await show({ title: 'Clocked in', colorScheme: ColorScheme.Success });
  await show({ title: 'Set up failed', colorScheme: ColorScheme.Danger });
  jest.setSystemTime(Date.now() + 12 * 3_600_000);
  await show({ title: 'Clocked out', colorScheme: ColorScheme.Success });
  await act(async () => unlock());
  expect(shownTitles()).toEqual(['Set up failed', 'Clocked out']);
});

test('beside a failure, or after a question, good news that was noticed would seem to tell of that', async () => {
  const tellGoodNews = () => show({ title: 'Clocked in', colorScheme: ColorScheme.Success });
  await tellGoodNews();
  await pass(1000);
  await act(async () => void DismissibleAlert.alert('Request Not Approved', ''));
  await act(async () => fireEvent.click(screen.getByTestId('Alert:Ok')));
  expect(shownTitles()).toEqual([]);

  await tellGoodNews();
  await pass(1000);
  await show({ title: 'Set up your calendar', duration: null });
  expect(shownTitles()).toEqual(['Clocked in', 'Set up your calendar']);
  await show({ title: 'Set up failed', colorScheme: ColorScheme.Danger });
  expect(shownTitles()).toEqual(['Set up failed', 'Set up your calendar']);
});

test('whoever turns to something else takes away what they read, and no failure that comes just then', async () => {
  const turnAway = () => act(async () => DozaraToast.closeRead());
  await show({ title: 'Clocked in', colorScheme: ColorScheme.Success });
  await show({ title: 'Set up failed', colorScheme: ColorScheme.Danger });
  await show({ title: 'Set up halfway', colorScheme: ColorScheme.Warning });
  await turnAway();
  expect(shownTitles()).toEqual(['Set up failed', 'Set up halfway']);
  await pass(2000);
  await turnAway();
  expect(shownTitles()).toEqual([]);
});

test('another page takes away what was noticed, but no failure too soon, nor what stays until it is closed', async () => {
  const turnPage = () => act(async () => DozaraToast.turnPage());
  await show({ title: 'Clocked in', colorScheme: ColorScheme.Success });
  await show({ title: 'Set up failed', colorScheme: ColorScheme.Danger });
  await show({ title: 'Set up your calendar', duration: null });
  await turnPage();
  expect(shownTitles()).toHaveLength(3);
  await pass(1000);
  await turnPage();
  expect(shownTitles()).toEqual(['Set up failed', 'Set up your calendar']);

  const uncover = await act(async () => DozaraToast.cover());
  await pass(3000);
  await turnPage();
  await act(async () => uncover());
  await turnPage();
  expect(shownTitles()).toEqual(['Set up failed', 'Set up your calendar']);
  await pass(2000);
  await turnPage();
  expect(shownTitles()).toEqual(['Set up your calendar']);
});
