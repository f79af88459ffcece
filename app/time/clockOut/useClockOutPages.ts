import { tellFailure, useRecordName } from 'app/answers';
import { useThunkDispatch } from 'app/foundation/state';
import { navigate, RouteKey, type ScreenContext } from 'app/session/navigation';
import { back, getNavParameters } from 'app/session/place';
import { type Act, beginAct } from 'app/session/server';
import { useContext, useRef, useState } from 'react';
import { CONFIRM_HOURS } from '../clock/followUp';
import { showClockSuccess } from '../clockToasts';
import { useWayBackToQuestion } from '../pages/useWayBackToQuestion';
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

/** First pages whose questions are answered, or won't be. */
const settled = new Set<string | undefined>();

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
  const isFirst = routeKey === firstPage;
  const leadBack = useWayBackToQuestion({
    punchName: punch.punchName,
    told: 'Clock Out Successful!',
    button: CONFIRM_HOURS,
    to: navigate(route.name as 'ClockOutPage', { params: punch }),
    isSettled: () => settled.has(firstPage),
    isFollowUp: !isFirst,
  });

  /** All of them close, and whoever went elsewhere meanwhile stays there. */
  function close(act: Act) {
    isHeld.current = true;
    settled.add(firstPage);
    showClockSuccess('Clock Out Successful!', act);
    dispatch(back({ key: firstPage }));
  }

  /** The one before it may still ask. */
  function closeThisPage() {
    if (isFirst) settled.add(firstPage);
    dispatch(back({ key: routeKey }));
    showClockSuccess('Clock Out Successful!');
  }

  /** The second tap comes before the button has changed. Only an answer closes the pages. */
  async function attest(override?: MealBreakOverride['key']) {
    if (isHeld.current) return;
    isHeld.current = true;
    setIsSending(true);
    settled.add(firstPage);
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
    settled.delete(firstPage);
    tellFailure('Attestation Not Saved', outcome);
    leadBack();
  }

  const finish = () => close(beginAct());
  return { punch: { ...punch, firstPage }, isSending, attest, finish, closeThisPage };
}
