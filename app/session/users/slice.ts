import type { UnknownAction } from '@reduxjs/toolkit';
import { countGaps, type WithGaps } from 'app/foundation/records';
import { PromiseStateType } from 'app/foundation/sharedTypes';
import type { CurrentUser, LinkedStaffMember, UserProfile } from './types';

declare module 'app/foundation/state' {
  interface RootState {
    users: UsersState;
  }
}

interface CompanyContext {
  userProfiles: WithGaps<UserProfile>;
  fetchUserProfilesStatus: PromiseStateType;
  selectedUserProfile: UserProfile | null;
  fetchSelectedUserProfileStatus: PromiseStateType;
  /** Empty while it loads. */
  linkedStaffMember: Partial<LinkedStaffMember> | null;
  /** The latest request of each load; what the others still answer is out of date. */
  requestIds: { userProfiles?: number; selectedUserProfile?: number; linkedStaffMember?: number };
}

interface UsersState {
  appState: CompanyContext & {
    currentUserKey?: string;
    /** The company that profiles and staff member belong to. */
    companyKey?: string;
  };
  entities: Record<string, CurrentUser>;
}

const NO_CONTEXT: CompanyContext = {
  userProfiles: { items: [], missing: 0 },
  fetchUserProfilesStatus: PromiseStateType.Inactive,
  selectedUserProfile: null,
  fetchSelectedUserProfileStatus: PromiseStateType.Inactive,
  linkedStaffMember: null,
  requestIds: {},
};

const initialState: UsersState = { appState: NO_CONTEXT, entities: {} };

// biome-ignore lint/suspicious/noExplicitAny: each action type has its own payload
type UsersAction = UnknownAction & { payload?: any; meta?: { requestId?: number } };

export function usersReducer(state: UsersState = initialState, action: UsersAction): UsersState {
  const { type, payload, meta } = action;
  const { Pending, Fulfilled, Rejected } = PromiseStateType;
  const { requestIds, companyKey } = state.appState;

  function withAppState(changes: Partial<UsersState['appState']>): UsersState {
    return { ...state, appState: { ...state.appState, ...changes } };
  }

  function begin(load: keyof typeof requestIds, changes: Partial<CompanyContext>): UsersState {
    return withAppState({ ...changes, requestIds: { ...requestIds, [load]: meta?.requestId } });
  }

  function end(load: keyof typeof requestIds, changes: Partial<CompanyContext>): UsersState {
    return requestIds[load] === meta?.requestId ? withAppState(changes) : state;
  }

  switch (type) {
    case 'FETCH_CURRENT_USER_FULFILLED':
      return {
        ...withAppState({ currentUserKey: payload.UserKey }),
        entities: { ...state.entities, [payload.UserKey]: payload },
      };

    case 'SELECT_MY_COMPANY':
      if (payload.CompanyKey === companyKey) return state;
      return withAppState({ ...NO_CONTEXT, companyKey: payload.CompanyKey });
    // A load that began before must not bring the old profile back.
    case 'SELECT_USER_PROFILE_FULFILLED':
      return withAppState({
        selectedUserProfile: payload,
        fetchSelectedUserProfileStatus: Fulfilled,
        requestIds: { ...requestIds, selectedUserProfile: undefined },
      });

    case 'FETCH_USER_PROFILES_PENDING':
      return begin('userProfiles', { fetchUserProfilesStatus: Pending });
    case 'FETCH_USER_PROFILES_REJECTED':
      return end('userProfiles', { fetchUserProfilesStatus: Rejected });
    case 'FETCH_USER_PROFILES_FULFILLED':
      return end('userProfiles', {
        fetchUserProfilesStatus: Fulfilled,
        userProfiles: countGaps<UserProfile>(payload, ({ UserProfileKey }) => UserProfileKey),
      });

    case 'FETCH_SELECTED_USER_PROFILE_PENDING':
      return begin('selectedUserProfile', { fetchSelectedUserProfileStatus: Pending });
    case 'FETCH_SELECTED_USER_PROFILE_REJECTED':
      return end('selectedUserProfile', { fetchSelectedUserProfileStatus: Rejected });
    case 'FETCH_SELECTED_USER_PROFILE_FULFILLED':
      return end('selectedUserProfile', {
        fetchSelectedUserProfileStatus: Fulfilled,
        selectedUserProfile: payload,
      });

    case 'FETCH_LINKED_STAFF_MEMBER_PENDING':
      return begin('linkedStaffMember', { linkedStaffMember: {} });
    case 'FETCH_LINKED_STAFF_MEMBER_REJECTED':
      return end('linkedStaffMember', { linkedStaffMember: null });
    case 'FETCH_LINKED_STAFF_MEMBER_FULFILLED':
      return end('linkedStaffMember', { linkedStaffMember: payload });

    default:
      return state;
  }
}
