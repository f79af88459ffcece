import { useRecordName } from 'app/answers';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { Colors, FailedBanner, HeldWhileSending } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import {
  type ScreenContext,
  useCloseScreen,
  useHeldBack,
  useWhenInFront,
  wideTitleOptions,
} from 'app/session/navigation';
import { describeError } from 'app/session/server';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnsweredWhileOn } from '../answers/AnsweredWhileOn';
import { usePlannedAssignments } from '../answers/periodAnswers';
import { CenteredConfirmSpinner } from '../claiming/CenteredConfirmSpinner';
import { cancelAssignment, claimAssignment } from '../claiming/claimAssignment';
import { nameDay } from '../claiming/nameDay';
import { HeaderMenuRightButtonsContainer } from '../header/HeaderMenuRightButtonsContainer';
import { selfSchedulingSelectors } from '../state';
import { DayAssignments } from './DayAssignments';
import { DayHeader } from './DayHeader';
import { FlingArea } from './FlingArea';
import { moveDay } from './moveDay';
import type { DayRow } from './readDay';

/** One day of a period: what is planned, what can be had, and a box to tick for each. */
export function SelectAssignmentPage() {
  const dispatch = useThunkDispatch();
  const day = useAppSelector(selfSchedulingSelectors.getSelectAssignmentDay);
  const isSending = useAppSelector(selfSchedulingSelectors.getRunningClaim) !== undefined;
  useRecordName(nameDay(day, useAppSelector(getSelectedCompanyOrThrow)));
  const closeScreen = useCloseScreen();
  const whenInFront = useWhenInFront({ orLocked: true });
  useHeldBack(isSending, () => {});

  async function toggle({ task, startDateTime, endDateTime, scheduleEntryKey }: DayRow) {
    const chosen = { task, startTime: startDateTime, endTime: endDateTime };
    const end = await dispatch(
      scheduleEntryKey
        ? cancelAssignment(day, scheduleEntryKey, chosen)
        : claimAssignment(day, chosen),
    );
    if (end === 'granted') whenInFront(closeScreen);
  }

  return (
    <View style={styles.page}>
      <HeldWhileSending isSending={isSending}>
        <DayHeader />
        <FlingArea onFling={(direction) => dispatch(moveDay(direction))}>
          <AnsweredDay key={day.formatAsYearMonthDay()} onToggle={toggle} />
        </FlingArea>
      </HeldWhileSending>
      {isSending && <CenteredConfirmSpinner label="Confirming..." />}
    </View>
  );
}

SelectAssignmentPage.navigationOptions = (context: ScreenContext) => ({
  ...wideTitleOptions('Select Assignment', { testProperty: 'SelfSchedulingPage:Back' })(context),
  headerRight: () => <HeaderMenuRightButtonsContainer />,
});

/** Asked for again every few seconds: nothing may flicker, nor move away from under a finger. */
function AnsweredDay({ onToggle }: { onToggle: (row: DayRow) => void }) {
  const query = usePlannedAssignments();
  const { currentData: answer, isError, isFetching, refetch } = query;
  const [failure, setFailure] = useState<unknown>();
  if (isError && failure !== query.error) setFailure(query.error);
  if (!isError && !isFetching && failure) setFailure(undefined);

  if (!answer) return <AnsweredWhileOn query={query}>{() => null}</AnsweredWhileOn>;
  return (
    <>
      <DayAssignments answer={answer} onToggle={onToggle} />
      {failure !== undefined && <FailedBanner message={describeError(failure)} onRetry={refetch} />}
    </>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.White } });
