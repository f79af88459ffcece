import { tellFailure } from 'app/answers';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { RouteKey, type ScreenContext } from 'app/session/navigation';
import { back, getNavParameters } from 'app/session/place';
import { useContext, useRef, useState } from 'react';
import { showClockSuccessOf } from '../clockToasts';
import { attestToTimePunch } from '../punching/punches';
import type { AttestationMessageKey, MealBreakOverride, TimePunchKey } from '../state';

export type ClockOutRoute = Pick<ScreenContext, 'route'>;

interface ClockOutParams {
  attestationMessageKey: AttestationMessageKey;
  attestationMessage?: string | null;
  timePunchEventKey: TimePunchKey;
  /** Of the page with which the questions began. */
  firstPage?: string;
}

/** The punch has ended before the first of these pages opens. They only ask what it has to say. */
export function useClockOutPages(route: ClockOutRoute['route']) {
  const dispatch = useThunkDispatch();
  const routeKey = useContext(RouteKey);
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const { firstPage = routeKey, ...punch } = getNavParameters<ClockOutParams>(
    route,
  ) as ClockOutParams;
  const [isSending, setIsSending] = useState(false);
  const isHeld = useRef(false);

  /** All of them close, and whoever went elsewhere meanwhile stays there. */
  function finish() {
    isHeld.current = true;
    dispatch(back({ key: firstPage }));
    dispatch(showClockSuccessOf(company, 'Clock Out Successful!'));
  }

  /** The second tap comes before the button has changed. Only an answer closes the pages. */
  async function attest(override?: MealBreakOverride['key']) {
    if (isHeld.current) return;
    isHeld.current = true;
    setIsSending(true);
    const { attestationMessageKey, timePunchEventKey } = punch;
    const outcome = await dispatch(
      attestToTimePunch(company.CompanyKey, attestationMessageKey, timePunchEventKey, override),
    );
    if (outcome.end === 'done') {
      finish();
      return;
    }
    isHeld.current = false;
    setIsSending(false);
    tellFailure('Attestation Not Saved', outcome);
  }

  return { punch: { ...punch, firstPage }, isSending, attest, finish };
}
