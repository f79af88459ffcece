import { ThisRecord } from 'app/answers';
import { countGaps, type WithGaps } from 'app/foundation/records';
import { useAppSelector } from 'app/foundation/state';
import {
  Colors,
  DetailsList,
  DetailsListPhoneNumber,
  type DetailsListRow,
  DozaraText,
  lineBelow,
  missingRows,
} from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { detailsOptions, type ScreenContext } from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import { StyleSheet, View } from 'react-native';
import { useDailyCaseSurgeonQuery } from '../api';
import type { DailyCaseSurgeon } from '../types';
import { labelled, textCell } from './caseRows';

export interface DailyCaseSurgeonParams {
  dailyCaseKey: string;
  companyKey?: string;
  linkKey?: string;
  navigationTitle?: string;
  navigationIcon?: string;
}

declare module 'app/session/place' {
  interface RouteParams {
    [name: `${string}DailyCaseSurgeonDetails`]: DailyCaseSurgeonParams;
  }
}

/** How the surgeon of a case is reached, and whom they like to work with. */
export function DailyCaseSurgeonDetails({ route }: Pick<ScreenContext, 'route'>) {
  const { dailyCaseKey, companyKey, linkKey } = getNavParameters(route) as DailyCaseSurgeonParams;
  const { CompanyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const query = useDailyCaseSurgeonQuery({
    dailyCaseKey,
    companyKey: companyKey || CompanyKey,
    isCompanyOfEntry: Boolean(linkKey),
  });
  return (
    <View key={dailyCaseKey} style={styles.page}>
      <ThisRecord goneText="This case has no surgeon any more." name="surgeon" query={query}>
        {(surgeon) => (
          <DetailsList
            data={surgeonRows(surgeon)}
            footer={<Preferences rules={countGaps(surgeon.AssignmentRules)} />}
          />
        )}
      </ThisRecord>
    </View>
  );
}

DailyCaseSurgeonDetails.navigationOptions = detailsOptions('Surgeon Details');

const surgeonRows = (surgeon: DailyCaseSurgeon): DetailsListRow[] => [
  textRow('Surgeon', surgeon.SurgeonName),
  textRow('Address', surgeon.FullAddress),
  textRow('Notes', surgeon.Notes),
  ...countGaps(surgeon.PhoneNumbers).items.map(({ PhoneNumberLabel, PhoneNumber }, position) => ({
    ...labelled(PhoneNumberLabel),
    key: `Phone ${position}`,
    valueRenderer: PhoneNumber ? DetailsListPhoneNumber : undefined,
    valueProps: { phoneNumber: PhoneNumber },
  })),
  labelled('Preferences'),
];

const textRow = (label: string, text?: string | null): DetailsListRow => ({
  ...labelled(label),
  ...textCell(text),
});

type Rule = NonNullable<NonNullable<DailyCaseSurgeon['AssignmentRules']>[number]>;

const Preferences = ({ rules: { items, missing } }: { rules: WithGaps<Rule> }) => (
  <View>
    <PreferenceRow cells={['Staff Member', 'Preference Level', 'Note']} isHeader />
    {missingRows(missing, 'preference')}
    {items.map(({ StaffMemberName, PreferenceLevel, Note }, position) => (
      <PreferenceRow cells={[StaffMemberName, PreferenceLevel, Note]} key={position} />
    ))}
  </View>
);

type PreferenceRowProps = { cells: (string | number | null | undefined)[]; isHeader?: boolean };

const PreferenceRow = ({ cells, isHeader }: PreferenceRowProps) => (
  <View style={styles.row}>
    {cells.map((cell, column) => (
      <DozaraText key={column} style={[WIDTHS[column], isHeader && styles.title]}>
        {cell}
      </DozaraText>
    ))}
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.White },
  row: {
    flexDirection: 'row',
    paddingHorizontal: 15,
    paddingVertical: 12,
    ...lineBelow,
  },
  title: { fontWeight: 'bold' },
  third: { width: '30%', paddingRight: 8 },
  rest: { width: '40%' },
});

const WIDTHS = [styles.third, styles.third, styles.rest];
