/*
 * Sends actions and answered requests through whole stores and checks which parts of the state
 * outlive a change of company or profile, a sign-out or the hiding of patient data. Each test
 * builds its own store. Where something has to begin anew, the state taken right after the start
 * is the measure.
 */
import { DozaraDate } from 'app/foundation/dates';
import { FeatureKey } from 'app/foundation/sharedTypes';
import {
  changeMessageDraft,
  changeNewMessage,
  getMessageDraft,
  getNewMessage,
  threadApi,
} from 'app/messaging/state';
import { getNoteDraft, keepNoteDraft } from 'app/notes/state';
import {
  getMakeRequestState,
  initialMakeRequestState,
  type RequestTask,
  selectRequestTask,
  setMakeRequestState,
} from 'app/requests/state';
import {
  getScheduleSearchText,
  scheduleApi,
  setScheduleSearch,
  setSelectedScheduleDate,
  toggleHomeScheduleMode,
} from 'app/schedule/state';
import { setHasPhiEnabled } from 'app/session/auth';
import { companyApi, selectMyCompany } from 'app/session/companies';
import { hasAnythingUnsent } from 'app/session/entrance/state';
import { navigationApi } from 'app/session/navItems';
import { openNorth } from 'app/session/testCompany';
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
  // These are arguments of requests, spelled companyKey, and leaveCompany compares them with the
  // chosen key. The action that selects a company spells it CompanyKey.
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
  // Read after the toggle and before the change, because the mode is expected to stay as the
  // person set it, unlike the search text and the date.
  const { homeTabScheduleMode } = getState().schedules.context;

  dispatch(selectMyCompany({ CompanyKey: 'south' }));

  const state = getState();
  expect(getScheduleSearchText(state)).toBe('');
  expect(state.schedules.context.selectedDate).toEqual(fresh.schedules.context.selectedDate);
  expect(state.schedules.context.homeTabScheduleMode).toBe(homeTabScheduleMode);
  expect(state.swaps).toEqual(fresh.swaps);
  // Three answers were held. The schedule views were asked for with 'north' and go. The assigned
  // companies need no company, and the navigation was asked for with 'south', so both stay.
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
  // A draft belongs to company and thread together: thread 7 of 'south' is another conversation
  // and has none.
  expect(getMessageDraft(getState(), { ...thread, companyKey: 'south' })).toBe('');
  expect(getNewMessage(getState(), 'north').content).toBe('Who can cover?');
  expect(getNoteDraft(getState(), 'shift-1').text).toBe('Late train');
});

// A rejected sign-out counts as well: the person is leaving, even if some of the clearing failed.
test.each([
  ['a sign-out', 'LOGOUT_FULFILLED'],
  ['one that could not clear everything', 'LOGOUT_REJECTED'],
])('the next person finds nothing that was typed before %s', (_, type) => {
  const { dispatch, getState } = configureStore().store;
  const fresh = getState();
  dispatch(selectMyCompany({ CompanyKey: 'north' }));
  dispatch(changeMessageDraft({ companyKey: 'north', messageThreadKey: 7 }, 'On my way'));
  dispatch(changeNewMessage('north', { content: 'Who can cover?' }));
  dispatch(keepNoteDraft('shift-1', { text: 'Late train' }));

  dispatch({ type });

  // The selected company has to go along with the drafts, so companies is compared too.
  const { conversations, newMessages, noteDrafts, companies } = getState();
  expect({ conversations, newMessages, noteDrafts, companies }).toEqual({
    conversations: fresh.conversations,
    newMessages: fresh.newMessages,
    noteDrafts: fresh.noteDrafts,
    companies: fresh.companies,
  });
});

test('answers with patient data are gone as soon as those are hidden', async () => {
  answerCalls({ 'GET /messaging/north/messageThreads': () => json([]) });
  const { dispatch, getState } = openNorth({ IsEnhancedMobileSecurity: true });
  // Answers are dropped only if isPhiBlockedByAuth holds once the action has been reduced. The
  // company's setting and this feature prepare the state for that.
  const payload = [{ FeatureKey: FeatureKey.EnhancedMobileSecurityUpdates, IsEnabled: true }];
  dispatch({ type: 'FETCH_FEATURES_FULFILLED', payload, meta: { requestId: 0 } });
  // The arguments are part of the cache key, so the same threads are held twice, once for each
  // value of phiEnabled.
  for (const phiEnabled of [true, false]) {
    const threads = threadApi.endpoints.messageThreads.initiate({
      companyKey: 'north',
      phiEnabled,
    });
    await dispatch(threads);
  }
  // A function, because the state is replaced with each change and has to be read again after the
  // dispatch.
  const held = () =>
    Object.values(getState().api.queries)
      .filter((answer) => answer?.endpointName === 'messageThreads')
      .map((answer) => answer?.originalArgs);
  expect(held()).toMatchObject([{ phiEnabled: true }, { phiEnabled: false }]);
  dispatch(setHasPhiEnabled(false));
  // Only the answer that was asked for with patient data goes; the one without is still of use.
  expect(held()).toMatchObject([{ phiEnabled: false }]);
});

test('a new phone number waits in its company, and is no wish of another profile', () => {
  const { dispatch, getState } = configureStore().store;
  const typed = (companyKey: string) => getContactDraft(getState(), companyKey).texts;
  dispatch(selectMyCompany({ CompanyKey: 'north' }));
  dispatch(typeContactText('north', 'pager', '555-1111'));

  dispatch(selectMyCompany({ CompanyKey: 'south' }));
  // Drafts are kept by company, so 'south' starts empty while the number typed in 'north' is still
  // there.
  expect([typed('north'), typed('south')]).toEqual([{ pager: '555-1111' }, {}]);

  // Unlike a change of company, the choice of a profile doesn't carry userSettings over, so the
  // draft is lost even for the same company.
  dispatch({ type: 'SELECT_USER_PROFILE_FULFILLED', payload: { UserProfileKey: 'nurse' } });
  expect(typed('north')).toEqual({});
});

test('a request in the making waits in its company, and only there', () => {
  const { dispatch, getState } = configureStore().store;
  const enter = (CompanyKey: string) => dispatch(selectMyCompany({ CompanyKey }));
  const task = { Task: { TaskKey: 'leave' } } as RequestTask;
  const inTheMaking = () => getMakeRequestState(getState());
  enter('north');
  dispatch(selectRequestTask(task));
  dispatch(setMakeRequestState({ notes: 'My father is ill' }));

  enter('south');
  // The request was put aside when 'north' was left, but it still counts as unsent, so a sign-out
  // can ask about it.
  expect(hasAnythingUnsent(getState())).toBe(true);
  expect(inTheMaking()).toMatchObject(initialMakeRequestState);
  // toMatchObject ignores additional properties, so notes left over from 'north' would pass the
  // line above unnoticed.
  expect(inTheMaking().notes).toBeUndefined();
  enter('north');
  expect(inTheMaking()).toMatchObject({ requestTask: task, notes: 'My father is ill' });

  // A request on its way is no longer in the making. Leaving and coming back must not bring its
  // notes back, or it could be sent twice.
  dispatch({ type: 'SUBMIT_REQUEST_PENDING', meta: { requestId: 1 } });
  enter('south');
  enter('north');
  expect(inTheMaking().notes).toBeUndefined();
});

test('whoever has begun an answer in a conversation is asked before they sign out', () => {
  const { dispatch, getState } = configureStore().store;
  const thread = { companyKey: 'north', messageThreadKey: 7 };
  dispatch(changeMessageDraft(thread, 'I can come at'));
  expect(hasAnythingUnsent(getState())).toBe(true);
  // An emptied draft counts as no draft, so nobody is asked about a text they have deleted.
  dispatch(changeMessageDraft(thread, ''));
  expect(hasAnythingUnsent(getState())).toBe(false);
});
