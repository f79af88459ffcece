import { FailedBanner } from 'app/kit';
import { describeError } from 'app/session/server';

/** What a query hook gives. */
export interface Query<Answer> {
  currentData?: Answer;
  error?: unknown;
  isError: boolean;
  isFetching: boolean;
  startedTimeStamp?: number;
  fulfilledTimeStamp?: number;
  refetch: () => unknown;
}

type QueryFailureProps = { query: Pick<Query<unknown>, 'error' | 'isError' | 'refetch'> };

/** Beside what can be shown without the answer, or with an older one. */
export const QueryFailure = ({ query: { error, isError, refetch } }: QueryFailureProps) =>
  isError && <FailedBanner message={describeError(error)} onRetry={refetch} />;
