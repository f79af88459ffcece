import { DozaraDate, getLocalDateOnly } from 'app/foundation/dates';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import {
  BarButton,
  ButtonBar,
  ColorScheme,
  Colors,
  DozaraText,
  HeaderMenuCrossButton,
  missingRows,
  NavigationOptions,
  PageScroll,
} from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { type ScreenContext, useCloseScreen } from 'app/session/navigation';
import { back } from 'app/session/place';
import { groupBy, sortBy } from 'es-toolkit/array';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  type FutureScheduleEntry,
  getSubmittedRequestResult,
  isSubmitting,
  type SubmitRequestResult,
} from '../../state';
import { FutureEntry } from './FutureEntry';
import { confirmSplit } from './finishChecking';

/** The request would split other shifts: the person sees how, and agrees or goes back. */
export function ConfirmRequestSplit() {
  const result = useAppSelector(getSubmittedRequestResult);
  return result ? <Preview result={result} /> : null;
}

ConfirmRequestSplit.navigationOptions = (context: ScreenContext) => ({
  ...NavigationOptions('Request Split Confirmation', 'calendar-plus-o')(context),
  headerLeft: () => <CloseButton />,
  gestureEnabled: false,
});

function CloseButton() {
  const dispatch = useThunkDispatch();
  return <HeaderMenuCrossButton onPress={() => dispatch(back())} />;
}

function Preview({ result }: { result: SubmitRequestResult }) {
  const { Counts, FutureSchedule, RequestSubmissionData } = result;
  const dispatch = useThunkDispatch();
  const leave = useCloseScreen();
  const { DateFormat, TimeFormat } = useAppSelector(getSelectedCompanyOrThrow);
  const isSending = useAppSelector(isSubmitting);
  const sections = useMemo(() => groupByDay(FutureSchedule ?? []), [FutureSchedule]);

  return (
    <View style={styles.page}>
      <DozaraText style={styles.banner}>
        Of the {Counts.Submitted} submitted requests, {Counts.Split} will result in a split
      </DozaraText>
      <PageScroll>
        {missingRows(result.missing ?? 0, 'assignment')}
        {sections.map(([day, entries], index) => (
          <View key={day}>
            <View style={styles.day}>
              <DozaraText accessibilityRole="header" style={styles.dayText}>
                {new DozaraDate(day).format(DateFormat)}
              </DozaraText>
              <DozaraText style={styles.dayText}>
                {index + 1} of {sections.length}
              </DozaraText>
            </View>
            {entries.map((entry, position) => (
              <FutureEntry
                entry={entry}
                key={`${entry.DisplayKey}${position}`}
                timeFormat={TimeFormat}
              />
            ))}
          </View>
        ))}
      </PageScroll>
      <ButtonBar>
        <BarButton
          colorScheme={ColorScheme.Danger}
          disabled={isSending}
          onPress={leave}
          testProperty="RequestSplit:Cancel"
          title="Cancel"
          variant="outline"
        />
        <BarButton
          colorScheme={ColorScheme.Success}
          disabled={Counts.Submitted - Counts.Conflict <= 0}
          isLoading={isSending}
          onPress={() => dispatch(confirmSplit(RequestSubmissionData ?? [], leave))}
          testProperty="RequestSplit:ConfirmAll"
          title="Confirm All"
        />
      </ButtonBar>
    </View>
  );
}

function groupByDay(schedule: readonly FutureScheduleEntry[]) {
  const days = Object.entries(groupBy(schedule, ({ Date: date }) => getLocalDateOnly(date)));
  return days.map(
    ([day, entries]) => [day, sortBy(entries, [({ StartTime }) => StartTime ?? ''])] as const,
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.BannerBackgroundLightBlue },
  banner: { padding: 12, fontSize: 14, textAlign: 'center' },
  day: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
    paddingVertical: 8,
    backgroundColor: Colors.Blue,
  },
  dayText: { color: Colors.White, fontWeight: 'bold' },
});
