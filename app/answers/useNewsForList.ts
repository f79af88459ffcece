import { noteNews } from 'app/session/server';
import { useEffect } from 'react';

/** A page that knows better than the list that led to it. On the way back, that is asked for again. */
export function useNewsForList(isNews: boolean): void {
  useEffect(
    function tellOnce() {
      if (isNews) noteNews();
    },
    [isNews],
  );
}

/** Wall-clock texts of two answers may differ in their seconds. */
export const isSameMinute = (one?: string | null, other?: string | null) =>
  (one ?? '').slice(0, 16) === (other ?? '').slice(0, 16);
