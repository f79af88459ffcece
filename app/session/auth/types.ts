import type { DozaraDate } from 'app/foundation/dates';
import type { BiometricAuthenticationType, PromiseStateType } from 'app/foundation/sharedTypes';

/** How the service asks this person to prove again who they are; above UNDECIDED they have chosen. */
export const ServerAuthType = {
  NONE: 0,
  UNDECIDED: 1,
  FINGERPRINT: 2,
  PIN: 3,
} as const;

export type ServerAuthTypeName = keyof typeof ServerAuthType;

/** The only part of the session that outlives a launch; it is kept encrypted. */
interface UserAuthInfo {
  idToken?: string | null;
  accessToken?: string | null;
  refreshToken?: string | null;
  email?: string | null;
  preferredAuthType?: ServerAuthTypeName;
}

export interface SecurityInfo {
  IsEnhancedSecurity: boolean;
  IsPinCreated: boolean;
  MobileAuthorizationType: number;
}

export interface FeatureSwitch {
  FeatureKey: number;
  IsEnabled: boolean;
}

export interface AuthState {
  isShowingBlockScreen: boolean;
  isAuthorizingOIDC: boolean;
  userAuthInfo?: UserAuthInfo;
  securityInfo?: SecurityInfo;
  features: FeatureSwitch[];
  fetchFeaturesRequestId: number;
  fetchFeaturesRequestStatus: PromiseStateType;
  createPinStatus: PromiseStateType;
  authenticatePinStatus: PromiseStateType;
  authenticatePinFailedMessage: string;
  lastBackgroundTime: DozaraDate;
  biometricAuthenticationType: BiometricAuthenticationType;
  hasPhiEnabled: boolean;
  /** How often patient data were hidden: what is typed while they are must be covered the next time. */
  timesPhiHidden: number;
  isEnhancedSecurityAuthenticated: boolean;
  /** What is saved on the phone is forgotten from here on. */
  isSigningOut?: boolean;
  /** Stands until the person is in the app: whoever has no PIN yet has nothing else to show. */
  signInProof?: 'fresh' | 'recent';
  /** In a row; unknown until the first one of this launch. */
  wrongPinTries?: number;
  /** A full phone can't keep it: starting the app again would bring new tries. */
  isPinCountLost?: boolean;
}
