import { act, fireEvent, render, screen } from '@testing-library/react';
import { RouteKey, useNavEvents } from 'app/foundation/navEvents';
import type { ReactNode } from 'react';
import {
  HeaderMenuBackButton,
  HeaderMenuButton,
  HeaderMenuMoreButton,
  HeaderMenuMoreButtonItem,
  HeaderMenuMoreButtonRefreshItem,
  HeaderMenuRefreshButton,
  ModalContainer,
} from '..';

const received = jest.fn();

function Screen() {
  useNavEvents({ onNavigationButtonAction: received });
  return null;
}

function renderHeader(buttons: ReactNode, routeKey = 'Home-1') {
  render(
    <ModalContainer isGlobal>
      <RouteKey.Provider value={routeKey}>
        {buttons}
        <Screen />
      </RouteKey.Provider>
      <RouteKey.Provider value="Schedule-1">
        <Screen />
      </RouteKey.Provider>
    </ModalContainer>,
  );
}

const press = (name: string, role = 'button') =>
  act(async () => {
    fireEvent.click(screen.getByRole(role, { name }));
    jest.advanceTimersByTime(0);
  });

beforeEach(() => {
  jest.useFakeTimers();
  received.mockClear();
});
afterEach(() => void jest.useRealTimers());

test('a button sends its action to its own screen only', async () => {
  renderHeader(
    <HeaderMenuButton iconLabelLeft="Next" triggerEventArgs={() => 7} triggerEventName="NEXT" />,
  );
  await press('Next');
  expect(received.mock.calls).toEqual([['NEXT', 7]]);
});

test('a press that is dropped restarts the quiet time', async () => {
  renderHeader(<HeaderMenuRefreshButton />);
  const counts = [];
  for (const pause of [0, 400, 900, 1100]) {
    jest.advanceTimersByTime(pause);
    await press('Refresh');
    counts.push(received.mock.calls.length);
  }
  expect(counts).toEqual([1, 1, 1, 2]);
});

test("a button's own press handler replaces its action", async () => {
  const onPress = jest.fn();
  renderHeader(<HeaderMenuBackButton onPress={onPress} />);
  await press('Back');
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(received).not.toHaveBeenCalled();
});

test('an action that no screen can receive is an error', async () => {
  const errors: string[] = [];
  const collect = (event: ErrorEvent) => {
    event.preventDefault();
    errors.push(event.message);
  };
  window.addEventListener('error', collect);
  renderHeader(<HeaderMenuRefreshButton />, '');
  await press('Refresh');
  window.removeEventListener('error', collect);
  expect(errors).toEqual([expect.stringContaining('An eventKey is required')]);
});

test('the more menu closes, and the screen under it receives the chosen action', async () => {
  renderHeader(
    <HeaderMenuMoreButton>
      {false}
      <HeaderMenuMoreButtonRefreshItem title="" />
      <HeaderMenuMoreButtonItem title="Select To Archive" triggerEventName="SELECT_TO_ARCHIVE" />
    </HeaderMenuMoreButton>,
  );
  await press('More');
  const rows = screen.getByRole('menu').querySelectorAll('[role="menuitem"]');
  expect([...rows].map((row) => row.textContent)).toEqual([
    expect.stringContaining('Refresh'),
    expect.stringContaining('Select To Archive'),
    expect.stringContaining('Cancel'),
  ]);

  await press('Select To Archive', 'menuitem');
  expect(screen.queryByRole('menu')).toBeNull();
  expect(received.mock.calls).toEqual([['SELECT_TO_ARCHIVE', null]]);

  jest.advanceTimersByTime(1000);
  await press('More');
  await press('Cancel', 'menuitem');
  expect(screen.queryByRole('menu')).toBeNull();
  expect(received).toHaveBeenCalledTimes(1);
});
