import type { CompanyDateConventions, DozaraDate } from 'app/foundation/dates';
import { FailedBanner, FailedPage } from 'app/kit';
import { describeError } from 'app/session/server';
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
  const age = time ? ` Last updated ${time}.` : '';
  return <FailedBanner message={describeError(failure.error) + age} onRetry={failure.retry} />;
}
