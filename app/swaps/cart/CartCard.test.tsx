import { act, fireEvent, screen } from '@testing-library/react';
import { push } from 'app/session/navigation';
import { openMainScreen } from 'app/session/testPhone';
import { getSwapCartState } from '../state';
import { addSwapCartEntry } from './cartActions';

const staff = { StaffMemberKey: 'ann', FirstName: 'Ann', LastName: 'Lee', Abbreviation: 'ALEE' };
const shift = {
  ScheduleKey: 'shift',
  Date: '2027-03-18T00:00:00',
  Task: { TaskKey: 'icu', Name: 'Intensive Care', Abbreviation: 'ICU' },
  StaffMember: staff,
} as Parameters<typeof addSwapCartEntry>[0]['scheduleEntry'];

test('the note of a swap in the cart is replaced by another, and never by nothing', async () => {
  const { store } = await openMainScreen({});
  store.dispatch(addSwapCartEntry({ scheduleEntry: shift, newStaff: staff }));
  await act(async () => store.dispatch(push('SwapCart')));

  for (const text of ['Family', '', 'Family<br/>dinner']) {
    fireEvent.click(await screen.findByText('Add Note'));
    fireEvent.change(await screen.findByTestId('Alert:Prompt'), { target: { value: text } });
    await act(async () => fireEvent.click(screen.getByTestId('Alert:Ok')));
    const [swap] = getSwapCartState(store.getState()).entries;
    expect(swap?.notes).toBe(text.replace('<br/>', '\n') || 'Family');
  }
});
