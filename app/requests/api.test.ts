import { waitFor } from '@testing-library/react';
import { configureStore } from 'app/root/store';
import { answerCalls, json } from 'app/session/testSupport';
import { refreshRequests, requestApi } from './api';
import { bundleApi } from './bundles/api';
import { requestFormApi } from './forms/api';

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

test('after a change, lists and limits are asked for again', async () => {
  const routes = [
    'GET /request/history',
    'GET /request/limits',
    'GET /request/actionNeededWithChangeLog',
  ];
  const { callsTo } = answerCalls(
    Object.fromEntries(routes.map((route) => [route, () => json({ Data: [], items: [] })])),
  );
  const { dispatch } = configureStore().store;
  const { endpoints } = requestApi;
  const company = { companyKey: 'north' };
  await Promise.all([
    dispatch(endpoints.requestListRequestHistory.initiate(company)),
    dispatch(endpoints.requestListRequestLimits.initiate(company)),
    dispatch(endpoints.requestListActionNeeded.initiate(company)),
  ]);
  dispatch(refreshRequests());
  await waitFor(() => expect(routes.map((route) => callsTo(route).length)).toEqual([2, 2, 2]));
});

test('a list that a service leaves out is empty, what can’t be drawn counts, and the rest is there', async () => {
  answerCalls({
    'GET /request/requestBundleDetails': () => json({ staffMemberKey: 'ann', requests: null }),
    'GET /request/requestBundleLogs': () => json({ requestId: 7 }),
    'GET /request/fetchCustomFormForRequestBundle': () => json({ staffMembers: null }),
    'GET /request/fetchCustomForm': () => json({ form: { fields: [null, {}] } }),
    'GET /request/tasks': () => json({ items: null }),
  });
  const { dispatch } = configureStore().store;
  const bundle = { companyKey: 'north', requestBundleKey: 'b' };
  const answers = await Promise.all([
    dispatch(bundleApi.endpoints.requestGetRequestBundleDetails.initiate(bundle)),
    dispatch(bundleApi.endpoints.requestGetRequestBundleLogs.initiate(bundle)),
    dispatch(requestFormApi.endpoints.requestFormsFetchCustomFormForRequestBundle.initiate(bundle)),
    dispatch(requestApi.endpoints.requestGetTasks.initiate({ companyKey: 'north' })),
    dispatch(
      requestFormApi.endpoints.requestFormsFetchCustomForm.initiate({
        companyKey: 'north',
        requestFormKey: 'f',
      }),
    ),
  ]);
  expect(answers.map(({ data }) => data)).toEqual([
    { staffMemberKey: 'ann', requests: [], missing: 0 },
    { requestId: 7, logs: [] },
    { staffMembers: null, fields: [], missing: 0 },
    { items: [], missing: 0 },
    { fields: [], missing: 2 },
  ]);
});
