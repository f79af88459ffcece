import type { Query } from 'app/answers';
import { useIsOn } from 'app/foundation/featureSwitches';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { useAppSelector } from 'app/foundation/state';
import { getCurrentCompanyIsEnhancedSecurity, getHasPhiEnabled } from 'app/session/navItems';

/**
 * How the patient's data of a case is drawn: as it is, masked with a press that leads to the PIN, or masked
 * with a press that says whom to ask.
 */
export type PatientDataView = 'shown' | 'locked' | 'withheld';

interface Protection {
  /** The company's patient data is kept behind a proof of who is there. */
  isEnhancedSecurity: boolean;
  /** Given since the app was last put down. */
  isRevealed: boolean;
  isEnhancedMobileSecurityUpdatesEnabled: boolean;
}

/**
 * A field without the flag is shown: to the service, an absent one means "no". Whatever it says of its fields, it masks
 * the patient's data by itself as long as it's asked with `phiEnabled: false`.
 */
export const isPatientData = ({ IsPhi = false }: { IsPhi?: boolean }) => IsPhi;

/** What is drawn, and whether the two kinds of cases are asked for with the patient's data. */
export function protectPatientData({
  isEnhancedSecurity,
  isRevealed,
  isEnhancedMobileSecurityUpdatesEnabled,
}: Protection): { view: PatientDataView; inEncounter: boolean; inDailyCase: boolean } {
  const inDailyCase = isEnhancedSecurity && isRevealed;
  const inEncounter = inDailyCase || !isEnhancedMobileSecurityUpdatesEnabled;
  const masked = isEnhancedSecurity ? 'locked' : 'withheld';
  return { view: inEncounter ? 'shown' : masked, inEncounter, inDailyCase };
}

/**
 * Put its answer into the question for the case on show: once the data is revealed, or hidden again, just
 * that case is asked for anew.
 */
export function usePatientData() {
  const isEnhancedSecurity = useAppSelector(getCurrentCompanyIsEnhancedSecurity);
  const isRevealed = useAppSelector(getHasPhiEnabled);
  const isEnhancedMobileSecurityUpdatesEnabled = useIsOn(FeatureKey.EnhancedMobileSecurityUpdates);
  return protectPatientData({
    isEnhancedSecurity,
    isRevealed,
    isEnhancedMobileSecurityUpdatesEnabled,
  });
}

/**
 * Whoever reveals a patient's data goes on reading where they were: the masked record of the same case stays
 * until the whole one is there. Once the data is hidden again, nothing stays.
 */
export function keepInPlace<Answer>(
  query: Query<Answer> & { data?: Answer },
  phiEnabled: boolean,
  isSameCase: (record: NonNullable<Answer>) => boolean,
): Query<Answer> {
  const { currentData, data } = query;
  const isKept = phiEnabled && currentData === undefined && data && isSameCase(data);
  return isKept ? { ...query, currentData: data } : query;
}
