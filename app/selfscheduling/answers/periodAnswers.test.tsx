import { act, renderHook, waitFor } from '@testing-library/react';
import { answerCalls, json } from 'app/session/testSupport';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { openMarch } from '../testPeriod';
import { usePlannedAssignments } from './periodAnswers';

const DAY = 'GET /selfscheduling/plannedassignments';

test('a day that is opened again shows nothing of how it was before the last tap', async () => {
  const store = await openMarch('SelectAssignmentPage');
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>{children}</Provider>
  );
  const openDay = () => renderHook(usePlannedAssignments, { wrapper });
  answerCalls({ [DAY]: () => json({ tasks: {} }) });
  const first = openDay();
  await waitFor(() => expect(first.result.current.currentData).toBeDefined());
  first.unmount();
  await act(() => new Promise((resolve) => setTimeout(resolve, 10)));

  answerCalls({ [DAY]: () => new Promise(() => {}) });
  expect(openDay().result.current).toMatchObject({ currentData: undefined, isFetching: true });
});
