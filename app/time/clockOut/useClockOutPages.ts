import { tellFailure, useRecordName } from 'app/answers';
import { useThunkDispatch } from 'app/foundation/state';
import { RouteKey, type ScreenContext } from 'app/session/navigation';
import { back, getNavParameters } from 'app/session/place';
import { type Act, beginAct } from 'app/session/server';
import { useContext, useRef, useState } from 'react';
import { showClockSuccess } from '../clockToasts';
import { attestToTimePunch } from '../punching/punches';
import type { AttestationMessageKey, MealBreakOverride, TimePunchKey } from '../state';

export type ClockOutRoute = Pick<ScreenContext, 'route'>;

interface ClockOutParams {
  punchName?: string;
  attestationMessageKey: AttestationMessageKey | null;
  attestationMessage?: string | null;
  timePunchEventKey: TimePunchKey;
  /** Of the page with which the questions began. */
  firstPage?: string;
}

declare module 'app/session/place' {
  interface RouteParams {
    ClockOutPage: ClockOutParams;
    ClockOutAttestation: ClockOutParams;
    ClockOutSelectOverride: ClockOutParams;
  }
}

/** The punch has ended before the first of these pages opens. They only ask what it has to say. */
export function useClockOutPages(route: ClockOutRoute['route']) {
  const dispatch = useThunkDispatch();
  const routeKey = useContext(RouteKey);
  const { firstPage = routeKey, ...punch } = getNavParameters<ClockOutParams>(
    route,
  ) as ClockOutParams;
  useRecordName(punch.punchName);
  const [isSending, setIsSending] = useState(false);
  const isHeld = useRef(false);

  /** All of them close, and whoever went elsewhere meanwhile stays there. */
  function close(act: Act) {
    isHeld.current = true;
    showClockSuccess('Clock Out Successful!', act);
    dispatch(back({ key: firstPage }));
  }

  /** The second tap comes before the button has changed. Only an answer closes the pages. */
  async function attest(override?: MealBreakOverride['key']) {
    if (isHeld.current) return;
    isHeld.current = true;
    setIsSending(true);
    const { attestationMessageKey, timePunchEventKey } = punch;
    const act = beginAct();
    const outcome = await dispatch(
      attestToTimePunch(attestationMessageKey, timePunchEventKey, override),
    );
    if (outcome.end === 'done') {
      close(act);
      return;
    }
    isHeld.current = false;
    setIsSending(false);
    tellFailure('Attestation Not Saved', outcome);
  }

  const finish = () => close(beginAct());
  return { punch: { ...punch, firstPage }, isSending, attest, finish };
}
