import { useThunkDispatch } from 'app/foundation/state';
import {
  appTheme,
  Bar,
  BarButton,
  ButtonBar,
  Colors,
  DozaraText,
  FailedBanner,
  HeardText,
  HeldWhileSending,
} from 'app/kit';
import { back } from 'app/session/place';
import { describeError } from 'app/session/server';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ClockTitle } from '../pages/ClockTitle';
import type { useNewPunch } from './useNewPunch';

type NewPunchFrameProps = {
  title: string;
  /** Such as "Time Punch": what isn't complete before it is submitted. */
  subject: string;
  start: ReturnType<typeof useNewPunch>['start'];
  isSending: boolean;
  submitTitle: string;
  submitTestId: string;
  /** None: there is nothing to submit yet. */
  onSubmit?: () => void;
  /** What is to be done before. */
  missing?: string;
  children: ReactNode;
};

/** Around what a new punch will be for. */
export function NewPunchFrame({
  title,
  subject,
  start,
  isSending,
  submitTitle,
  submitTestId,
  onSubmit,
  missing,
  children,
}: NewPunchFrameProps) {
  const dispatch = useThunkDispatch();
  return (
    <View style={styles.page}>
      <ClockTitle title={title} />
      {start.error !== undefined && (
        <FailedBanner message={describeError(start.error)} onRetry={start.retry} />
      )}
      <HeldWhileSending isSending={isSending}>{children}</HeldWhileSending>
      <Bar>
        {/* Somebody in a hurry takes an open page for a punch. */}
        <View style={styles.warning}>
          <DozaraText style={styles.warningText}>{`${subject} is not yet complete.`}</DozaraText>
          <DozaraText style={styles.warningText}>
            Leaving without submitting will cancel this time punch.
          </DozaraText>
        </View>
        <ButtonBar missing={missing}>
          <BarButton
            disabled={isSending}
            onPress={() => dispatch(back())}
            title="Cancel"
            variant="outline"
          />
          <BarButton
            disabled={!onSubmit}
            isLoading={isSending}
            onPress={onSubmit}
            testProperty={submitTestId}
            title={submitTitle}
          />
        </ButtonBar>
      </Bar>
    </View>
  );
}

/** In place of the choices, where there are none. */
export const NothingToChoose = ({ reason }: { reason: string }) => (
  <HeardText kind="problem" style={styles.nothing}>
    {reason}
  </HeardText>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.White },
  warning: { padding: 12, backgroundColor: appTheme.colors.warning[100] },
  warningText: { fontSize: 13, textAlign: 'center' },
  nothing: { padding: 24, fontSize: 16, textAlign: 'center' },
});
