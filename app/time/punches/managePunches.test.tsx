import { act, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { navigate } from 'app/session/navigation';
import { openMainScreen } from 'app/session/testPhone';
import { json, lookWithoutPauses } from 'app/session/testSupport';
import type { ManagedPunchesAnswer } from './managedPunches';
import type { PunchListParams } from './routes';

const PUNCHES = 'GET /managetimepunch/punches';
const PUNCH = 'GET /manageTimePunches/timePunch';
const TASKS = 'GET /manageTimePunches/getTasks';
const CODES = 'GET /manageTimePunches/timeClockReasonCodes';
const SAVE = 'POST /manageTimePunches/modifyTimePunch';

const company = {
  companyKey: 'north',
  name: 'North Hospital',
  isAccessible: true,
  dateFormat: 'M/D/YYYY',
  timeFormat: 'H:mm',
  ianaTimeZone: 'America/New_York',
};
const entry = {
  ScheduleKey: 'shift',
  Date: '2026-03-10T00:00:00',
  Task: { Abbreviation: 'ICU' },
  StaffMember: { StaffMemberKey: 'ann' },
  IsTimePunchAttestationEnabled: true,
  CurrentUserCanEditTimePunches: true,
};
type Item = ManagedPunchesAnswer['items'][number];
const recorded: Item = { timePunchEventKey: 1, note: 'recorded' };

beforeAll(lookWithoutPauses);

type Answers = NonNullable<Parameters<typeof openMainScreen>[0]>['answers'];

async function openList(answers: Answers, scheduleEntry: object = entry) {
  const phone = await openMainScreen({
    answers: {
      'GET /company/assigned': () =>
        json({ items: [company, { ...company, companyKey: 'south', name: 'South' }] }),
      ...answers,
    },
  });
  const params = { scheduleEntry, fromRoute: 'Home' } as PunchListParams;
  await act(() => phone.store.dispatch(navigate('HomeManageTimePunches', { params })));
  return { ...phone, user: userEvent.setup() };
}

const stateOf = (name: string) => {
  const button = screen.queryByRole('button', { name });
  if (!button) return 'none';
  return button.getAttribute('aria-disabled') === 'true' ? 'locked' : 'free';
};

test.each([
  { name: 'no punch', items: [], text: /^You have no time punches/, add: 'free', attest: 'none' },
  { name: 'a missing one', items: [{}], text: 'Missing Time Punch', add: 'free', attest: 'none' },
  { name: 'a recorded one', items: [recorded], text: /recorded/, add: 'free', attest: 'free' },
  {
    name: 'one that may only be seen',
    items: [recorded, { timePunchEventKey: 2, isViewOnly: true }],
    text: /recorded/,
    add: 'free',
    attest: 'locked',
  },
  {
    name: 'hours that are paid',
    items: [recorded],
    changes: { IsScheduleEntryPayrollLocked: true },
    text: /recorded/,
    add: 'none',
    attest: 'locked',
  },
  {
    name: 'somebody else’s punches',
    items: [recorded],
    changes: { CurrentUserCanEditTimePunches: false },
    text: /recorded/,
    add: 'none',
    attest: 'none',
  },
])('with $name one can add: $add, and attest: $attest', async (given) => {
  await openList({ [PUNCHES]: () => json({ items: given.items }) }, { ...entry, ...given.changes });
  expect(await screen.findByText(given.text)).toBeTruthy();
  expect([stateOf('Add Time Punch'), stateOf('Attest to All')]).toEqual([given.add, given.attest]);
});

const loaded = {
  TimePunchEventKey: 1,
  ScheduleEntryKey: 'shift',
  TimeClockTask: { TaskKey: 'regular', Abbreviation: 'REG' },
  EffectiveStartDateTimeLocal: '2026-03-10T07:00:00',
};

test('a list and a punch that can’t be loaded say so, and so does one that was not saved', async () => {
  let isDown = true;
  const unlessDown = (answer: unknown) => () => (isDown ? json({}, 500) : json(answer));
  const { user, network } = await openList({
    [PUNCHES]: unlessDown({ items: [recorded] }),
    [PUNCH]: unlessDown(loaded),
    [CODES]: () => json({ ReasonCodes: [] }),
    [SAVE]: () => json(null),
  });
  const retry = async () => {
    const button = await screen.findByRole('button', { name: 'Retry' });
    isDown = false;
    await user.click(button);
  };
  await retry();
  const punch = await screen.findByTestId('ManageTimePunches:Punch');
  isDown = true;
  await user.click(punch);
  await retry();

  const taskRow = await screen.findByTestId('EditTimePunch:Time Task');
  expect(taskRow.textContent).toContain('REG');
  // It has the task that it had, whatever its day allows by now.
  expect(network.callsTo(TASKS)).toHaveLength(0);
  // An answer that says nothing isn't a success, and the list has nothing of it yet.
  await user.click(screen.getByTestId('EditTimePunch:Submit'));
  expect(await screen.findByText(/^No answer came from Dozara/)).toBeTruthy();
});

test('a punch says why it was refused, also where the answer has a word about every time', async () => {
  const { user } = await openList({
    [PUNCHES]: () => json({ items: [recorded] }),
    [PUNCH]: () => json({ ...loaded, TimePunchEventKey: 2 }),
    // Nobody can choose a reason here.
    [CODES]: () => json({ ReasonCodes: null, IsReasonCodeRequired: true }),
    [SAVE]: () =>
      json({
        Status: 'Error',
        Errors: ['It overlaps another punch.'],
        DstValidationErrors: { IsStartTimeAmbiguous: false, IsEndTimeAmbiguous: false },
      }),
  });
  await user.click(await screen.findByTestId('ManageTimePunches:Punch'));
  await waitFor(() => expect(stateOf('Submit')).toBe('free'));
  await user.click(screen.getByTestId('EditTimePunch:Submit'));
  expect(await screen.findByText('It overlaps another punch.')).toBeTruthy();
});
