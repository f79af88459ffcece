import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { CONNECTION_NOTICE_GONE_EVENT, eventEmitter } from 'app/foundation/appEvents';
import { RouteKey } from 'app/foundation/navEvents';
import { secondTap } from 'app/kit';
import { navigationSelectors } from 'app/session/place';
import { answerCalls, json } from 'app/session/testSupport';
import { Provider } from 'react-redux';
import { type PersonalCalendarEvent, SelfSchedulingType, selfSchedulingActions } from '../state';
import { openMarch } from '../testPeriod';
import { SelfSchedulingCalendarPage } from './SelfSchedulingCalendarPage';

const AVAILABILITY = 'GET /selfscheduling/availability';
const OWN = 'GET /selfscheduling/scheduleassignments';
const CLAIM = 'POST /selfscheduling/claim';

const icu = {
  taskKey: 'icu',
  name: 'Intensive Care',
  abbreviation: 'ICU',
  style: { colorForegroundHex: 'ffffff', colorBackgroundHex: '1f7bb6' },
};
/** Without colours of its own. */
const plain = { taskKey: 'plain', name: 'Teaching', abbreviation: 'TEACH', style: null };
const own = (date: string, taskKey = 'icu') => ({ taskKey, date: `2026-03-${date}T00:00:00` });

async function openPage() {
  const store = await openMarch();
  const { callsTo } = answerCalls({
    [AVAILABILITY]: () => json({ items: { '2026-03-20T00:00:00': false } }),
    [OWN]: () =>
      json({
        tasks: { icu, plain },
        assignments: [own('09', 'deleted'), own('??'), null, own('10'), own('11', 'plain')],
      }),
    [CLAIM]: () => json({}),
  });
  const { unmount } = render(
    <Provider store={store}>
      <SelfSchedulingCalendarPage />
    </Provider>,
  );
  await screen.findByRole('gridcell', { name: /March 10, 2026, Intensive Care/ });
  return { store, callsTo, unmount };
}
const press = (date: string) =>
  act(async () => {
    fireEvent.click(screen.getByRole('gridcell', { name: new RegExp(`March ${date}, 2026`) }));
  });

test('a chosen task without times is claimed by a tap, but where it is full or held', async () => {
  const { store, callsTo, unmount } = await openPage();
  const choice = { quickSelectOptionKey: 'any', task: icu };
  await act(async () => {
    store.dispatch(selfSchedulingActions.setSelectedQuickSelectOption(choice));
  });
  expect(callsTo(AVAILABILITY).at(-1)?.url.searchParams.get('TaskKey')).toBe('icu');
  expect(screen.getByRole('button', { name: 'Quick Select, ICU' })).toBeDefined();
  await act(async () => {
    const task = { ...icu, abbreviation: '' };
    store.dispatch(selfSchedulingActions.setSelectedQuickSelectOption({ ...choice, task }));
  });
  expect(screen.getByRole('button', { name: 'Quick Select, Intensive Care' })).toBeDefined();

  // Granted, but the month doesn't show it yet.
  const late = answerCalls({ [CLAIM]: () => json({}), [OWN]: () => new Promise(() => {}) });
  for (const date of ['20', '10', '9', '9']) await press(date);
  const claimed = late.callsTo(CLAIM).map(({ url }) => url.searchParams.get('Date'));
  expect(claimed).toEqual(['2026-03-09']);

  unmount();
  expect(store.getState().selfScheduling.selectedQuickSelectOption).toBeUndefined();
});

test('a claim that was granted isn’t sent again while the month can’t be loaded to show it', async () => {
  const { store } = await openPage();
  await act(async () => {
    const choice = { quickSelectOptionKey: 'any', task: icu };
    store.dispatch(selfSchedulingActions.setSelectedQuickSelectOption(choice));
  });
  const { callsTo } = answerCalls({ [CLAIM]: () => json({}), [OWN]: () => json({}, 500) });
  await press('12');
  await screen.findByRole('button', { name: 'Retry' });
  await press('12');
  await press('13');
  const claimed = callsTo(CLAIM).map(({ url }) => url.searchParams.get('Date'));
  expect(claimed).toEqual(['2026-03-12', '2026-03-13']);
});

test('without a choice a tap opens the day, private appointments stand beside the shifts, and gaps are told', async () => {
  const { store, callsTo } = await openPage();
  const event: PersonalCalendarEvent = {
    Type: SelfSchedulingType.PersonalCalendarEvent,
    Id: 'dentist',
    Title: 'Dentist appointment',
    Date: '2026-03-20',
    StartDateTime: '9:00',
    EndDateTime: null,
  };
  await act(async () => {
    store.dispatch(selfSchedulingActions.setCalendarEvents([event]));
  });
  expect(screen.getByText("3 assignments can't be shown.")).toBeDefined();
  const held = 'Friday, March 20, 2026, every shift is taken, Dentist appointment 9a';
  expect(screen.getByRole('gridcell', { name: held })).toBeDefined();
  await press('20');
  expect(store.getState().selfScheduling.selectedDay.formatAsYearMonthDay()).toBe('2026-03-20');
  expect(callsTo(CLAIM)).toHaveLength(0);
});

test('a failure that comes or goes above the month moves no other day under a tap', async () => {
  const store = await openMarch();
  const page = navigationSelectors.getCurrentNavRoute(store.getState());
  answerCalls({ [AVAILABILITY]: () => json({ items: {} }), [OWN]: () => json({}, 500) });
  render(
    <Provider store={store}>
      <RouteKey.Provider value={page?.key ?? ''}>
        <SelfSchedulingCalendarPage />
      </RouteKey.Provider>
    </Provider>,
  );
  const catchTap = jest.spyOn(secondTap, 'catch');
  const retry = await screen.findByRole('button', { name: 'Retry' });
  expect(catchTap).toHaveBeenCalledTimes(1);

  answerCalls({ [OWN]: () => json({ tasks: {}, assignments: [] }) });
  eventEmitter.emit(CONNECTION_NOTICE_GONE_EVENT);
  await waitFor(() => expect(retry.isConnected).toBe(false));
  expect(catchTap).toHaveBeenCalledTimes(2);
});
