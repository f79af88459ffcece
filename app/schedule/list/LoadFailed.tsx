import type { CompanyDateConventions, DozaraDate } from 'app/foundation/dates';
import { BasicButton, Colors, DozaraText, FailedPage } from 'app/kit';
import { describeError } from 'app/session/server';
import { StyleSheet, View } from 'react-native';
import type { LoadFailure } from '../data/scheduleData';

export function LoadFailed({ failure }: { failure: LoadFailure }) {
  return <FailedPage message={describeError(failure.error)} onRetry={failure.retry} />;
}

type RefreshFailedProps = {
  failure: LoadFailure;
  company: CompanyDateConventions;
  /** Unless nothing was loaded yet. */
  loadedAt?: DozaraDate;
};

/** Above a schedule that may be old, or of which nothing is known. */
export function RefreshFailed({ failure, loadedAt, company }: RefreshFailedProps) {
  const time = loadedAt?.formatAsShortMonthDateYearShortTimeForCompany(company);
  return (
    <View style={styles.banner}>
      <DozaraText accessibilityRole="alert" style={styles.bannerText}>
        {describeError(failure.error)}
        {time && ` Last updated ${time}.`}
      </DozaraText>
      <RetryButton failure={failure} />
    </View>
  );
}

export function RetryButton({ failure }: { failure: Pick<LoadFailure, 'retry'> }) {
  return (
    <BasicButton
      backgroundColor={Colors.Blue}
      onPress={failure.retry}
      style={styles.button}
      textColor={Colors.White}
      title="Retry"
    />
  );
}

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    backgroundColor: Colors.WarningYellow,
  },
  bannerText: { flex: 1, fontSize: 14, lineHeight: 19 },
  button: { minWidth: 96 },
});
