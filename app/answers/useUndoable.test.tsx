import { act, fireEvent, render, screen } from '@testing-library/react';
import { RouteKey } from 'app/foundation/navEvents';
import { DozaraText, ModalContainer, TouchButton } from 'app/kit';
import { type AppStore, configureStore } from 'app/root/store';
import { populateCompanies, selectMyCompany } from 'app/session/companies';
import { send as sendToScreen } from 'app/session/navigation';
import { getOwnAct } from 'app/session/server';
import { useUndoable } from './useUndoable';

const NAMES = ['a', 'b', 'c'];
const send = jest.fn();

function List() {
  const { heldKeys, take } = useUndoable<string>({ describe: (count) => `${count} gone`, send });
  const shown = NAMES.filter((name) => !heldKeys.has(name));
  return (
    <>
      {NAMES.map((name) => (
        <TouchButton key={name} onPress={() => take([name])}>
          <DozaraText>{`take ${name}`}</DozaraText>
        </TouchButton>
      ))}
      <TouchButton onPress={() => take([])}>
        <DozaraText>take none</DozaraText>
      </TouchButton>
      <DozaraText testID="shown">{shown.join('')}</DozaraText>
    </>
  );
}

const list = (isOpen: boolean) => (
  <ModalContainer isGlobal>
    <RouteKey.Provider value="list">{isOpen && <List />}</RouteKey.Provider>
  </ModalContainer>
);
const press = (text: string) => act(async () => void fireEvent.click(screen.getByText(text)));
const pass = (ms: number) => act(async () => void jest.advanceTimersByTime(ms));
const shown = () => screen.getByTestId('shown').textContent;

let finish = () => {};
let store: AppStore;
beforeEach(() => {
  store = configureStore().store;
  jest.useFakeTimers();
  send.mockReset().mockImplementation(
    () =>
      new Promise<void>((resolve) => {
        finish = resolve;
      }),
  );
});
afterEach(() => jest.useRealTimers());

test('"UNDO" brings it back, and nothing is sent', async () => {
  render(list(true));
  await press('take a');
  expect(shown()).toBe('bc');
  await press('UNDO');
  await pass(10_000);
  expect([shown(), send.mock.calls]).toEqual(['abc', []]);
});

test('the second of two taps changes nothing, and it stays away until the change has ended', async () => {
  render(list(true));
  await press('take a');
  await press('take a');
  await pass(4999);
  expect(send).not.toHaveBeenCalled();
  await pass(1);
  expect([shown(), send.mock.calls]).toEqual(['bc', [[['a']]]]);
  await act(async () => finish());
  expect(shown()).toBe('abc');
});

test('whoever has picked none is told so, unless that was the second of two taps', async () => {
  render(list(true));
  await press('take none');
  expect(screen.getByText('0 gone')).toBeTruthy();
  await press('take a');
  await press('take none');
  expect([shown(), send.mock.calls]).toEqual(['bc', [[[]]]]);
});

test('the next one sends the one before, whose end leaves the next alone', async () => {
  render(list(true));
  await press('take a');
  await press('take b');
  expect([shown(), send.mock.calls]).toEqual(['c', [[['a']]]]);
  await act(async () => finish());
  expect(shown()).toBe('ac');
});

test.each(['left', 'closed'])('it is sent at once when the screen is %s', async (how) => {
  const { rerender } = render(list(true));
  await press('take a');
  if (how === 'closed') rerender(list(false));
  else sendToScreen('list', 'onNavigationDidLeaveFocus');
  await pass(1);
  expect(send.mock.calls).toEqual([[['a']]]);
});

test('it is sent where it was taken, though another company is open by then', async () => {
  const open = (CompanyKey: string) => store.dispatch(selectMyCompany({ CompanyKey }));
  const companies: unknown[] = [];
  send.mockImplementation(async () => void companies.push(getOwnAct().companyKey));
  store.dispatch(populateCompanies([{ CompanyKey: 'north' }, { CompanyKey: 'south' }] as never));
  open('north');
  render(list(true));
  await press('take a');
  open('south');
  await pass(5000);
  expect(companies).toEqual(['north']);
});
