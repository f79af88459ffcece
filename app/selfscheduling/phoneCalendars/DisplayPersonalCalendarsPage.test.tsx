import { render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { Provider } from 'react-redux';
import { selfSchedulingSelectors } from '../state';
import { openMarch } from '../testPeriod';
import { DisplayPersonalCalendarsPage } from './DisplayPersonalCalendarsPage';
import { connectCalendars } from './deviceCalendars';

const phoneIs = (answer: object) => {
  const calendars = [{ id: 'work', title: 'Work', source: 'Home' }];
  globalThis.dozaraTwins = {
    answers: { phoneCalendars: { permission: 'granted', calendars, ...answer } },
  };
};
const press = (name: string) => userEvent.click(screen.getByRole('button', { name }));

test('calendars that could not be read can be read again, and are shown once applied', async () => {
  phoneIs({ isBroken: true });
  const store = await openMarch();
  const payload = { StaffMemberKey: 'own' };
  store.dispatch({ type: 'FETCH_LINKED_STAFF_MEMBER_FULFILLED', payload });
  await store.dispatch(connectCalendars());
  render(
    <Provider store={store}>
      <DisplayPersonalCalendarsPage />
    </Provider>,
  );
  await screen.findByText('The calendars of this phone couldn’t be read.');
  phoneIs({});
  await press('Retry');

  const isShown = () =>
    selfSchedulingSelectors.getPersonalCalendars(store.getState())?.[0]?.data[0]?.isChecked;
  await userEvent.click(await screen.findByRole('checkbox', { name: 'Work' }));
  expect(isShown()).toBeFalsy();
  await press('Apply');
  expect(isShown()).toBe(true);
});
