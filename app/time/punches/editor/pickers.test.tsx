import { act, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { navigate } from 'app/session/navigation';
import { navigationSelectors } from 'app/session/place';
import { openMainScreen } from 'app/session/testPhone';
import { json } from 'app/session/testSupport';
import { getPunchEdit, getSelectedKeys, openPunchEdit } from '../../state';

const place = (locationName: string) => ({ locationKey: locationName, locationName });
const TASKS = [{ TaskKey: 'regular', Name: 'Regular', Abbreviation: 'REG' }];
const editing = 'editPunch 1';
const CODES = [{ Id: 3, Code: 'Forgot', TimeClockReasonCodeKey: 30 }];

test('whoever puts a punch right picks its place, task and reason, and leaves the next clock-in alone', async () => {
  const user = userEvent.setup();
  let tasks = () => json({}, 500);
  const { store, network } = await openMainScreen({
    answers: {
      'GET /TimeClockLocation/FetchTimePunchClockInData': () =>
        json({ allLocations: [place('Door'), place('East Wing')] }),
      'GET /manageTimePunches/getTasks': () => tasks(),
      'GET /manageTimePunches/timeClockReasonCodes': () => json({ ReasonCodes: CODES }),
    },
  });
  const inView = () => navigationSelectors.getCurrentRouteName(store.getState());

  const other = 'editPunch 2';
  for (const one of [editing, other] as const) {
    store.dispatch(openPunchEdit(one, { scheduleEntryKey: 'shift', staffMemberKey: 'owen' }));
  }

  await act(() => store.dispatch(navigate('ClockInLocations', { params: { form: editing } })));
  await user.click(await screen.findByRole('radio', { name: 'East Wing' }));
  expect(getSelectedKeys(store.getState(), editing).selectedLocationKey).toBe('East Wing');
  expect(getSelectedKeys(store.getState(), 'clockIn')).toEqual({});

  const params = { date: '2027-03-14', editing } as const;
  await act(() => store.dispatch(navigate('SelectTask', { params })));
  const retry = await screen.findByRole('button', { name: 'Retry' });
  tasks = () => json({ Data: TASKS });
  await user.click(retry);
  await user.click(await screen.findByRole('radio', { name: 'REG' }));
  expect(inView()).toBe('HomeHome');
  const [asked] = network.callsTo('GET /manageTimePunches/getTasks');
  expect(asked?.url.searchParams.get('ClockInDateLocal')).toBe('2027-03-14');

  await act(() => store.dispatch(navigate('SelectReasonCode', { params: { editing } })));
  await user.click(await screen.findByRole('radio', { name: '3 - Forgot' }));
  expect(inView()).toBe('HomeHome');
  expect(getPunchEdit(store.getState(), editing)).toMatchObject({
    timeClockTask: TASKS[0],
    reasonCode: 'Forgot',
    timeClockReasonCodeKey: 30,
  });
  // Another editor may be open behind another tab.
  expect(getPunchEdit(store.getState(), other)).not.toHaveProperty('timeClockTask');
});
