import { DetailsListPhiRow } from 'app/kit';
import { isPatientData, type PatientDataView } from '../patientData';
import type { EncounterField } from '../types';
import { DetailRow } from './DetailRow';
import { PhoneNumberRow } from './PhoneNumberRow';

/** Of the kinds of fields, the one that is drawn in its own way. */
const PHONE_NUMBER = 15;
const MASKED = '******';

type PhiConfiguredFieldsProps = {
  fields: readonly EncounterField[];
  view: PatientDataView;
};

/** What the company notes about a case. Until the patient's data is unlocked it stays hidden, whatever the service sent. */
export function PhiConfiguredFields({ fields, view }: PhiConfiguredFieldsProps) {
  return fields.map((field, position) => {
    const { Name, Value, EncounterFieldTypeKey } = field;
    const isPhi = isPatientData(field);
    if (isPhi && view !== 'shown') {
      return (
        <DetailsListPhiRow isEnhancedSecurity={view === 'locked'} key={position}>
          <DetailRow isWarning label={Name}>
            {MASKED}
          </DetailRow>
        </DetailsListPhiRow>
      );
    }
    // A masked one can't be called.
    if (EncounterFieldTypeKey === PHONE_NUMBER && Value && /\d/.test(Value)) {
      return <PhoneNumberRow isWarning={isPhi} key={position} label={Name} number={Value} />;
    }
    return (
      <DetailRow isWarning={isPhi} key={position} label={Name}>
        {Value}
      </DetailRow>
    );
  });
}
