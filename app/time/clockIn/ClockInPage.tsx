import { Answered } from 'app/answers';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import {
  appTheme,
  BarButton,
  ButtonBar,
  Colors,
  DozaraText,
  FailedBanner,
  HeldWhileSending,
} from 'app/kit';
import type { Position } from 'app/platform/location';
import { back } from 'app/session/navigation';
import { describeError } from 'app/session/server';
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import {
  getSelectedKeys,
  type NewPunch,
  setSelectedKeys,
  type TimePunchClockInData,
} from '../state';
import { clockPageOptions } from './clockPageOptions';
import { type Chosen, findChosen, keysOf } from './findChosen';
import { PunchRows } from './PunchRows';
import { type SubmitEnd, submitClockIn } from './submitClockIn';
import { useNewPunch } from './useNewPunch';

/** Where somebody says what they clock in for, when there is a choice. */
export function ClockInPage() {
  const dispatch = useThunkDispatch();
  const { position, offer, start } = useNewPunch();
  const chosen = useChosen(offer.currentData);
  const { isSending, submit } = useOneSubmit(position);
  const punch = start.time && chosen.task && toPunch(chosen, chosen.task.taskKey, start.time);

  return (
    <View style={styles.page}>
      <DozaraText accessibilityRole="header" style={styles.title}>
        Clock In
      </DozaraText>
      {start.error !== undefined && (
        <FailedBanner message={describeError(start.error)} onRetry={start.retry} />
      )}
      <HeldWhileSending isSending={isSending}>
        <Answered query={offer}>
          {(data) => (
            <ScrollView>
              <PunchRows chosen={chosen} offer={data} position={position} />
              {!data.timeTasks?.length && (
                <DozaraText accessibilityRole="alert" style={styles.nothing}>
                  There is nothing here that you can clock in to. Please contact your administrator.
                </DozaraText>
              )}
            </ScrollView>
          )}
        </Answered>
      </HeldWhileSending>
      <NotYetComplete lines={WARNING} />
      <ButtonBar>
        <BarButton
          disabled={isSending}
          onPress={() => dispatch(back())}
          title="Cancel"
          variant="outline"
        />
        <BarButton
          disabled={!punch}
          isLoading={isSending}
          onPress={() => punch && submit(punch)}
          testProperty="ClockInPage:Submit"
          title="Submit"
        />
      </ButtonBar>
    </View>
  );
}

ClockInPage.navigationOptions = clockPageOptions();

const WARNING = [
  'Time Punch is not yet complete.',
  'Leaving without submitting will cancel this time punch.',
];

/** Somebody in a hurry takes an open page for a punch. */
export function NotYetComplete({ lines }: { lines: readonly string[] }) {
  return (
    <View style={styles.warning}>
      {lines.map((line) => (
        <DozaraText key={line} style={styles.warningText}>
          {line}
        </DozaraText>
      ))}
    </View>
  );
}

const NOTHING_OFFERED = {};

function useChosen(offer: TimePunchClockInData = NOTHING_OFFERED): Chosen {
  const dispatch = useThunkDispatch();
  const selected = useAppSelector((state) => getSelectedKeys(state, 'clockIn'));
  const chosen = findChosen(offer, selected);
  const { selectedTaskKey, selectedLocationKey, selectedScheduleEntryKey } = keysOf(chosen);
  const isOffered = offer !== NOTHING_OFFERED;
  useEffect(
    function markInPickers() {
      if (!isOffered) return;
      const keys = { selectedTaskKey, selectedLocationKey, selectedScheduleEntryKey };
      dispatch(setSelectedKeys('clockIn', keys));
    },
    [isOffered, selectedTaskKey, selectedLocationKey, selectedScheduleEntryKey, dispatch],
  );
  return chosen;
}

const toPunch = (
  { location, assignment }: Chosen,
  taskKey: string,
  startDateTime: NewPunch['startDateTime'],
): NewPunch => ({
  taskKey,
  startDateTime,
  scheduleKey: assignment?.scheduleEntryKey,
  locationKey: location?.locationKey,
});

/** The second tap comes before the button has changed. */
function useOneSubmit(position?: Position) {
  const dispatch = useThunkDispatch();
  const last = useRef<SubmitEnd | 'sending'>('open');
  const [isSending, setIsSending] = useState(false);

  async function submit(punch: NewPunch) {
    const { current } = last;
    if (current === 'sending' || current === 'closed') return;
    last.current = 'sending';
    setIsSending(true);
    last.current = await dispatch(
      submitClockIn(punch, { position, wasUnsure: current === 'unsure' }),
    );
    setIsSending(last.current === 'closed');
  }
  return { isSending, submit };
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.White },
  title: {
    paddingVertical: 10,
    color: appTheme.colors.strong.success,
    fontSize: 16,
    fontWeight: 'bold',
    textAlign: 'center',
  },
  nothing: { padding: 24, fontSize: 16, textAlign: 'center' },
  warning: { padding: 12, backgroundColor: appTheme.colors.warning[100] },
  warningText: { fontSize: 13, textAlign: 'center' },
});
