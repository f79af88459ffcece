import { useAppSelector } from 'app/foundation/state';
import { Colors, DozaraText, lineBelow, missingRows, NothingHere, PageScroll } from 'app/kit';
import { getOpenSelfSchedulingPeriods, getUpcomingSelfSchedulingPeriods } from 'app/schedule/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { type RouteName, wideTitleOptions } from 'app/session/navigation';
import { StyleSheet, View } from 'react-native';
import { AnsweredWhileOn } from '../answers/AnsweredWhileOn';
import { useInView } from '../answers/useInView';
import { selfschedulingApi } from '../api';
import type { SelfSchedulingPeriod } from '../state';
import { SelfSchedulingRow } from './SelfSchedulingRow';
import { useStaffMember } from './useStaffMember';

/** The periods in which the person can claim shifts now. */
export const SelfSchedulingPage = () => (
  <PeriodList
    emptyText="No Open Periods"
    periods={useAppSelector(getOpenSelfSchedulingPeriods)}
    routeName="OpenSelfSchedulingPeriods"
  />
);

/** Those that open later. */
export const SelfSchedulingUpcomingPeriods = () => (
  <PeriodList
    emptyText="No Upcoming Periods"
    isUpcoming
    periods={useAppSelector(getUpcomingSelfSchedulingPeriods)}
    routeName="UpcomingSelfSchedulingPeriods"
  />
);

type PeriodListProps = {
  periods: readonly SelfSchedulingPeriod[];
  isUpcoming?: boolean;
  emptyText: string;
  routeName: RouteName;
};

function PeriodList({ periods, isUpcoming = false, emptyText, routeName }: PeriodListProps) {
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const query = useInView(
    selfschedulingApi.endpoints.selfSchedulingFetchSelfSchedulingPeriodsForStaffMember,
    useStaffMember(),
    { routes: [routeName] },
  );
  return (
    <View style={styles.page}>
      <AnsweredWhileOn offText={emptyText} query={query}>
        {({ missing }) =>
          periods.length === 0 ? (
            (missingRows(missing, 'period') ?? <NothingHere text={emptyText} />)
          ) : (
            <PageScroll>
              {missingRows(missing, 'period')}
              <View style={styles.headings}>
                <DozaraText style={styles.heading}>Schedule Period</DozaraText>
                <DozaraText style={styles.heading}>{isUpcoming ? 'Opening' : 'Closing'}</DozaraText>
              </View>
              {periods.map((period) => (
                <SelfSchedulingRow
                  key={period.key}
                  isUpcoming={isUpcoming}
                  period={period}
                  selectedCompany={company}
                />
              ))}
            </PageScroll>
          )
        }
      </AnsweredWhileOn>
    </View>
  );
}

const withBackButton = (testProperty?: string) =>
  wideTitleOptions('Self Scheduling', {
    subtitle: 'Select an open period below to get started',
    testProperty,
  });
SelfSchedulingPage.navigationOptions = withBackButton('SelfSchedulingPage:Back');
SelfSchedulingUpcomingPeriods.navigationOptions = withBackButton();

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.White },
  headings: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
    paddingVertical: 10,
    backgroundColor: Colors.GridOffWhite,
    ...lineBelow,
  },
  heading: { color: Colors.DarkGrey, fontSize: 13, fontWeight: '600' },
});
