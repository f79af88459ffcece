import { act, renderHook, waitFor } from '@testing-library/react';
import { refreshScheduleEntries } from 'app/schedule/state';
import { openNorth } from 'app/session/testCompany';
import { answerCalls, type Call, json } from 'app/session/testSupport';
import { Provider } from 'react-redux';
import { useDailySchedule } from './useDailySchedule';

beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 2, 7, 8), advanceTimers: true }));
afterEach(() => jest.useRealTimers());

const CONFIGURATIONS = [
  { DailyConfigurationKey: 'or', Name: 'OR' },
  { DailyConfigurationKey: 'clinic', Name: 'Clinic' },
];

const askedFor = ({ url: { searchParams } }: Call) =>
  `${searchParams.get('DailyConfigurationKey')} ${searchParams.get('Date')}`;

/** Each day names itself in its plural term. */
const dayFor = (call: Call) => json({ staffMembers: [], pluralTerm: askedFor(call) });

function open(answerDay: (call: Call) => Response | Promise<Response>) {
  const { callsTo } = answerCalls({
    'GET /daily/fetchDailyConfigurations': () => json(CONFIGURATIONS),
    'GET /capacitySchedule': answerDay,
  });
  const store = openNorth();
  const visit = () =>
    renderHook(() => useDailySchedule(), {
      wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
    }).result;
  return { ...store, visit, asked: () => callsTo('GET /capacitySchedule').map(askedFor) };
}

type Day = { current: ReturnType<typeof useDailySchedule> };

const shown = ({ current: { content } }: Day) =>
  content.currentData?.pluralTerm ?? (content.isFetching ? 'loading' : 'failed');
const goOn = (day: Day) => act(() => day.current.chooseDate(day.current.date.addDays(1)));

test('a late answer never stands under the day that was chosen meanwhile', async () => {
  const late: (() => void)[] = [];
  const { visit, asked } = open((call) =>
    askedFor(call) === 'or 2026-03-09'
      ? dayFor(call)
      : new Promise((resolve) => late.push(() => resolve(dayFor(call)))),
  );
  const day = visit();
  await waitFor(() => expect(asked()).toEqual(['or 2026-03-07']));
  // The clocks go forward in between.
  await goOn(day);
  await goOn(day);
  await waitFor(() => expect(shown(day)).toBe('or 2026-03-09'));

  await act(async () => {
    for (const answer of late) answer();
  });
  expect(shown(day)).toBe('or 2026-03-09');
  expect(asked()).toEqual(['or 2026-03-07', 'or 2026-03-08', 'or 2026-03-09']);
});

test('the next visit begins on today, with the configuration chosen last', async () => {
  const { visit } = open(dayFor);
  const first = visit();
  await waitFor(() => expect(shown(first)).toBe('or 2026-03-07'));
  await goOn(first);
  await act(async () => void first.current.chooseConfiguration('clinic'));
  await waitFor(() => expect(shown(first)).toBe('clinic 2026-03-08'));

  const second = visit();
  await waitFor(() => expect(shown(second)).toBe('clinic 2026-03-07'));
});

test.each([
  ['an error', () => json({}, 500)],
  ['an empty record', () => json({})],
])('%s is a failure, which another try mends', async (_, fail) => {
  let answer: (call: Call) => Response = fail;
  const { visit } = open((call) => answer(call));
  const day = visit();
  await waitFor(() => expect(shown(day)).toBe('failed'));
  answer = dayFor;
  await act(async () => day.current.refresh());
  await waitFor(() => expect(shown(day)).toBe('or 2026-03-07'));
});

test('a day that can’t be asked for again stays, and says so', async () => {
  let answer: (call: Call) => Response | Promise<Response> = dayFor;
  const { visit, dispatch } = open((call) => answer(call));
  const day = visit();
  await waitFor(() => expect(shown(day)).toBe('or 2026-03-07'));

  let end = () => {};
  answer = () =>
    new Promise((resolve) => {
      end = () => resolve(json({}, 502));
    });
  // Whoever only comes back goes on reading; whoever presses the button sees that something happens.
  await act(async () => void dispatch(refreshScheduleEntries()));
  expect(day.current.content).toMatchObject({ isFetching: true });
  await act(async () => end());
  await act(async () => day.current.refreshQuietly());
  expect(shown(day)).toBe('or 2026-03-07');
  await act(async () => end());
  await waitFor(() => expect(day.current.content).toMatchObject({ error: { status: 502 } }));
  await act(async () => day.current.refresh());
  expect(shown(day)).toBe('loading');
  await act(async () => end());
  await waitFor(() => expect(shown(day)).toBe('or 2026-03-07'));
  expect(day.current.content).toMatchObject({ error: { status: 502 } });
});
