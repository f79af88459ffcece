import type { Query } from 'app/answers';
import { FailedBanner } from 'app/kit';
import { describeError } from 'app/session/server';

type LoadFailuresProps = { own: Query<unknown>; availability: Query<unknown> };

/** Beside the month, which shows what is known all the same. */
export function LoadFailures({ own, availability }: LoadFailuresProps) {
  const failed = [own, availability].filter(({ isError, isFetching }) => isError && !isFetching);
  const [first] = failed;
  if (!first) return null;
  const reason = describeError(first.error);
  const marks = availability.currentData
    ? 'Other days may be full by now.'
    : 'Full days aren’t marked.';
  return (
    <FailedBanner
      message={first === own ? reason : `${marks} ${reason}`}
      onRetry={() => {
        for (const { refetch } of failed) refetch();
      }}
    />
  );
}
