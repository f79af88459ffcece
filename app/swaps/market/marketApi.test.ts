import { openNorth } from 'app/session/testCompany';
import { answerCalls, json } from 'app/session/testSupport';
import { marketApi } from './marketApi';

test.each([
  [
    'no list at all says that nothing is on offer',
    { Data: null },
    { data: { items: [], missing: 0 } },
  ],
  ['nothing at all says that the service fails', {}, { isError: true }],
])('%s', async (_, answer, expected) => {
  answerCalls({ 'GET /schedule/swapMarketSchedule': () => json(answer) });
  const { initiate } = marketApi.endpoints.swapMarketShifts;
  expect(await openNorth().dispatch(initiate({ companyKey: 'north' }))).toMatchObject(expected);
});
