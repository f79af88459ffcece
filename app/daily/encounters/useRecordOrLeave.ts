import { type Query, tellUntilRead } from 'app/answers';
import { useCloseScreen, useNavEvents, useWhenInFront } from 'app/session/navigation';
import { useEffect } from 'react';
import { messageOf } from '../api';

const UNKNOWN_FAILURE = 'An Error has occured';

/** The record, once it's there. Of one that can't be had the person is told why, and the screen closes. */
export function useRecordOrLeave<Answer>(
  query: Query<Answer | null>,
  goneText = UNKNOWN_FAILURE,
): Answer | undefined {
  const failure = failureOf(query, goneText);
  const closeScreen = useCloseScreen();
  const whenInFront = useWhenInFront();

  useEffect(
    function tellAndLeave() {
      if (!failure) return;
      whenInFront(() => void tellUntilRead('Error', failure).then(closeScreen));
    },
    [failure, whenInFront, closeScreen],
  );
  // It failed below another screen, such as the PIN's: worth another try now that somebody looks.
  useNavEvents({
    onNavigationDidFocus() {
      if (failure) query.refetch();
    },
  });
  return query.currentData ?? undefined;
}

function failureOf(
  { currentData, error, isError, isFetching }: Query<unknown>,
  goneText: string,
): string | undefined {
  if (isFetching) return undefined;
  if (isError) {
    const refusal = messageOf(error);
    // What is on view stays there while the service can't be reached.
    return refusal || (currentData ? undefined : UNKNOWN_FAILURE);
  }
  return currentData === null ? goneText : undefined;
}
