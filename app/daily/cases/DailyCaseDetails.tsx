import { ThisRecord, useKeptFresh, useRecordName } from 'app/answers';
import { countGaps } from 'app/foundation/records';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { Colors, DetailsList, missingRows, NothingHere } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { useNavItemsInfoOrThrow } from 'app/session/navItems';
import { detailsOptions, navigate, type ScreenContext } from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import { StyleSheet, View } from 'react-native';
import { useDailyCaseQuery } from '../api';
import { nameCase } from '../nameCase';
import { keepInPlace, type PatientDataView, usePatientData } from '../patientData';
import type { DailyCase } from '../types';
import { caseRows } from './caseRows';
import type { DailyCaseSurgeonParams } from './DailyCaseSurgeonDetails';

interface DailyCaseParams {
  dailyCaseKey: string;
  /** Unless it is the selected one. */
  companyKey?: string;
  /** The quick link that led here. */
  linkKey?: string;
  /** Of the area that the person comes from. */
  navigationTitle?: string;
  navigationIcon?: string;
}

declare module 'app/session/place' {
  interface RouteParams {
    [name: `${string}DailyCaseDetails`]: DailyCaseParams;
  }
}

/** One case of a schedule: when and where, with whom, and what the company notes about it. */
export function DailyCaseDetails({ route }: Pick<ScreenContext, 'route'>) {
  const params = getNavParameters(route) as DailyCaseParams;
  const { dailyCaseKey, linkKey } = params;
  const { CompanyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const { view, inDailyCase: phiEnabled } = usePatientData();
  const companyKey = params.companyKey || CompanyKey;
  const query = keepInPlace(
    useDailyCaseQuery({ companyKey, dailyCaseKey, linkKey, phiEnabled }),
    phiEnabled,
    ({ DailyCaseKey }) => DailyCaseKey === dailyCaseKey,
  );
  useKeptFresh(query);
  return (
    <View key={dailyCaseKey} style={styles.page}>
      <ThisRecord goneText="Assignment No Longer Valid" name="assignment" query={query}>
        {(dailyCase) => <Case dailyCase={dailyCase} params={params} view={view} />}
      </ThisRecord>
    </View>
  );
}

DailyCaseDetails.navigationOptions = detailsOptions('Case Assignment');

type CaseProps = {
  dailyCase: DailyCase;
  params: DailyCaseParams;
  view: PatientDataView;
};

function Case({ dailyCase, params, view }: CaseProps) {
  const dispatch = useThunkDispatch();
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const { IsDailySurgeonDetailsEnabled } = useNavItemsInfoOrThrow();
  useRecordName(nameCase(dailyCase.Task, dailyCase.Date, company));

  function openSurgeon() {
    const { navigationTitle = 'Schedules', navigationIcon = 'calendar', linkKey } = params;
    const stack = navigationTitle === 'Schedules' ? 'Schedule' : 'Home';
    const surgeon: DailyCaseSurgeonParams = {
      companyKey: dailyCase.CompanyKey,
      dailyCaseKey: dailyCase.DailyCaseKey,
      linkKey,
      navigationTitle,
      navigationIcon,
    };
    dispatch(navigate(`${stack}DailyCaseSurgeonDetails`, { params: surgeon }));
  }

  if (dailyCase.Cancelled) return <NothingHere text="This case was cancelled." />;
  return (
    <DetailsList
      data={caseRows(dailyCase, {
        company,
        isPatientHidden: view !== 'shown',
        onPressSurgeon: IsDailySurgeonDetailsEnabled ? openSurgeon : undefined,
      })}
      footer={missingRows(countGaps(dailyCase.Fields).missing, 'note')}
      phiConfiguredRowProps={{ isEnhancedSecurity: view === 'locked' }}
    />
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.White } });
