import { act, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { navigate } from 'app/session/navigation';
import { forgetPhone, openMainScreen, press, routeOf } from 'app/session/testPhone';
import { json } from 'app/session/testSupport';
import {
  chooseRequestDays,
  getMakeRequestState,
  RequestConfigurationNecessityType,
  type RequestPreview,
  selectRequestStaff,
  selectRequestTask,
  setMakeRequestState,
} from '../../state';
import { staffCalled, taskCalled } from '../../testRequests';

afterEach(forgetPhone);

const SUBMIT = 'POST /mobileRequest/addRequest';
const COMPANIES = ['North Hospital', 'South Hospital'].map((name) => ({
  companyKey: name,
  name,
  isAccessible: true,
  timeFormat: 'h:mm a',
}));
const HINT = 'Indicate how the schedule should be updated';

const preview = (Description: string, more: Partial<RequestPreview> = {}): RequestPreview => ({
  Description,
  Hash: `hash of ${Description}`,
  ScheduleTypeId: `type of ${Description}`,
  ScheduleEntries: [],
  ...more,
});

const ICU = { TaskKey: 'icu', Name: 'Intensive Care', Abbreviation: 'ICU' };
const PREVIEWS = [
  preview('Split the shift', {
    ScheduleEntries: [
      {
        Task: { ...ICU, ShowStartTime: true, ShowEndTime: true },
        StartDateTimeLocal: '2026-03-09T07:00:00',
        EndDateTimeLocal: '2026-03-09T11:00:00',
      },
    ],
  }),
  preview('Replace the shift'),
  preview('Add to the shift', { HasPendingAdds: true, HasPendingRemovals: true }),
];

async function openForm() {
  const app = await openMainScreen({
    answers: {
      'GET /company/assigned': () => json({ items: COMPANIES }),
      [SUBMIT]: () => json({ ModelState: { D: ['Too late'] } }, 400),
    },
  });
  const { dispatch } = app.store;
  act(() => {
    dispatch(selectRequestStaff(staffCalled('Ann')));
    dispatch(
      selectRequestTask(
        taskCalled('Vacation', { TimesNecessityType: RequestConfigurationNecessityType.Optional }),
      ),
    );
    dispatch(
      chooseRequestDays({
        startDate: '2026-03-09',
        endDate: '2026-03-11',
        selectedDays: [],
        selectedWaitlistDays: [],
      }),
    );
    dispatch(setMakeRequestState({ startTime: '7:00', endTime: '11:00' }));
    dispatch(navigate('MakeGuidedRequest'));
  });
  await screen.findByText('Start Time');
  return app;
}

test('a person chooses how the schedule changes, and the request says so', async () => {
  const { store, network } = await openForm();
  expect(screen.queryByText('Request Type')).toBeNull();
  act(() => void store.dispatch(setMakeRequestState({ requestPreviews: PREVIEWS })));
  expect(screen.getByText(HINT)).toBeTruthy();
  expect(screen.getByText('Select request type')).toBeTruthy();

  await press('Request Type');
  const rows = await screen.findAllByRole('radio');
  expect(rows.map((row) => row.getAttribute('aria-checked'))).toEqual(['false', 'false', 'false']);
  expect(screen.getByText('7a-11a')).toBeTruthy();
  expect(screen.getByText(/^You have a pending request to remove a task/)).toBeTruthy();

  await userEvent.click(screen.getByText('Add to the shift'), { pointerEventsCheck: 0 });
  expect(routeOf(store)).toBe('RequestSelectRequestType');
  await press('Split the shift');
  await waitFor(() => expect(routeOf(store)).toBe('MakeGuidedRequest'));
  expect(screen.queryByText(HINT)).toBeNull();

  await press('Submit');
  await waitFor(() => expect(network.callsTo(SUBMIT)).toHaveLength(1));
  expect(JSON.parse(network.callsTo(SUBMIT)[0]?.body ?? '')).toMatchObject({
    ScheduleType: 'type of Split the shift',
    Hash: 'hash of Split the shift',
  });

  act(() => void store.dispatch(setMakeRequestState({ startTime: '8:00' })));
  expect(getMakeRequestState(store.getState()).requestPreview).toBeUndefined();
  expect(screen.queryByText('Request Type')).toBeNull();
});
