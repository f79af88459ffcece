import { type Query, tellUntilRead } from 'app/answers';
import { useCloseScreen, useNavEvents, useWhenInFront } from 'app/session/navigation';
import { messageOf } from 'app/session/server';
import { useEffect, useRef, useState } from 'react';

const UNKNOWN_FAILURE = 'An Error has occured';

/** Of a record that can't be had the person is told why, and the screen closes. True from then on. */
export function useLeaveWithoutRecord(query: Query<object | null>, goneText: string): boolean {
  const { currentData, error, isError, isFetching, refetch } = query;
  // Whoever has read it stays, and can try again: the phone may just have lost its connection.
  const [isRead, setIsRead] = useState(false);
  if (currentData && !isRead) setIsRead(true);

  const refusal = isError ? messageOf(error) || (isRead ? undefined : UNKNOWN_FAILURE) : undefined;
  const isGone = !isError && currentData === null;
  const failure = isFetching ? undefined : refusal || (isGone ? goneText : undefined);
  const closeScreen = useCloseScreen();
  const whenInFront = useWhenInFront();
  const isTold = useRef(false);

  useEffect(
    function tellAndLeave() {
      if (!failure) return;
      whenInFront(() => {
        isTold.current = true;
        tellUntilRead('Error', failure).then(closeScreen);
      });
    },
    [failure, whenInFront, closeScreen],
  );
  // It failed below another screen, such as the PIN's: worth another try now that somebody looks.
  useNavEvents({
    onNavigationDidFocus() {
      if (failure && !isTold.current) refetch();
    },
  });
  return failure !== undefined;
}
