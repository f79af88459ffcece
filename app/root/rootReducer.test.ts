import { DozaraDate } from 'app/foundation/dates';
import {
  changeMessageDraft,
  changeNewMessage,
  getMessageDraft,
  getNewMessage,
} from 'app/messaging/state';
import { getNoteDraft, keepNoteDraft } from 'app/notes/state';
import {
  getScheduleSearchText,
  scheduleApi,
  setScheduleSearch,
  setSelectedScheduleDate,
  toggleHomeScheduleMode,
} from 'app/schedule';
import { companyApi, selectMyCompany } from 'app/session/companies';
import { navigationApi } from 'app/session/navItems';
import { answerCalls, json } from 'app/session/testSupport';
import { getContactDraft, typeContactText } from 'app/settings/state';
import { configureStore } from './store';

test('another company begins with nothing of the last one', async () => {
  answerCalls({
    'GET /company/assigned': () => json({ items: [] }),
    'GET /navigation': () => json({ isScheduledUser: true }),
    'GET /schedule/views': () => json({}),
  });
  const { store } = configureStore();
  const { dispatch, getState } = store;
  const fresh = getState();
  const [north, south] = [{ companyKey: 'north' }, { companyKey: 'south' }];

  dispatch(selectMyCompany({ CompanyKey: 'north' }));
  dispatch(setScheduleSearch('icu'));
  dispatch(setSelectedScheduleDate(new DozaraDate('2026-02-01')));
  dispatch(toggleHomeScheduleMode());
  dispatch({ type: 'UNDO_SWAP_MARKET_ITEM_REQUEST_PENDING', meta: { requestId: 7 } });
  await dispatch(companyApi.endpoints.companyGetAssigned.initiate({}));
  await dispatch(scheduleApi.endpoints.scheduleGetScheduleViews.initiate(north));
  // Entering a company loads this first, and selects the company then.
  await dispatch(navigationApi.endpoints.navigationFetchNavigation.initiate(south));
  const { homeTabScheduleMode } = getState().schedules.context;

  dispatch(selectMyCompany({ CompanyKey: 'south' }));

  const state = getState();
  expect(getScheduleSearchText(state)).toBe('');
  expect(state.schedules.context.selectedDate).toEqual(fresh.schedules.context.selectedDate);
  expect(state.schedules.context.homeTabScheduleMode).toBe(homeTabScheduleMode);
  expect(state.swaps).toEqual(fresh.swaps);
  expect(Object.values(state.api.queries).map((answer) => answer?.endpointName)).toEqual([
    'companyGetAssigned',
    'navigationFetchNavigation',
  ]);
});

test.each([
  ['company', selectMyCompany({ CompanyKey: 'south' })],
  ['profile', { type: 'SELECT_USER_PROFILE_FULFILLED', payload: { UserProfileKey: 'nurse' } }],
])('what was typed outlives the change to another %s', (_, change) => {
  const { dispatch, getState } = configureStore().store;
  const thread = { companyKey: 'north', messageThreadKey: 7 };
  dispatch(selectMyCompany({ CompanyKey: 'north' }));
  dispatch(changeMessageDraft(thread, 'On my way'));
  dispatch(changeNewMessage('north', { content: 'Who can cover?' }));
  dispatch(keepNoteDraft('shift-1', { text: 'Late train' }));

  dispatch(change);

  expect(getMessageDraft(getState(), thread)).toBe('On my way');
  expect(getNewMessage(getState(), 'north').content).toBe('Who can cover?');
  expect(getNoteDraft(getState(), 'shift-1').text).toBe('Late train');
});

test('a new phone number waits in its company, and is no wish of another profile', () => {
  const { dispatch, getState } = configureStore().store;
  const typed = (companyKey: string) => getContactDraft(getState(), companyKey).texts;
  dispatch(selectMyCompany({ CompanyKey: 'north' }));
  dispatch(typeContactText('north', 'pager', '555-1111'));

  dispatch(selectMyCompany({ CompanyKey: 'south' }));
  expect([typed('north'), typed('south')]).toEqual([{ pager: '555-1111' }, {}]);

  dispatch({ type: 'SELECT_USER_PROFILE_FULFILLED', payload: { UserProfileKey: 'nurse' } });
  expect(typed('north')).toEqual({});
});
