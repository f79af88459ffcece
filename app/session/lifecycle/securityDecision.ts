import { ServerAuthType } from 'app/session/auth';

/** When the question is asked: a fresh sign-in proves more than a phone picked up from a table. */
export type SecurityMoment = 'signIn' | 'start' | 'resume';

export interface SecuritySituation {
  moment: SecurityMoment;
  /** Hidden values are revealed one by one on their own screens, instead of locking the whole app. */
  hidesDataInPlace: boolean;
  isEnhancedSecurity: boolean;
  /** The PIN or the sensor was passed since the app last left the foreground. */
  isAuthenticated: boolean;
  authorizationType: number;
  isPinCreated: boolean;
  hasSensor: boolean;
}

type SecurityScreen = 'EnhancedSecurityInfoEntry' | 'EnhancedSecurityPicker' | 'CreatePin';

type SecurityDecision = 'letIn' | 'signOut' | SecurityScreen;

/** Where a signed-in person must go before anything of theirs may show. */
export function decideSecurity(situation: SecuritySituation): SecurityDecision {
  const { moment, hidesDataInPlace, isEnhancedSecurity, isPinCreated, hasSensor } = situation;
  if (situation.isAuthenticated) return 'letIn';

  const hasChosenMethod = situation.authorizationType > ServerAuthType.UNDECIDED;
  const owesBackupPin = hidesDataInPlace && hasChosenMethod && !isPinCreated;
  if (owesBackupPin && (isEnhancedSecurity || moment === 'start')) return 'CreatePin';
  if (!isEnhancedSecurity) return 'letIn';

  if (hasChosenMethod) {
    if (moment === 'signIn') return 'letIn';
    const hasLostSensor = situation.authorizationType === ServerAuthType.FINGERPRINT && !hasSensor;
    if (moment === 'start' && hasLostSensor) return 'signOut';
    return hidesDataInPlace ? 'letIn' : 'EnhancedSecurityInfoEntry';
  }

  // Whoever holds the phone could otherwise set a PIN of their own and walk in.
  if (isPinCreated && moment !== 'signIn') return 'EnhancedSecurityInfoEntry';
  return hasSensor ? 'EnhancedSecurityPicker' : 'CreatePin';
}
