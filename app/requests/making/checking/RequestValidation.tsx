import type { ConflictSubjects } from 'app/conflicts';
import { DozaraDate, getLocalDateOnly } from 'app/foundation/dates';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import {
  BarButton,
  ButtonBar,
  ColorScheme,
  Colors,
  DozaraIcon,
  DozaraText,
  FontAwesomeIconNames,
  IconButton,
  IconColorType,
  IconType,
  missingRows,
  NavigationOptions,
  PageScroll,
} from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import {
  navigate,
  type ScreenContext,
  useCloseScreen,
  useHeaderAction,
} from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import { groupBy, keyBy } from 'es-toolkit/array';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  getSubmittedRequestResult,
  isBypassRequestRulesEnabled,
  isSubmitting,
  type SplitRequest,
  type SubmitRequestResult,
} from '../../state';
import { askToDiscard } from '../askToDiscard';
import { CheckedDay } from './CheckedDay';
import { describeCounts, getSubmittableDays, getSubmittableSplitRequests } from './checkedDays';
import { proceed } from './finishChecking';

type Params = { submitSplitRequestData?: readonly SplitRequest[] };

declare module 'app/session/place' {
  interface RouteParams {
    RequestValidation: Params;
  }
}

/** Some of the days are full or blocked: the person sees which, and sends the others, or mends the request. */
export function RequestValidation({ route }: Pick<ScreenContext, 'route'>) {
  const result = useAppSelector(getSubmittedRequestResult);
  const { submitSplitRequestData } = getNavParameters<Params>(route);
  if (!result) return null;
  return <Validation result={result} splitRequests={submitSplitRequestData} />;
}

RequestValidation.navigationOptions = NavigationOptions('Requests', 'calendar-plus-o');

type ValidationProps = { result: SubmitRequestResult; splitRequests?: readonly SplitRequest[] };

function Validation({ result, splitRequests }: ValidationProps) {
  const dispatch = useThunkDispatch();
  const company = useAppSelector(getSelectedCompanyOrThrow);
  // Parts of a split request never pass over a conflict.
  const isBypassing = useAppSelector(isBypassRequestRulesEnabled) && !splitRequests;
  const isSending = useAppSelector(isSubmitting);
  const sections = useMemo(() => Object.entries(groupBy(result.Data ?? [], ofDay)), [result]);
  const hasTimes = (result.Data ?? []).some(
    (row) => row.StartDateTimeLocal || row.EndDateTimeLocal,
  );
  const subjects = useMemo(() => subjectsOf(result), [result]);
  const submittableSplits = splitRequests && getSubmittableSplitRequests(splitRequests, result);
  const { length: count } = submittableSplits ?? getSubmittableDays(result, isBypassing);

  const closeScreen = useCloseScreen();
  useHeaderAction({ title: 'Edit', isEnabled: !isSending, onPress: closeScreen });

  return (
    <View style={styles.page}>
      <View style={styles.banner}>
        <IconButton name="Help" onPress={() => dispatch(navigate('RequestValidationLegend'))}>
          <DozaraIcon
            iconColor={IconColorType.PRIMARY}
            iconName={FontAwesomeIconNames.QuestionCircle}
            iconSize="24px"
            iconType={IconType.FontAwesome5}
          />
        </IconButton>
        <DozaraText style={styles.explanation}>
          {describeCounts(result.Counts, isBypassing)}
        </DozaraText>
      </View>
      <PageScroll>
        {missingRows(result.missing ?? 0, 'day')}
        {sections.map(([day, rows]) => (
          <View key={day}>
            <DozaraText accessibilityRole="header" style={styles.day}>
              {new DozaraDate(day).formatAsLongDayAndDateForCompany(company)}
            </DozaraText>
            {rows.map((row, index) => (
              <CheckedDay
                day={row}
                hasTimes={hasTimes}
                isOdd={index % 2 === 1}
                key={index}
                subjects={subjects}
                timeFormat={company.TimeFormat}
              />
            ))}
          </View>
        ))}
      </PageScroll>
      <ButtonBar>
        <BarButton
          colorScheme={ColorScheme.Danger}
          disabled={isSending}
          onPress={() => dispatch(askToDiscard('Confirm Cancel'))}
          title="Cancel All"
          variant="formControl"
        />
        <BarButton
          colorScheme={ColorScheme.Success}
          disabled={count <= 0}
          isLoading={isSending}
          onPress={() => dispatch(proceed(submittableSplits))}
          title={`Proceed (${count})`}
        />
      </ButtonBar>
    </View>
  );
}

const ofDay = ({ Date: date }: { Date: string }) => getLocalDateOnly(date);

function subjectsOf(result: SubmitRequestResult): ConflictSubjects {
  return {
    conflictStaffMembers: keyBy(result.ConflictStaffMembers ?? [], (staff) => staff.StaffMemberKey),
    conflictTasks: keyBy(result.ConflictTasks ?? [], (task) => task.TaskKey),
    conflictScheduleEntryDisplayNames: result.ConflictScheduleEntryDisplayNames,
  };
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.White },
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 4,
    paddingRight: 16,
    paddingVertical: 6,
    backgroundColor: Colors.BannerBackgroundLightBlue,
  },
  explanation: { flex: 1, fontSize: 14, lineHeight: 19 },
  day: {
    paddingHorizontal: 16,
    paddingVertical: 8,
    backgroundColor: Colors.LighterGrey,
    fontWeight: 'bold',
  },
});
