import { waitFor } from '@testing-library/react';
import { openNorth } from 'app/session/testCompany';
import 'app/main';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { audience, DismissibleAlert, ModalManager, Toast } from 'app/kit';
import type { AppStore } from 'app/root/store';
import { navigateToLogout } from 'app/session/auth';
import { CompanyHeaderName, selectMyCompany } from 'app/session/companies';
import { answerCalls, json, lookWithoutPauses } from 'app/session/testSupport';
import { beginClockPress } from '../punching/clockPress';
import type { CurrentTimePunch } from '../state';
import { followUpClockIn, followUpClockOut } from './followUp';

const PROMPT = 'GET /timeclock/punches/gettimeclocknotepromptinfo';
const NOTE = 'POST /timeclock/punches/timeclocksavenote';
const ATTEST = 'POST /timeclock/punches/attestToTimePunch';

const punch = {
  TimePunchEventKey: 7,
  StartDateTime: '2027-03-10T12:00:00Z',
  IsUnplanned: true,
  IsTimePunchAttestationEnabled: true,
  TimePunchAttestationMessageKey: 31,
};

let store: AppStore;
const present = jest.spyOn(ModalManager, 'present');
const ask = jest.spyOn(DismissibleAlert, 'ask');
const tell = jest.spyOn(Toast, 'present');
const afterClockOut = (ended: CurrentTimePunch = punch) =>
  store.dispatch(followUpClockOut(store.dispatch(beginClockPress()), ended));
/** The alert with the note, once it is open. */
async function noteAlert() {
  await new Promise((resolve) => setTimeout(resolve, 50));
  return present.mock.lastCall?.[0];
}

beforeAll(lookWithoutPauses);
beforeEach(() => {
  audience.enter();
  present.mockClear();
  ask.mockReset();
  store = openNorth();
});

test('a note and an attestation go to the company of the punch, whichever is open by then', async () => {
  const { callsTo } = answerCalls({
    [PROMPT]: () => json({ IsClockIn: false, IsEarly: true }),
    [NOTE]: () => json(null),
    [ATTEST]: () => json(null),
  });
  ask.mockResolvedValue('ok');
  const all = afterClockOut();
  const alert = await noteAlert();
  store.dispatch(selectMyCompany({ CompanyKey: 'south' }));
  if (alert) alert.resolveValue = 'The relief came early';
  alert?.resolve();
  await all;
  for (const call of [...callsTo(NOTE), ...callsTo(ATTEST)]) {
    expect(JSON.parse(call.body ?? '')).toMatchObject({
      CompanyKey: 'north',
      TimePunchEventKey: 7,
    });
    expect(call.headers.get(CompanyHeaderName)).toBe('north');
  }
  expect([callsTo(NOTE).length, callsTo(ATTEST).length]).toEqual([1, 1]);
  expect(JSON.parse(callsTo(NOTE)[0]?.body ?? '')).toMatchObject({
    IsClockIn: false,
    Note: 'The relief came early',
  });
});

test('nobody else is asked about a punch once its owner is signed out', async () => {
  answerCalls({ [PROMPT]: () => json({ IsClockIn: false, IsLate: true }) });
  const all = afterClockOut();
  const alert = await noteAlert();
  store.dispatch(navigateToLogout());
  alert?.close();
  await expect(all).rejects.toMatchObject({ response: { isUnwanted: true } });
  expect(present).toHaveBeenCalledTimes(1);
  expect(ask).not.toHaveBeenCalled();
});

test('a note that is due is asked for also where the question about it fails at first', async () => {
  const answers = [json({}, 503)];
  answerCalls({ [PROMPT]: () => answers.shift() ?? json({ IsClockIn: true, IsLate: true }) });
  const all = store.dispatch(followUpClockIn(store.dispatch(beginClockPress()), punch));
  await waitFor(() => expect(present).toHaveBeenCalledTimes(1), { timeout: 5000 });
  present.mock.lastCall?.[0].dismiss();
  await all;
});

const ON_TIME = () => json({ IsClockIn: false });

const night = {
  ...punch,
  StartDateTime: '2027-03-10T22:55:00Z',
  IsUnplanned: false,
  ScheduleEntry: { Task: { TaskKey: 'n', Abbreviation: 'ICU N' } },
};

test.each([
  ['has ended their shift', 'ok', 1],
  ['goes on with it', 'cancel', 0],
] as const)('whoever %s is asked about its hours accordingly', async (_, answer, times) => {
  const { callsTo } = answerCalls({ [PROMPT]: ON_TIME, [ATTEST]: () => json(null) });
  ask.mockResolvedValueOnce(answer).mockResolvedValue('ok');
  await afterClockOut(night);
  // They may read it in another company, the next day.
  expect(ask.mock.calls[0]?.[1]).toBe(
    'ICU N, from 10:55 PM on March 10, 2027\nNorth\n\nAre you ending your shift?',
  );
  expect(callsTo(ATTEST)).toHaveLength(times);
});

test.each([
  ['on pages', true],
  ['in alerts', false],
])('nobody is asked %s to agree to a text that the service does not name', async (_, IsEnabled) => {
  const payload = [{ FeatureKey: FeatureKey.MobileMealBreakOverrides, IsEnabled }];
  store.dispatch({ type: 'FETCH_FEATURES_FULFILLED', payload, meta: { requestId: 0 } });
  answerCalls({ [PROMPT]: ON_TIME });
  const press = { ...store.dispatch(beginClockPress()), routeKey: 'left' };
  tell.mockClear();
  await store.dispatch(followUpClockOut(press, { ...punch, TimePunchAttestationMessageKey: null }));
  expect(tell).not.toHaveBeenCalled();
});

test('hours whose confirmation was refused are asked about again', async () => {
  const answers = [json({}, 400)];
  const { callsTo } = answerCalls({
    [PROMPT]: ON_TIME,
    [ATTEST]: () => answers.shift() ?? json(null),
  });
  ask.mockResolvedValue('ok');
  await afterClockOut();
  expect(callsTo(ATTEST)).toHaveLength(2);
});

test.each([
  ['clock-in', followUpClockIn],
  ['clock-out', followUpClockOut],
])(
  'whoever is in another company by then is told after a %s, and asked nothing',
  async (_, followUp) => {
    const { callsTo } = answerCalls({
      [PROMPT]() {
        store.dispatch(selectMyCompany({ CompanyKey: 'south' }));
        return json({ IsLate: true });
      },
    });
    await store.dispatch(followUp(store.dispatch(beginClockPress()), punch));
    expect(ask).not.toHaveBeenCalled();
    expect(tell.mock.lastCall).toMatchObject([
      [expect.stringContaining('Success'), 'North'],
      { actionButtons: [{ text: 'Add Note' }] },
    ]);
    expect(callsTo(PROMPT)[0]?.headers.get(CompanyHeaderName)).toBe('north');
  },
);
