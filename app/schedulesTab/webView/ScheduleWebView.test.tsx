import { act, screen, waitFor } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { navigate } from 'app/session/navigation';
import {
  ANNS_TOKENS,
  forgetPhone,
  HIDES_IN_PLACE,
  LOCKED,
  leaveApp,
  openMainScreen,
  type Phone,
  press,
  returnToApp,
  routeOf,
} from 'app/session/testPhone';
import { json, makeToken } from 'app/session/testSupport';

const PAGE = 'GET /Mobile/Schedule';
const TITLE = 'Year at a Glance';

/** The page opens over the list of all schedules. */
const TAB_BEHIND = {
  'GET /schedule/list': () => json({ Name: 'Schedules' }),
  'GET /schedule/linkCollection': () => json({ Data: [] }),
};
const answerWithPage = () => new Response(`<title>${TITLE}</title><p>January</p>`);
const pageOfSite = () => screen.findByTitle(TITLE);

afterEach(forgetPhone);

async function openWebSchedule({ answers, ...phone }: Phone = {}) {
  const navigation = () => json({ isScheduledUser: true, isViewEnabled: true });
  const app = await openMainScreen({
    ...phone,
    answers: { ...TAB_BEHIND, 'GET /navigation': navigation, [PAGE]: answerWithPage, ...answers },
  });
  const viewData = { name: TITLE, viewMode: 'a&b', isWebView: true };
  await act(() => app.store.dispatch(navigate('ScheduleWebView', { params: { viewData } })));
  return app;
}

test('each load of the page is signed with the token of that moment', async () => {
  const { store, network } = await openWebSchedule();
  await pageOfSite();
  const accessToken = makeToken({ sub: 'ann', minutesLeft: 90 });
  act(() => store.dispatch({ type: 'REFRESH_TOKENS', payload: { ...ANNS_TOKENS, accessToken } }));
  await userEvent.click(screen.getByRole('button', { name: 'Refresh' }));
  await pageOfSite();

  const calls = network.callsTo(PAGE);
  expect(calls.map(({ headers }) => headers.get('Authorization'))).toEqual([
    `Bearer ${ANNS_TOKENS.accessToken}`,
    `Bearer ${accessToken}`,
  ]);
  for (const { url, headers } of calls) {
    expect(url.origin).toBe('https://site.test');
    expect(url.search).toBe('?companyKey=north&viewMode=a%26b&isMobileAppView=true');
    expect(headers.get('X-Dozara-CompanyKey')).toBe('north');
  }
});

test('a page that fails says so, and comes with another try', async () => {
  let isDown = true;
  const answer = () => (isDown ? new Response('', { status: 503 }) : answerWithPage());
  await openWebSchedule({ answers: { [PAGE]: answer } });
  await screen.findByText('Something went wrong at Dozara. Please try again in a moment.');
  isDown = false;
  await press('Retry');
  await pageOfSite();
});

test('the page is there only while patient data may be shown', async () => {
  const { store, network } = await openWebSchedule({
    security: LOCKED,
    switches: [HIDES_IN_PLACE],
  });
  await press('PIN');
  await userEvent.type(await screen.findByLabelText('4 Digit PIN', { selector: 'input' }), '1234');
  expect(network.callsTo(PAGE)).toEqual([]);
  await press('Submit');
  await pageOfSite();
  expect(routeOf(store)).toBe('ScheduleWebView');

  await leaveApp();
  await returnToApp();
  await waitFor(() => expect(screen.queryByTitle(TITLE)).toBeNull());
});
