import { Log } from 'app/foundation/log';
import { generateRequestId } from 'app/foundation/requestState';
import type { AppThunk } from 'app/foundation/state';
import { readAppIdentity } from 'app/platform/device/device';
import { getLocationPermission, isAnyAllowed } from 'app/platform/location/location';
import { inCompany } from 'app/session/companies';
import { Api, ErrorKind, getErrorKind } from 'app/session/server';
import {
  type CurrentUser,
  type LinkedStaffMember,
  type UserProfile,
  userApi,
} from 'app/session/users';

export const fetchLinkedStaffMember = (CompanyKey: string, signal?: AbortSignal) => ({
  type: 'FETCH_LINKED_STAFF_MEMBER',
  payload: Api._getJson<LinkedStaffMember>(
    'user/staff',
    { CompanyKey },
    { headers: inCompany(CompanyKey), expects: { nullOr: ['StaffMemberKey'] }, signal },
  ),
  meta: { requestId: generateRequestId() },
});

export const fetchSelectedUserProfile = (CompanyKey: string, signal?: AbortSignal) => ({
  type: 'FETCH_SELECTED_USER_PROFILE',
  payload: Api._getJson<UserProfile>(
    'user/profile/selected',
    { CompanyKey },
    { headers: inCompany(CompanyKey), expects: { nullOr: ['UserProfileKey'] }, signal },
  ),
  meta: { requestId: generateRequestId() },
});

export const fetchUserProfiles = (CompanyKey: string) => ({
  type: 'FETCH_USER_PROFILES',
  payload: Api._getJson<(UserProfile | null)[]>(
    'user/profiles',
    { CompanyKey },
    { expects: 'list' },
  ),
  meta: { requestId: generateRequestId() },
});

/** Once fulfilled, the app starts afresh: navigate only after awaiting the dispatch. */
export const selectUserProfile = (CompanyKey: string, UserProfileKey: string) => ({
  type: 'SELECT_USER_PROFILE',
  payload: postProfileChoice({ CompanyKey, UserProfileKey }),
});

/** Once more after a lost answer: the service may work in the new role already, and the app would show the old one. */
function postProfileChoice(choice: object): Promise<UserProfile | null> {
  const send = () => Api._postJson<UserProfile>('user/profile/select', choice);
  return send().catch((error) => {
    if (getErrorKind(error) !== ErrorKind.MayBeDone) throw error;
    return send();
  });
}

/** Rejects when the service doesn't answer; what was known before then stays. */
export const fetchCurrentUserAndSecurityInfo =
  ({
    forceRefetch,
    signal,
  }: {
    forceRefetch: boolean;
    signal?: AbortSignal;
  }): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const query = dispatch(
      userApi.endpoints.userGetMobileUserInfo.initiate(undefined, {
        forceRefetch,
        subscribe: false,
      }),
    );
    signal?.addEventListener('abort', () => query.abort());
    const info = await query.unwrap();

    const user: CurrentUser = {
      UserKey: info.userKey,
      IsDozaraAdmin: info.isDozaraAdmin,
      FirstName: info.firstName,
      LastName: info.lastName,
      CreationDateUtc: info.creationDateUtc,
    };
    dispatch({ type: 'FETCH_CURRENT_USER_FULFILLED', payload: user });
    dispatch({
      type: 'FETCH_SECURITY_INFO_FULFILLED',
      payload: {
        IsEnhancedSecurity: info.isEnhancedSecurity,
        IsPinCreated: info.isPinCreated,
        MobileAuthorizationType: info.mobileAuthorizationType,
      },
    });
  };

/** Tells the service about the device. Nobody waits for it, or hears of it when it fails. */
export const updateUserInfo = (): AppThunk<Promise<void>> => async (dispatch) => {
  try {
    const permission = await getLocationPermission();
    const { version, platform, osVersion } = readAppIdentity();
    const report = {
      type: 'UPDATE_USER_INFO',
      payload: Api._postJson('user/info', {
        AppVersion: version,
        OSType: platform,
        OSVersion: osVersion,
        IsLocationServicesEnabled: isAnyAllowed(permission),
      }),
    };
    dispatch(report).catch(warn);
  } catch (error) {
    warn(error);
  }
};

function warn(error: unknown): void {
  Log.warn(error, { logTag: 'UserAction' });
}
