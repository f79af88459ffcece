import { CenteredSpinner, Colors, DamageGuard, FailedPage, Refreshing } from 'app/kit';
import { describeError } from 'app/session/server';
import type { ReactNode } from 'react';
import { type Query, QueryFailure } from './QueryFailure';

type AnsweredProps<Answer> = {
  query: Query<Answer>;
  /** In place of the spinner. */
  whileLoading?: ReactNode;
  children: (answer: Answer) => ReactNode;
};

const UNREADABLE =
  "Dozara's answer has something in it that can't be shown. Try again, or ask your administrator.";

/** What was answered, once it is there. It stays while it's asked for again, and when that fails. */
export function Answered<Answer>({ query, whileLoading, children }: AnsweredProps<Answer>) {
  const { currentData, error, isError, isFetching, refetch } = query;
  if (currentData === undefined) {
    return isError && !isFetching ? (
      <FailedPage message={describeError(error)} onRetry={refetch} />
    ) : (
      whileLoading || <CenteredSpinner backgroundColor={Colors.White} />
    );
  }
  return (
    <>
      <QueryFailure query={query} />
      <DamageGuard
        instead={(tryAgain) => (
          <FailedPage
            message={UNREADABLE}
            onRetry={() => {
              tryAgain();
              refetch();
            }}
          />
        )}
        of={currentData}
      >
        <Drawn answer={currentData} draw={children} />
      </DamageGuard>
      {isFetching && <Refreshing />}
    </>
  );
}

type DrawnProps<Answer> = { answer: Answer; draw: (answer: Answer) => ReactNode };

/** On its own, so that a failure comes up below the guard. */
const Drawn = <Answer,>({ answer, draw }: DrawnProps<Answer>) => draw(answer);
