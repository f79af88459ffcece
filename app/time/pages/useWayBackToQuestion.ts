import { leadOn } from 'app/answers';
import { type AppThunk, useThunkDispatch } from 'app/foundation/state';
import { useCallback, useEffect, useRef } from 'react';
import { beginClockPress } from '../punching/clockPress';
import type { ClockPress } from '../state';

interface Asked {
  punchName?: string;
  told: string;
  button: string;
  /** Opens the page once more. */
  to: AppThunk<unknown>;
  /** The service has the answer or is being told, or the person gives none. */
  isSettled: () => boolean;
  /** The page below still asks as well, and is led back to. */
  isFollowUp?: boolean;
}

/**
 * A page that asks something about a punch goes with its company, and a link is enough for that. Then its owner is
 * told, and led back. The returned function is for an answer that couldn't be saved: it does so if the page is gone.
 */
export function useWayBackToQuestion(asked: Asked): () => void {
  const dispatch = useThunkDispatch();
  const latest = useRef(asked);
  latest.current = asked;
  const takenFrom = useRef<ClockPress>(undefined);

  const leadBack = useCallback(
    function leadBack() {
      const { punchName, isSettled, isFollowUp: _, ...way } = latest.current;
      const press = takenFrom.current;
      if (!press || isSettled()) return;
      const act = { ...press, recordName: punchName };
      dispatch(leadOn({ ...way, act, routeKey: press.routeKey }));
    },
    [dispatch],
  );
  useEffect(
    function watchPage() {
      const press = dispatch(beginClockPress());
      takenFrom.current = undefined;
      return () => {
        takenFrom.current = press;
        if (!latest.current.isFollowUp) leadBack();
      };
    },
    [dispatch, leadBack],
  );
  return leadBack;
}
