/*
 * Joins the slices into one reducer and settles, before they run, what outlives a change of
 * company, a change of profile or a sign-out. For these it builds a partial state of what is kept
 * and runs the slices over it with the same action, so that a slice left out begins anew and still
 * sees the action. Restoring and resetting the schedule return without running the slices. Hiding
 * patient data comes last, as it depends on the state that the action leads to.
 */
import { combineReducers, type UnknownAction } from '@reduxjs/toolkit';
import { dailyReducer } from 'app/daily/state';
import { emptySplitApi } from 'app/foundation/emptySplitApi';
import type { RootState } from 'app/foundation/state';
import { conversationsReducer, newMessagesReducer, recipientsReducer } from 'app/messaging/state';
import { noteDraftsReducer } from 'app/notes/state';
import { changeCompanyOfRequest, requestReducer } from 'app/requests/state';
import {
  leaveCompanySchedules,
  resetScheduleState,
  restartScheduleState,
  schedulesReducer,
} from 'app/schedule/state';
import { selfSchedulingReducer } from 'app/selfscheduling/state';
import { authReducer, initialState as initialAuthState } from 'app/session/auth';
import { badging } from 'app/session/badges';
import {
  companiesReducer,
  companyUserPreferencesReducer,
  getSelectedCompanyKey,
} from 'app/session/companies';
import { isPhiBlockedByAuth } from 'app/session/navItems';
import { navReducer } from 'app/session/place';
import { pushNotificationReducer } from 'app/session/push/state';
import { isAskedWithoutCompany } from 'app/session/server';
import { appInfoReducer } from 'app/session/updates';
import { usersReducer } from 'app/session/users';
import { userSettingsReducer } from 'app/settings/state';
import { swapsReducer } from 'app/swaps/state';
import { editTimePunchReducer, staffTargetsReducer, timeClockReducer } from 'app/time/state';
import { pick } from 'es-toolkit/object';
import { isRestoreAction, mergeRestored } from './persistence';

const sliceReducers = combineReducers({
  nav: navReducer,
  badging,
  notificationCenter: combineReducers({ pushNotificationState: pushNotificationReducer }),
  appInfo: appInfoReducer,
  users: usersReducer,
  schedules: schedulesReducer,
  swaps: swapsReducer,
  selfScheduling: selfSchedulingReducer,
  timeClock: timeClockReducer,
  staffTargets: staffTargetsReducer,
  editTimePunch: editTimePunchReducer,
  requests: requestReducer,
  daily: dailyReducer,
  noteDrafts: noteDraftsReducer,
  conversations: conversationsReducer,
  newMessages: newMessagesReducer,
  recipients: recipientsReducer,
  userSettings: userSettingsReducer,
  [emptySplitApi.reducerPath]: emptySplitApi.reducer,
  auth: authReducer,
  companies: companiesReducer,
  companyUserPreferences: companyUserPreferencesReducer,
});

/** What is left out of the state begins anew. */
function startAfreshWith(kept: Partial<RootState>, action: UnknownAction): RootState {
  // The cast conceals that keys may be missing. combineReducers passes undefined for those, and a
  // slice reducer answers that with its initial state.
  return sliceReducers(kept as RootState, action);
}

/** What a person takes along into another company or profile; of features, only what was typed. */
const OF_THE_PERSON = [
  'companyUserPreferences',
  'appInfo',
  'companies',
  'auth',
  'users',
  'noteDrafts',
  'conversations',
  'newMessages',
] satisfies (keyof RootState)[];

/** Belongs to a bundle, a shift or another company, and is there again once the person comes back to it. */
const ENTERED_FOR_A_RECORD = [
  'bundleForms',
  'drafts',
  'elsewhere',
] satisfies (keyof RootState['requests'])[];

/**
 * Cached answers aren't among what is taken, so after a change of profile everything is asked for
 * again. A new slice is lost here unless it is added to the list.
 */
function takeAlong(state: RootState): Partial<RootState> {
  return {
    ...pick(state, OF_THE_PERSON),
    requests: pick(state.requests, ENTERED_FOR_A_RECORD) as RootState['requests'],
  };
}

function leaveCompany(state: RootState, nextCompanyKey: string): Partial<RootState> {
  // Entering a company loads its navigation before selecting it, so answers for the next company
  // must survive. Going from 'north' to 'south' drops what was asked for with 'north', and keeps
  // 'south' and whatever needs no company.
  const answers = Object.entries(state.api.queries).filter(([, answer]) => {
    const { companyKey } = (answer?.originalArgs ?? {}) as { companyKey?: unknown };
    return companyKey === nextCompanyKey || isAskedWithoutCompany(answer?.endpointName);
  });
  const taken = takeAlong(state);
  // The action hasn't reached the slices yet, so this is still the company being left.
  const companyKey = getSelectedCompanyKey(state);
  // Laid over the kept parts of requests below, so its values win where both have the same key.
  const request = changeCompanyOfRequest(state.requests, companyKey, nextCompanyKey);
  return {
    ...taken,
    requests: { ...taken.requests, ...request } as RootState['requests'],
    ...pick(state, ['nav', 'badging', 'notificationCenter', 'userSettings']),
    schedules: leaveCompanySchedules(state.schedules),
    api: { ...state.api, queries: Object.fromEntries(answers) },
  };
}

/** Hidden patient data aren't kept for whoever holds the phone: all is asked for anew once they may be seen. */
function hidePatientData(state: RootState): RootState {
  // An answer goes only if it was asked for with phiEnabled set. Those with false, without the
  // argument or without any arguments stay.
  const queries = Object.entries(state.api.queries).filter(
    ([, answer]) => !(answer?.originalArgs as { phiEnabled?: boolean } | undefined)?.phiEnabled,
  );
  return { ...state, api: { ...state.api, queries: Object.fromEntries(queries) } };
}

function getChosenCompanyKey({ type, payload }: UnknownAction): string | undefined {
  return type === 'SELECT_MY_COMPANY' ? (payload as { CompanyKey: string }).CompanyKey : undefined;
}

/**
 * Both outcomes count, so a failure while clearing up doesn't leave the person's data in the
 * state.
 */
export function isSignOut(action: UnknownAction): boolean {
  return action.type === 'LOGOUT_FULFILLED' || action.type === 'LOGOUT_REJECTED';
}

export function isProfileChoice(action: UnknownAction): boolean {
  return action.type === 'SELECT_USER_PROFILE_FULFILLED';
}

export function rootReducer(state: RootState | undefined, action: UnknownAction): RootState {
  // Only the first call comes without a state. The branches below read from it, so the slices have
  // to fill it first.
  if (!state) return sliceReducers(state, action);

  // Returned directly: the slices never see this action, and the saved values are laid over what
  // they hold.
  if (isRestoreAction(action)) return mergeRestored(state, action.payload);

  if (action.type === 'RESET_SCHEDULE_STATE') {
    return { ...state, schedules: resetScheduleState(state.schedules, action.meta) };
  }

  if (isProfileChoice(action)) {
    // Schedules aren't part of what takeAlong keeps. Handing over the restarted state lets that
    // function decide what remains, where leaving them out would lose everything.
    const schedules = restartScheduleState(state.schedules);
    return startAfreshWith({ ...takeAlong(state), schedules }, action);
  }

  const companyKey = getChosenCompanyKey(action);
  // Without a key, or with an empty one, the action goes to the slices like any other and nothing
  // is cleared.
  if (companyKey) return startAfreshWith(leaveCompany(state, companyKey), action);

  if (isSignOut(action)) {
    // Preferences are the one thing kept for the next sign-in; drafts, companies and cached
    // answers all go.
    const { companyUserPreferences } = state;
    return startAfreshWith({ companyUserPreferences, auth: initialAuthState }, action);
  }

  const next = sliceReducers(state, action);
  // Has to ask the new state, because the action itself changes whether patient data are blocked.
  // Allowing them again leaves the answers as they are.
  const isHiding = action.type === 'SET_HAS_PHI_ENABLED' && isPhiBlockedByAuth(next);
  return isHiding ? hidePatientData(next) : next;
}
