import { openNorth } from 'app/session/testCompany';
import { answerCalls, json } from 'app/session/testSupport';
import { fetchQuickLinkTimeZones } from '../..';

test('asks for the time zones of a link', async () => {
  const { calls } = answerCalls({ 'GET /schedule/link/timeZones': () => json([]) });
  await openNorth().dispatch(fetchQuickLinkTimeZones('link-1'));
  expect(calls.map(({ url }) => url.search)).toEqual(['?LinkKey=link-1']);
});
