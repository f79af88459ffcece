/*
 * Counts how often usePhoneCalendars turns to a phone that has no calendars. The store is
 * connected before the hook is rendered and the list of calls is emptied in between, so the calls
 * that are counted come from the hook.
 */
import { act, renderHook } from '@testing-library/react';
import { eventEmitter, RESUME_COMPLETE_EVENT } from 'app/foundation/appEvents';
import { Provider } from 'react-redux';
import { openMarch } from '../testPeriod';
import { connectCalendars } from './deviceCalendars';
import { usePhoneCalendars } from './usePhoneCalendars';

/**
 * Real time, inside act: effects and the promises that they start can finish before anything is
 * expected.
 */
const settle = () => act(() => new Promise((resolve) => setTimeout(resolve, 50)));

test('a phone without calendars is asked once, and again when the person returns', async () => {
  globalThis.dozaraTwins = {
    answers: { phoneCalendars: { permission: 'granted', calendars: [] } },
  };
  const store = await openMarch();
  const payload = { StaffMemberKey: 'own' };
  store.dispatch({ type: 'FETCH_LINKED_STAFF_MEMBER_FULFILLED', payload });
  await store.dispatch(connectCalendars());
  globalThis.dozaraTwins.calls = [];

  renderHook(usePhoneCalendars, {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  await settle();
  expect(globalThis.dozaraTwins.calls).toHaveLength(0);
  // The empty list counts as loaded, and reading the events of no calendars ends with an empty
  // list too, not with undefined.
  expect(store.getState().selfScheduling).toMatchObject({
    calendarEvents: [],
    eventsLoading: false,
  });

  act(() => void eventEmitter.emit(RESUME_COMPLETE_EVENT));
  await settle();
  expect(globalThis.dozaraTwins.calls).toHaveLength(1);
});
