import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { CenteredSpinner, Colors, NavigationOptions, NothingHere, Refreshing } from 'app/kit';
import { LoadFailed, RefreshFailed } from 'app/schedule';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { navigate } from 'app/session/navigation';
import { StyleSheet, View } from 'react-native';
import { openSchedule, openScheduleAgain } from './opening/openSchedule';
import { ScheduleListViewHeader } from './ScheduleListViewHeader';
import { ScheduleSections } from './sections/ScheduleSections';
import { useScheduleSections } from './sections/useScheduleSections';
import { useRecentlyViewed } from './useRecentlyViewed';

/** The first page of the Schedules tab: everything in the company that opens as a schedule. */
export function ScheduleListView() {
  const dispatch = useThunkDispatch();
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const { recentlyViewed, buildRecentlyViewedData } = useRecentlyViewed(company.CompanyKey);
  const schedules = useScheduleSections(recentlyViewed);

  if (schedules.status === 'loading') {
    return <CenteredSpinner backgroundColor={Colors.White} />;
  }
  const { sections, isLoadingMore, failure } = schedules;
  return (
    <View style={styles.page}>
      <ScheduleListViewHeader />
      {failure && sections.length > 0 && <RefreshFailed company={company} failure={failure} />}
      {sections.length > 0 ? (
        <ScheduleSections
          onPressCollection={(viewData) =>
            dispatch(navigate('ScheduleQuickLinkList', { params: { viewData } }))
          }
          onReturn={buildRecentlyViewedData}
          opening={sections.some(({ linkList }) => linkList) ? openScheduleAgain : openSchedule}
          sections={sections}
        />
      ) : failure ? (
        <LoadFailed failure={failure} />
      ) : (
        <NothingHere text="This company has no schedules to show." />
      )}
      {isLoadingMore && <Refreshing />}
    </View>
  );
}

ScheduleListView.navigationOptions = NavigationOptions('Schedules', 'calendar');

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.White },
});
