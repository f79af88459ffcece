import { act, screen } from '@testing-library/react';
import { setHasPhiEnabled } from 'app/session/auth';
import { navigate } from 'app/session/navigation';
import {
  forgetPhone,
  HIDES_IN_PLACE,
  LOCKED,
  openMainScreen,
  type Phone,
  press,
} from 'app/session/testPhone';
import { json } from 'app/session/testSupport';

const CASE = 'GET /schedule/daily/case';
const SURGEON = 'GET /schedule/daily/surgeon';

const task = { TaskKey: 'or', Name: 'Room 1', Abbreviation: 'OR 1' };
const ada = { StaffMemberKey: 'ada', FirstName: 'Ada', LastName: 'Berg', Abbreviation: 'ABER' };
const operation = {
  CompanyKey: 'north',
  DailyCaseKey: 'case-1',
  Date: '2026-06-10T00:00:00',
  Task: { ...task, ShowStartTime: true, ShowEndTime: true },
  StartDateTimeLocal: '2026-06-10T07:00:00',
  EndDateTimeLocal: '2026-06-10T15:30:00',
  DirectProviderStaffLabel: '',
  DirectProviders: [ada],
  Fields: [
    { Label: 'Surgeon', Value: 'Priya Nair' },
    { Label: 'surgeon', Value: 'Assistant' },
    { Label: 'Patient', Value: 'Ida Moss', IsPhi: true },
    { Label: 'Family', Value: '(555) 0100', IsPhi: true, IsPhoneNumber: true },
  ],
};

const ANSWERS = {
  'GET /navigation': () =>
    json({ isScheduledUser: true, isSwapMarketEnabled: true, isDailySurgeonDetailsEnabled: true }),
  'GET /company/assigned': () =>
    json({
      items: [
        {
          companyKey: 'north',
          name: 'North Hospital',
          isAccessible: true,
          isEnhancedMobileSecurity: true,
        },
        { companyKey: 'south', name: 'South Hospital', isAccessible: true },
      ],
    }),
  [CASE]: () => json(operation),
};

afterEach(forgetPhone);

async function openCase({ answers, ...phone }: Phone, params: object = {}) {
  const app = await openMainScreen({ ...phone, answers: { ...ANSWERS, ...answers } });
  const open = (more: object) =>
    act(() => app.store.dispatch(navigate('HomeDailyCaseDetails', { params: more })));
  await open({ dailyCaseKey: 'case-1', navigationTitle: 'Home', ...params });
  return { ...app, open };
}

const shown = () => document.body.textContent ?? '';

test('a case shows what there is, and its patient only to those who have proved who they are', async () => {
  const { store, network } = await openCase({ security: LOCKED, switches: [HIDES_IN_PLACE] });
  await screen.findByText('Priya Nair');
  expect(screen.getByText('7a-3:30p')).toBeTruthy();
  expect(screen.getByText('Direct Providers')).toBeTruthy();
  expect(screen.queryByText('Supervisors')).toBeNull();
  expect(screen.getAllByRole('button', { name: 'Details' })).toHaveLength(1);
  expect(shown()).not.toMatch(/Ida Moss|0100/);

  act(() => void store.dispatch(setHasPhiEnabled(true)));
  await screen.findByText('Ida Moss');
  act(() => void store.dispatch(setHasPhiEnabled(false)));
  expect(shown()).not.toContain('Ida Moss');
  await screen.findByText('Priya Nair');
  expect(network.callsTo(CASE).map(({ headers }) => headers.get('phiEnabled'))).toEqual([
    'false',
    'true',
    'false',
  ]);
});

test('the case of a linked company, and its surgeon, are asked for there', async () => {
  const linked = { ...operation, CompanyKey: 'west' };
  const { network } = await openCase(
    {
      answers: {
        [CASE]: () => json(linked),
        [SURGEON]: () => json({ SurgeonName: 'Dr. West', PhoneNumbers: null }),
      },
    },
    { companyKey: 'west', linkKey: 'link-1' },
  );
  await screen.findByText('Priya Nair');
  await press('Details');
  await screen.findByText('Dr. West');
  expect(screen.getByText('Preference Level')).toBeTruthy();
  for (const route of [CASE, SURGEON]) {
    const [call] = network.callsTo(route);
    expect(call?.url.searchParams.get('CompanyKey')).toBe('west');
    expect(call?.headers.get('X-Dozara-Override-CompanyKey')).toBe('west');
    expect(call?.headers.get('phiEnabled')).not.toBe('true');
  }
});

test('a late answer for the case before never stands under the next one', async () => {
  const first = Promise.withResolvers<Response>();
  const second = { ...operation, Fields: [{ Label: 'Surgeon', Value: 'Owen Pratt' }] };
  const answer = ({ url }: { url: URL }) =>
    url.searchParams.get('DailyCaseKey') === 'case-1' ? first.promise : json(second);
  const { open } = await openCase({ answers: { [CASE]: answer } });
  await open({ dailyCaseKey: 'case-2' });
  await screen.findByText('Owen Pratt');
  await act(async () => first.resolve(json(operation)));
  expect(shown()).toContain('Owen Pratt');
  expect(shown()).not.toContain('Priya Nair');
});

test.each([
  ['is gone', () => new Response(null, { status: 204 }), 'Assignment No Longer Valid', 'Back'],
  ['was cancelled', () => json({ ...operation, Cancelled: true }), 'This case was cancelled.'],
  ['can’t be had', () => new Response('', { status: 500 }), /^Something went wrong/, 'Retry'],
])('a case that %s says so', async (_, answer, words, button = undefined) => {
  await openCase({ answers: { [CASE]: answer } });
  await screen.findByText(words);
  expect(screen.queryByText('Date')).toBeNull();
  if (button) expect(screen.getByText(button)).toBeTruthy();
});
