import { Answered, useKeptFresh } from 'app/answers';
import { DozaraDate } from 'app/foundation/dates';
import { countGaps } from 'app/foundation/records';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import {
  appTheme,
  Colors,
  DozaraFab,
  DozaraText,
  FontAwesome5ProIconNames,
  missingRows,
  PageScroll,
  RowGuard,
} from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { detailsOptions, navigate, type ScreenContext } from 'app/session/navigation';
import { groupBy } from 'es-toolkit/array';
import { type ComponentRef, Fragment, useEffect, useMemo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { DozaraStatusBar } from '../../status/DozaraStatusBar';
import { useRequestGetRequestBundleLogsQuery } from '../api';
import { BundleName } from '../BundleName';
import { getRequestBundleNavParams, type RequestBundleNavParams } from '../bundleParams';
import type { RequestBundleLogsData } from '../bundleRecords';
import { describeBundleStatus } from '../bundleStatus';
import { LogEntry } from './LogEntry';
import { RequestLogHeader } from './RequestLogHeader';

/** What has happened to a bundle, and who said what about it. */
export function RequestLogs({ route }: Pick<ScreenContext, 'route'>) {
  const params = getRequestBundleNavParams<RequestBundleNavParams>(route);
  const { requestBundleKey, fromRoute, isFromActionNeeded } = params;
  const dispatch = useThunkDispatch();
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const query = useRequestGetRequestBundleLogsQuery({ companyKey, requestBundleKey });
  useKeptFresh(query);
  return (
    <View style={styles.page}>
      <BundleName requestBundleKey={requestBundleKey} />
      <Answered query={query}>
        {(data) => (
          <>
            <DozaraStatusBar {...describeBundleStatus(data)} />
            <RequestLogHeader data={data} isFromActionNeeded={isFromActionNeeded} />
            {missingRows(countGaps(data.logs).missing, 'entry')}
            <Days logs={data.logs} />
          </>
        )}
      </Answered>
      <DozaraFab
        accessibilityLabel="Add Note"
        iconName={FontAwesome5ProIconNames.AddNotePlus}
        onPress={() => dispatch(navigate(`${fromRoute}RequestBundleAddNote`, { params }))}
      />
    </View>
  );
}

RequestLogs.navigationOptions = detailsOptions('Request Summary');

const TIME_TO_LAY_OUT_MS = 100;

/** The latest entry is the last, and in view. */
function Days({ logs }: Pick<RequestBundleLogsData, 'logs'>) {
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const days = useMemo(
    () => Object.entries(groupBy(countGaps(logs).items, ({ date }) => date)),
    [logs],
  );
  const list = useRef<ComponentRef<typeof PageScroll>>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  function showLastEntry() {
    clearTimeout(timer.current);
    timer.current = setTimeout(
      () => list.current?.scrollToEnd({ animated: false }),
      TIME_TO_LAY_OUT_MS,
    );
  }

  return (
    <PageScroll
      contentContainerStyle={styles.entries}
      onContentSizeChange={showLastEntry}
      ref={list}
      stickyHeaderIndices={days.map((_, index) => index * 2)}
    >
      {days.flatMap(([date, entries]) => [
        <View key={date} style={styles.day}>
          <View style={styles.rule} />
          <DozaraText accessibilityRole="header" style={styles.date}>
            {new DozaraDate(date).formatAsLongMonthDayAndYearForCompany(company)}
          </DozaraText>
          <View style={styles.rule} />
        </View>,
        <Fragment key={`${date} entries`}>
          {entries.map((entry) => (
            <RowGuard key={entry.key} of={entry}>
              <LogEntry company={company} entry={entry} />
            </RowGuard>
          ))}
        </Fragment>,
      ])}
    </PageScroll>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.White },
  /** The last entry can be seen whole beside the button above it. */
  entries: { paddingBottom: 88 },
  day: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingVertical: 8,
    backgroundColor: Colors.White,
  },
  rule: { flex: 1, height: 1, backgroundColor: appTheme.colors.muted[300] },
  date: { fontSize: 14, fontWeight: '600' },
});
