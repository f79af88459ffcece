import { FeatureKey } from 'app/foundation/sharedTypes';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { AlertLevel, CenteredSpinner, Colors, CommonDismissibleAlert, DozaraText } from 'app/kit';
import { isFeatureEnabled } from 'app/session/auth';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import {
  getNonTextablePhoneNumberTypes,
  isScheduleViewsEnabled,
  useNavItemsInfoOrThrow,
} from 'app/session/navItems';
import { back, getNavParameters, navigate, type ScreenContext } from 'app/session/navigation';
import { getSwapOptions } from 'app/swaps';
import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { LoadFailed, RetryButton } from '../list/LoadFailed';
import { buildDetailRows } from './detailRows';
import { EntryActions } from './EntryActions';
import { entryScreenOptions } from './entryScreenOptions';
import { ScheduleEntryDetailRow } from './rows/ScheduleEntryDetailRow';
import { type EntryDetailContent, type EntryDetailsParams, useEntryDetail } from './useEntryDetail';

type ScreenProps = Pick<ScreenContext, 'route'>;

/** All about one entry of a schedule, and what this person may do with it. */
export function ScheduleEntryDetails({ route }: ScreenProps) {
  const params = getNavParameters<EntryDetailsParams>(route) as EntryDetailsParams;
  // A screen that is open for one entry is used again for the next.
  return (
    <EntryDetails
      key={`${params.scheduleEntryKey} ${params.date}`}
      params={params}
      routeKey={route.key}
    />
  );
}

ScheduleEntryDetails.navigationOptions = entryScreenOptions('Assignment Detail');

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
  const { entry, locations, retryMissing } = content;
  const { fromRoute } = params;
  const dispatch = useThunkDispatch();
  const { CompanyKey: companyKey, TimeFormat: companyTimeFormat } =
    useAppSelector(getSelectedCompanyOrThrow);
  const { SwapMarketDisplayLabel: swapMarketDisplayLabel = '' } = useNavItemsInfoOrThrow();
  const isScheduleViewShown = useAppSelector(isScheduleViewsEnabled);
  const nonTextablePhoneNumberTypes = useAppSelector(getNonTextablePhoneNumberTypes);
  const swapOptions = useAppSelector(getSwapOptions);
  const isReleaseRestricted = useAppSelector((state) =>
    isFeatureEnabled(state, FeatureKey.AvailableShiftsReleaseAssignments),
  );
  const tellOfUnreadableDate = useInvalidDateAlert();

  const rows = buildDetailRows(entry, { locations, isScheduleViewShown, companyTimeFormat });
  const openSendPage = () =>
    dispatch(navigate(`${fromRoute}SendPage`, { params: { scheduleEntry: entry, fromRoute } }));

  return (
    <ScrollView style={styles.page}>
      {retryMissing && <MissingDetails retry={retryMissing} />}
      {rows.map(
        (row, position) =>
          !row.hidden && (
            <ScheduleEntryDetailRow
              handleDateFieldError={tellOfUnreadableDate}
              isPagerNumberPageable={entry.IsPagerNumberPageable}
              item={row}
              key={row.label + position}
              nonTextablePhoneNumberTypes={nonTextablePhoneNumberTypes}
              onPressPage={openSendPage}
            />
          ),
      )}
      <EntryActions
        context={{
          entry,
          swapOptions,
          isReleaseRestricted,
          swapMarketDisplayLabel,
          companyKey,
          fromRoute,
          routeKey,
          origin: params,
        }}
      />
    </ScrollView>
  );
}

function MissingDetails({ retry }: { retry: () => void }) {
  return (
    <View style={styles.missing}>
      <DozaraText accessibilityRole="alert" style={styles.missingText}>
        Some of the details could not be loaded.
      </DozaraText>
      <RetryButton failure={{ retry }} />
    </View>
  );
}

/** Tells it once, however often the row is drawn. */
function useInvalidDateAlert() {
  const dispatch = useThunkDispatch();
  const isTold = useRef(false);
  return function tellOnce() {
    if (isTold.current) return;
    isTold.current = true;
    CommonDismissibleAlert.showAlert(
      'Invalid Date',
      'Please refresh your schedule list',
      AlertLevel.Warning,
      { label: 'OK', onPress: () => dispatch(back()) },
    );
  };
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.White },
  missing: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    backgroundColor: Colors.WarningYellow,
  },
  missingText: { flex: 1, fontSize: 14, lineHeight: 19 },
});
