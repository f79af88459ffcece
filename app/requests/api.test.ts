import { configureStore } from 'app/root/store';
import { answerCalls } from 'app/session/testSupport';
import { requestApi } from './api';

test('a failing service that answers "{}" does not say that nothing is there', async () => {
  answerCalls();
  const {
    store: { dispatch },
  } = configureStore();
  const { endpoints } = requestApi;
  const company = { companyKey: 'north' };
  const answers = await Promise.all([
    dispatch(endpoints.requestListActionNeeded.initiate(company)),
    dispatch(endpoints.requestListRequestHistory.initiate(company)),
    dispatch(endpoints.requestListRequestLimits.initiate(company)),
    dispatch(endpoints.requestGetRequestableStaff.initiate(company)),
    dispatch(endpoints.requestGetRequestDetails.initiate({ ...company, requestKey: 'r' })),
  ]);
  expect(answers.map(({ isError }) => isError)).toEqual(answers.map(() => true));
});
