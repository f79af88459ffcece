import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { navigate, push } from 'app/session/navigation';
import { forgetPhone, openMainScreen } from 'app/session/testPhone';
import { getSwapCartState } from '../state';
import { addSwapCartEntry, addSwapCartNote } from './cartActions';

const staff = { StaffMemberKey: 'ann', FirstName: 'Ann', LastName: 'Lee', Abbreviation: 'ALEE' };
const shift = {
  ScheduleKey: 'shift',
  Date: '2027-03-18T00:00:00',
  Task: { TaskKey: 'icu', Name: 'Intensive Care', Abbreviation: 'ICU' },
  StaffMember: staff,
} as Parameters<typeof addSwapCartEntry>[0]['scheduleEntry'];

afterEach(forgetPhone);

async function openCart() {
  const { store } = await openMainScreen({});
  store.dispatch(addSwapCartEntry({ scheduleEntry: shift, newStaff: staff }));
  await act(async () => store.dispatch(push('SwapCart')));
  return store;
}
const noteIn = () => screen.findByTestId<HTMLInputElement>('Alert:Prompt');

test('the note of a swap in the cart is replaced by another, and taken back by none', async () => {
  const store = await openCart();
  for (const text of ['Family', '', 'Family<br/>dinner']) {
    fireEvent.click(await screen.findByText('Add Note'));
    fireEvent.change(await noteIn(), { target: { value: text } });
    await act(async () => fireEvent.click(screen.getByTestId('Alert:Ok')));
    const [swap] = getSwapCartState(store.getState()).entries;
    expect(swap?.notes).toBe(text.replace('<br/>', '\n') || undefined);
  }
});

test.each(['Family din', ''])(
  'whoever is led away from a note that reads “%s” finds it so',
  async (text) => {
    const store = await openCart();
    const [swap] = getSwapCartState(store.getState()).entries;
    act(() => void store.dispatch(addSwapCartNote(swap?.bundleKey ?? '', 'Family')));
    fireEvent.click(await screen.findByText('Add Note'));
    fireEvent.change(await noteIn(), { target: { value: text } });
    await act(async () => store.dispatch(navigate('Schedule')));
    await waitFor(() => expect(screen.queryByTestId('Alert:Prompt')).toBeNull());

    await act(async () => store.dispatch(navigate('Home')));
    fireEvent.click(await screen.findByText('Add Note'));
    expect((await noteIn()).value).toBe(text);
  },
);

test('of several swaps in the cart, the question says which one is thrown away', async () => {
  const store = await openCart();
  const scheduleEntry = { ...shift, ScheduleKey: 'other', Date: '2027-03-19T00:00:00' };
  act(() => void store.dispatch(addSwapCartEntry({ scheduleEntry, newStaff: staff })));
  fireEvent.click((await screen.findAllByRole('button', { name: 'Remove' }))[1] as HTMLElement);
  await screen.findByText(/discard the swap.*\s+Intensive Care on March 19, 2027$/);
});
