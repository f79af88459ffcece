import type { RootState } from 'app/foundation/state';
import type { CurrentUser } from './types';

const getAppState = (state: RootState) => state.users.appState;

/** Null until the service has told who signed in. */
export function getCurrentUser(state: RootState): CurrentUser | null {
  const { currentUserKey } = getAppState(state);
  return (currentUserKey && state.users.entities[currentUserKey]) || null;
}

/** An empty record while it loads: read its key, not its presence. */
export const getLinkedStaffMember = (state: RootState) => getAppState(state).linkedStaffMember;
export const getSelectedUserProfile = (state: RootState) => getAppState(state).selectedUserProfile;
export const getUserProfiles = (state: RootState) => getAppState(state).userProfiles;
export const getFetchUserProfilesStatus = (state: RootState) =>
  getAppState(state).fetchUserProfilesStatus;
export const getFetchSelectedUserProfileStatus = (state: RootState) =>
  getAppState(state).fetchSelectedUserProfileStatus;
