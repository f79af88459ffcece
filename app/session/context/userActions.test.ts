import { waitFor } from '@testing-library/react';
import { configureStore } from 'app/root/store';
import { selectMyCompany } from 'app/session/companies';
import { answerCalls, json, makeToken } from 'app/session/testSupport';
import { getCurrentUser, getSelectedUserProfile } from 'app/session/users';
import {
  fetchCurrentUserAndSecurityInfo,
  fetchSelectedUserProfile,
  selectUserProfile,
  updateUserInfo,
} from './userActions';

function signIn() {
  const { store } = configureStore();
  const accessToken = makeToken({ minutesLeft: 60 });
  store.dispatch({ type: 'SET_USER_IDENTIFIERS', payload: { accessToken } });
  return store;
}

test('who signed in, and how they prove it, come from one answer; a failure keeps both', async () => {
  const store = signIn();
  const { callsTo } = answerCalls({
    'GET /user/getMobileUserInfo': () =>
      json({
        userKey: 'bo',
        firstName: 'Bo',
        isEnhancedSecurity: true,
        isPinCreated: true,
        mobileAuthorizationType: 3,
      }),
  });
  expect(getCurrentUser(store.getState())).toBeNull();

  await store.dispatch(fetchCurrentUserAndSecurityInfo({ forceRefetch: true }));
  await store.dispatch(fetchCurrentUserAndSecurityInfo({ forceRefetch: false }));
  expect(callsTo('GET /user/getMobileUserInfo')).toHaveLength(1);

  answerCalls({ 'GET /user/getMobileUserInfo': () => json({}, 502) });
  const failing = store.dispatch(fetchCurrentUserAndSecurityInfo({ forceRefetch: true }));
  await expect(failing).rejects.toMatchObject({ status: 502 });
  expect(getCurrentUser(store.getState())).toMatchObject({ UserKey: 'bo', FirstName: 'Bo' });
  expect(store.getState().auth.securityInfo).toMatchObject({
    IsPinCreated: true,
    MobileAuthorizationType: 3,
  });
});

test.each([
  ['granted', true],
  ['approximate', true],
  ['denied', false],
  ['blocked', false],
])('the service hears that a %s location is readable: %s', async (permission, isReadable) => {
  const store = signIn();
  const { callsTo } = answerCalls();
  globalThis.dozaraTwins = { answers: { location: { permission } } };

  await store.dispatch(updateUserInfo());
  await waitFor(() => expect(callsTo('POST /user/info')).toHaveLength(1));
  expect(JSON.parse(callsTo('POST /user/info')[0]?.body ?? '')).toMatchObject({
    OSType: 'android',
    IsLocationServicesEnabled: isReadable,
  });
});

test('a chosen profile stays, whatever an earlier load still answers', async () => {
  const store = signIn();
  let answerLate = () => {};
  const late = new Promise<Response>((resolve) => {
    answerLate = () => resolve(json({ UserProfileKey: 'nurse' }));
  });
  answerCalls({
    'GET /user/profile/selected': () => late,
    'POST /user/profile/select': () => json({ UserProfileKey: 'scheduler' }),
  });
  store.dispatch(selectMyCompany({ CompanyKey: 'north' }));

  const loading = store.dispatch(fetchSelectedUserProfile('north'));
  await store.dispatch(selectUserProfile('north', 'scheduler'));
  answerLate();
  await loading;

  expect(getSelectedUserProfile(store.getState())?.UserProfileKey).toBe('scheduler');
});

test('a profile is chosen once more when the answer gets lost, but not when it is refused', async () => {
  const store = signIn();
  store.dispatch(selectMyCompany({ CompanyKey: 'north' }));
  const answers = [
    () => Promise.reject(new TypeError('The connection was lost')),
    () => json({ UserProfileKey: 'scheduler' }),
    () => json({}, 400),
  ];
  const { callsTo } = answerCalls({
    'POST /user/profile/select': () => answers.shift()?.() ?? json({}),
  });
  await store.dispatch(selectUserProfile('north', 'scheduler'));
  expect(getSelectedUserProfile(store.getState())?.UserProfileKey).toBe('scheduler');
  await expect(store.dispatch(selectUserProfile('north', 'nurse'))).rejects.toMatchObject({
    status: 400,
  });
  expect(callsTo('POST /user/profile/select')).toHaveLength(3);
});
