import { type Proof, ServerAuthType } from 'app/session/auth';

/** A "check" has just been passed. Some questions are put only at a start, or after something new. */
export type SecurityMoment = 'start' | 'resume' | 'check';

export interface SecuritySituation {
  moment: SecurityMoment;
  proof: Proof;
  /** Hidden values are revealed one by one on their own screens, instead of locking the whole app. */
  hidesDataInPlace: boolean;
  isEnhancedSecurity: boolean;
  authorizationType: number;
  isPinCreated: boolean;
  hasSensor: boolean;
}

type SecurityScreen = 'EnhancedSecurityInfoEntry' | 'EnhancedSecurityPicker' | 'CreatePin';

type SecurityDecision = 'letIn' | 'signOut' | SecurityScreen;

/** Where a signed-in person must go before anything of theirs may show. */
export function decideSecurity(situation: SecuritySituation): SecurityDecision {
  const { moment, proof, hidesDataInPlace, authorizationType, isPinCreated, hasSensor } = situation;
  const hasChosenMethod = authorizationType > ServerAuthType.UNDECIDED;
  const hasChosenSensor = authorizationType === ServerAuthType.FINGERPRINT;
  // A sensor alone will do where nothing is hidden in place.
  const owesPin = hasChosenMethod && !isPinCreated && (hidesDataInPlace || !hasChosenSensor);

  if (!situation.isEnhancedSecurity) {
    const isAskedForPin = owesPin && hidesDataInPlace && moment === 'start' && proof === 'none';
    return isAskedForPin ? 'CreatePin' : 'letIn';
  }

  const firstChoice = hasSensor ? 'EnhancedSecurityPicker' : 'CreatePin';
  if (proof === 'check' || proof === 'signIn') {
    if (owesPin) return 'CreatePin';
    return proof === 'check' || hasChosenMethod ? 'letIn' : firstChoice;
  }

  const canProveIdentity = isPinCreated || (hasChosenSensor && hasSensor);
  if (!canProveIdentity) {
    // Whoever holds the phone could otherwise set a PIN of their own and walk in.
    if (proof === 'none') return 'signOut';
    return owesPin ? 'CreatePin' : firstChoice;
  }
  if (hasChosenSensor && !hasSensor && moment === 'start') return 'signOut';
  return hidesDataInPlace && hasChosenMethod && isPinCreated
    ? 'letIn'
    : 'EnhancedSecurityInfoEntry';
}
