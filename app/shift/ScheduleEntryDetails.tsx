import { useIsOn } from 'app/foundation/featureSwitches';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { CenteredSpinner, Colors, FailedBanner, PageScroll } from 'app/kit';
import { LoadFailed, RecordRows, RefreshFailed, useNameOfEntry } from 'app/schedule';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { detailsOptions, navigate, type ScreenContext } from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import { useMarketName } from 'app/swaps';
import { StyleSheet, View } from 'react-native';
import { EntryButtons } from './EntryButtons';
import { type EntryDetailContent, type EntryDetailsParams, useEntryDetail } from './useEntryDetail';

type ScreenProps = Pick<ScreenContext, 'route'>;

/** All about one entry of a schedule, and what this person may do with it. */
export function ScheduleEntryDetails({ route }: ScreenProps) {
  const params = getNavParameters<EntryDetailsParams>(route) as EntryDetailsParams;
  // A screen that is open for one entry is used again for the next.
  const { scheduleEntryKey, date, staffMemberKey } = params;
  return (
    <EntryDetails
      key={`${scheduleEntryKey} ${date} ${staffMemberKey}`}
      params={params}
      routeKey={route.key}
    />
  );
}

ScheduleEntryDetails.navigationOptions = detailsOptions(
  'Assignment Detail',
  'ScheduleEntryDetails:Back',
);

type EntryDetailsProps = { params: EntryDetailsParams; routeKey: string };

function EntryDetails({ params, routeKey }: EntryDetailsProps) {
  const content = useEntryDetail(params);
  switch (content.status) {
    case 'loading':
      return <CenteredSpinner backgroundColor={Colors.White} />;
    case 'failed':
      return (
        <View style={styles.page}>
          <LoadFailed failure={content.failure} />
        </View>
      );
    case 'filled':
      return <FilledDetails content={content} params={params} routeKey={routeKey} />;
  }
}

type FilledDetailsProps = EntryDetailsProps & {
  content: Extract<EntryDetailContent, { status: 'filled' }>;
};

function FilledDetails({ content, params, routeKey }: FilledDetailsProps) {
  const { entry, locations, swapOptions, failure, retryMissing } = content;
  const { fromRoute } = params;
  const dispatch = useThunkDispatch();
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const market = useMarketName();
  const isReleaseRestricted = useIsOn(FeatureKey.AvailableShiftsReleaseAssignments);
  useNameOfEntry(entry);
  const openSendPage = () =>
    dispatch(navigate(`${fromRoute}SendPage`, { params: { scheduleEntry: entry, fromRoute } }));

  return (
    <PageScroll style={styles.page}>
      {failure && <RefreshFailed company={company} failure={failure} />}
      {retryMissing && (
        <FailedBanner message="Some of the details could not be loaded." onRetry={retryMissing} />
      )}
      <RecordRows locations={locations} onPressPage={openSendPage} record={entry} />
      <EntryButtons
        context={{
          entry,
          swapOptions,
          isReleaseRestricted,
          market,
          companyKey: company.CompanyKey,
          fromRoute,
          routeKey,
        }}
      />
    </PageScroll>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.White },
});
