import { ThisRecord } from 'app/answers';
import { countGaps } from 'app/foundation/records';
import {
  isPhoneNumberTypeTextable,
  PhoneNumberTypeStringValueLookup,
} from 'app/foundation/sharedTypes';
import { useAppSelector } from 'app/foundation/state';
import { Colors, missingRows, PageScroll } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { getNonTextablePhoneNumberTypes } from 'app/session/navItems';
import { detailsOptions, type ScreenContext } from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import { StyleSheet, View } from 'react-native';
import { useDailyEncounterStaffMemberQuery } from '../api';
import type { EncounterStaffMemberDetails as StaffMemberDetails } from '../types';
import { DetailRow } from './DetailRow';
import { PhoneNumberRow } from './PhoneNumberRow';
import { StaffCompatibilityList } from './StaffCompatibilityList';

export interface EncounterStaffMemberParams {
  encounterStaffMemberKey: string;
  /** Written out: the service only tells the abbreviation, which not everybody has. */
  name?: string;
  /** The case in which they work. */
  encounterKey: string;
  isNonStaff?: boolean;
  dailyConfigurationKey?: string;
  isOrganizationQuickLink?: boolean;
  companyKey?: string;
}

declare module 'app/session/place' {
  interface RouteParams {
    EncounterStaffMemberDetails: EncounterStaffMemberParams;
  }
}

/** How somebody of a case's team is reached, and whom they work with best. */
export function EncounterStaffMemberDetails({ route }: Pick<ScreenContext, 'route'>) {
  const params = getNavParameters(route) as EncounterStaffMemberParams;
  const { CompanyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const { encounterStaffMemberKey: staffMemberKey, companyKey, ...person } = params;
  const query = useDailyEncounterStaffMemberQuery({
    encounterKey: person.encounterKey,
    isNonStaff: person.isNonStaff,
    dailyConfigurationKey: person.dailyConfigurationKey,
    isOrganizationQuickLink: person.isOrganizationQuickLink,
    staffMemberKey,
    companyKey: companyKey || CompanyKey,
    isCompanyOfEntry: Boolean(companyKey),
  });
  return (
    <View style={styles.page}>
      <ThisRecord name="staff member" query={query}>
        {(details) => <Rows details={details} name={person.name} />}
      </ThisRecord>
    </View>
  );
}

EncounterStaffMemberDetails.navigationOptions = detailsOptions('Home');

function Rows({ details, name }: { details: StaffMemberDetails; name?: string }) {
  const nonTextable = useAppSelector(getNonTextablePhoneNumberTypes);
  const { Abbreviation, Address, Notes } = details;
  const wholeName = name && Abbreviation ? `${name} (${Abbreviation})` : name || Abbreviation;
  const numbers = countGaps(details.PhoneNumbers);
  const rules = countGaps(details.CompatibilityRules);
  return (
    <PageScroll style={styles.page}>
      {wholeName ? <DetailRow label="Name">{wholeName}</DetailRow> : null}
      {Address ? <DetailRow label="Address">{Address}</DetailRow> : null}
      {Notes ? <DetailRow label="Notes">{Notes}</DetailRow> : null}
      {numbers.items.map(({ Type, Number: number }, position) => {
        const label = labelOf(Type);
        if (!label || !number) return null;
        return (
          <PhoneNumberRow
            canText={isPhoneNumberTypeTextable(Type, nonTextable)}
            key={position}
            label={label}
            number={number}
          />
        );
      })}
      {missingRows(numbers.missing, 'phone number')}
      {details.ShowStaffCompatibilityRules && (
        <>
          <StaffCompatibilityList compatibilityRules={rules.items} />
          {missingRows(rules.missing, 'rule')}
        </>
      )}
    </PageScroll>
  );
}

/** Some companies' records give the number of a kind in place of its name. */
function labelOf(type: string | number | null | undefined): string | undefined {
  if (typeof type !== 'number') return type ?? undefined;
  const known = Object.entries(PhoneNumberTypeStringValueLookup).find(([, kind]) => kind === type);
  return known?.[0] ?? 'Phone';
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.White } });
