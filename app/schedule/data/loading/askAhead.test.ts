import { getToday } from 'app/foundation/dates';
import { configureStore } from 'app/root/store';
import { selectMyCompany } from 'app/session/companies';
import { answerCalls, json, makeToken } from 'app/session/testSupport';
import { ScheduleViewTypes } from '../../state/scheduleViews';
import { askAhead, callForSchedule } from './askAhead';
import type { DateRange } from './dateWindows';

const source = { companyKey: 'north', viewType: ScheduleViewTypes.CurrentUser };
const weekFrom = (rangeStart = getToday()) => ({ rangeStart, rangeEnd: rangeStart.addWeeks(1) });
const signIn = (UserKey: string) => ({
  type: 'FETCH_CURRENT_USER_FULFILLED',
  payload: { UserKey },
});

beforeEach(() => jest.useFakeTimers({ advanceTimers: true }));
afterEach(() => jest.useRealTimers());

type Later = { range?: DateRange; company?: string; person?: string; sleptMs?: number };

test.each<[string, number, Later]>([
  ['takes the answer of the call before it', 1, {}],
  ['asks for other days itself', 2, { range: weekFrom(getToday().addDays(1)) }],
  ['asks for another company itself', 2, { company: 'south' }],
  ['asks for another person itself', 2, { person: 'bo' }],
  ['asks itself after the phone has slept', 2, { sleptMs: 60_000 }],
])('a schedule that is drawn later %s', async (_, count, later) => {
  const { calls } = answerCalls({ 'GET /schedule': () => json({ items: [] }) });
  const { dispatch } = configureStore().store;
  const accessToken = makeToken({ minutesLeft: 60 });
  dispatch({ type: 'SET_USER_IDENTIFIERS', payload: { accessToken } });
  dispatch(selectMyCompany({ CompanyKey: 'north' }));
  dispatch(signIn('ada'));
  dispatch(askAhead(source, weekFrom()));

  const { range = weekFrom(), company = 'north', person = 'ada', sleptMs = 0 } = later;
  dispatch(signIn(person));
  jest.setSystemTime(Date.now() + sleptMs);
  const call = dispatch(callForSchedule({ ...source, companyKey: company }, range));
  expect(await call.unwrap()).toEqual({ items: [] });
  expect(calls).toHaveLength(count);
});
