import type { UnknownAction } from '@reduxjs/toolkit';
import { getNow } from 'app/foundation/dates';
import { BiometricAuthenticationType, PromiseStateType } from 'app/foundation/sharedTypes';
import type { AuthState } from './types';

declare module 'app/foundation/state' {
  interface RootState {
    auth: AuthState;
  }
}

export const initialState: AuthState = {
  isShowingBlockScreen: false,
  isAuthorizingOIDC: false,
  features: [],
  fetchFeaturesRequestId: 0,
  fetchFeaturesRequestStatus: PromiseStateType.Inactive,
  createPinStatus: PromiseStateType.Inactive,
  authenticatePinStatus: PromiseStateType.Inactive,
  authenticatePinFailedMessage: '',
  lastBackgroundTime: getNow(),
  biometricAuthenticationType: BiometricAuthenticationType.None,
  hasPhiEnabled: true,
  timesPhiHidden: 0,
  isEnhancedSecurityAuthenticated: false,
};

// biome-ignore lint/suspicious/noExplicitAny: each action type has its own payload
type AuthAction = UnknownAction & { payload?: any; meta?: { requestId?: number } };

export function authReducer(state: AuthState = initialState, action: AuthAction): AuthState {
  const { type, payload, meta } = action;

  switch (type) {
    case 'SET_BLOCK_SCREEN_STATE':
      return { ...state, isShowingBlockScreen: payload };
    case 'SET_IS_AUTHORIZING_OIDC':
      return { ...state, isAuthorizingOIDC: payload };
    case 'SET_LAST_BACKGROUND_TIME':
      return { ...state, lastBackgroundTime: payload };
    case 'SET_HAS_PHI_ENABLED':
      return {
        ...state,
        hasPhiEnabled: payload,
        timesPhiHidden: state.timesPhiHidden + (payload ? 0 : 1),
      };
    case 'SET_IS_ENHANCED_SECURITY_AUTHENTICATED':
      return { ...state, isEnhancedSecurityAuthenticated: payload };
    case 'BEGIN_SIGN_OUT':
      return { ...state, isSigningOut: true };
    case 'SET_SIGN_IN_PROOF':
      return { ...state, signInProof: payload };

    case 'SET_USER_IDENTIFIERS':
    case 'REFRESH_TOKENS':
      return { ...state, userAuthInfo: { ...state.userAuthInfo, ...payload } };
    case 'SET_REFRESH_TOKEN':
      return { ...state, userAuthInfo: { ...state.userAuthInfo, refreshToken: payload } };
    case 'UPDATE_PREFERRED_AUTH_TYPE_FULFILLED':
      return { ...state, userAuthInfo: { ...state.userAuthInfo, preferredAuthType: payload } };
    case 'FETCH_SECURITY_INFO_FULFILLED':
      return { ...state, securityInfo: payload };

    case 'FETCH_FEATURES_PENDING':
      return {
        ...state,
        fetchFeaturesRequestId: meta?.requestId ?? 0,
        fetchFeaturesRequestStatus: PromiseStateType.Pending,
      };
    case 'FETCH_FEATURES_FULFILLED':
      if (meta?.requestId !== state.fetchFeaturesRequestId) return state;
      return {
        ...state,
        fetchFeaturesRequestStatus: PromiseStateType.Fulfilled,
        features: payload ?? [],
      };
    case 'FETCH_FEATURES_REJECTED':
      if (meta?.requestId !== state.fetchFeaturesRequestId) return state;
      return { ...state, fetchFeaturesRequestStatus: PromiseStateType.Rejected };

    case 'CREATE_PIN_PENDING':
      return { ...state, createPinStatus: PromiseStateType.Pending };
    case 'CREATE_PIN_FULFILLED':
      return { ...state, createPinStatus: PromiseStateType.Fulfilled };
    case 'CREATE_PIN_REJECTED':
      return { ...state, createPinStatus: PromiseStateType.Rejected };

    case 'COUNT_WRONG_PINS':
      return { ...state, wrongPinTries: payload };
    case 'LOSE_PIN_COUNT':
      return { ...state, isPinCountLost: payload };
    case 'AUTHENTICATE_PIN_PENDING':
      return {
        ...state,
        authenticatePinStatus: PromiseStateType.Pending,
        authenticatePinFailedMessage: '',
      };
    case 'AUTHENTICATE_PIN_FULFILLED':
      return {
        ...state,
        authenticatePinStatus: PromiseStateType.Fulfilled,
        authenticatePinFailedMessage: payload === true ? '' : 'Incorrect PIN',
      };
    case 'AUTHENTICATE_PIN_REJECTED':
      return { ...state, authenticatePinStatus: PromiseStateType.Rejected };

    case 'GET_BIOMETRIC_AUTHENTICATION_TYPE_FULFILLED':
      return { ...state, biometricAuthenticationType: payload };

    default:
      return state;
  }
}
