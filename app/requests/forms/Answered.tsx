import { ApiLoadSpinner, FailedPage } from 'app/kit';
import type { ReactNode } from 'react';

type AnsweredProps<Answer> = {
  query: { currentData?: Answer; isError: boolean; refetch: () => void };
  children: (answer: Answer) => ReactNode;
};

/** What can be drawn of an answer once it is there. */
export function Answered<Answer>({ query, children }: AnsweredProps<Answer>) {
  const { currentData, isError, refetch } = query;
  if (currentData !== undefined) return children(currentData);
  if (isError) return <FailedPage message="An error has occurred." onRetry={refetch} />;
  return <ApiLoadSpinner />;
}
