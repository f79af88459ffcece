import { Answered } from 'app/answers';
import { useThunkDispatch } from 'app/foundation/state';
import {
  appTheme,
  BarButton,
  ButtonBar,
  Colors,
  DozaraText,
  FailedBanner,
  HeldWhileSending,
} from 'app/kit';
import { back } from 'app/session/navigation';
import { describeError } from 'app/session/server';
import { ScrollView, StyleSheet, View } from 'react-native';
import { clockPageOptions } from './clockPageOptions';
import { toPunch } from './findChosen';
import { PunchRows } from './PunchRows';
import { submitClockIn } from './submitClockIn';
import { useChosen } from './useChosen';
import { useNewPunch } from './useNewPunch';
import { useOneSubmit } from './useOneSubmit';

/** Where somebody says what they clock in for, when there is a choice. */
export function ClockInPage() {
  const dispatch = useThunkDispatch();
  const { position, offer, start } = useNewPunch();
  const chosen = useChosen(offer.currentData);
  const { isSending, submit } = useOneSubmit(submitClockIn, position);
  const punch = start.time && toPunch(chosen, start.time);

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
