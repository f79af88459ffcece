import { showFailure, tellUntilRead } from 'app/answers';
import { AFRESH } from 'app/foundation/emptySplitApi';
import type { AppThunk } from 'app/foundation/state';
import { DozaraToast } from 'app/kit';
import { getSelectedCompanyKey, getSelectedCompanyOrThrow } from 'app/session/companies';
import { popToTop } from 'app/session/navigation';
import { navigationSelectors } from 'app/session/place';
import {
  type Act,
  describeError,
  getHttpStatus,
  getNamesElsewhere,
  type Outcome,
  withItsNames,
} from 'app/session/server';
import { getLinkedStaffMember } from 'app/session/users';
import { selfschedulingApi } from '../api';
import {
  type SelfSchedulingActionResult,
  type SelfSchedulingAssignmentActionType,
  selfSchedulingSelectors,
} from '../state';
import { getPropsToPresent, presentSelfSchedulingFeedback } from './feedback';

let lastFeedback = '';

/** The next one has begun: what was said of the last is no longer news. */
export const hideLastClaim = () => DozaraToast.close(lastFeedback);

const WITH_ALERT = [400, 403];
/** The whole period is out of reach. */
const CLOSED = [403, 404];

/** Once, and wherever the person is by now. */
export function tellOfClaim(
  { act, periodKey }: { act: Act; periodKey: string },
  action: SelfSchedulingAssignmentActionType,
  outcome: Outcome<SelfSchedulingActionResult>,
  failure: unknown,
): AppThunk {
  return (dispatch, getState) => {
    if (outcome.end === 'unknown') {
      showFailure('Self Scheduling', outcome);
      return;
    }
    if (outcome.end === 'refused' && !failure) {
      lastFeedback = presentSelfSchedulingFeedback([action, 200, undefined, outcome.reason]);
      return;
    }
    const describe = () => getNamesElsewhere(act).join('\n') || undefined;
    if (outcome.end === 'done') {
      lastFeedback = presentSelfSchedulingFeedback([action, 200], describe);
      return;
    }

    const status = getHttpStatus(failure);
    // Whoever has lost their session is being signed out.
    if (status === 401) return;
    const reason = explain(status, failure);
    lastFeedback = presentSelfSchedulingFeedback([action, status, reason], describe);
    if (status && WITH_ALERT.includes(status)) {
      const { title } = getPropsToPresent(action, status);
      // It stays when the message is gone, and so has to say all of it.
      const all = reason ?? `${title}. ${describeError(failure)}`;
      tellUntilRead(`API Error (${status})`, withItsNames(act, all));
    }
    if (!status || !CLOSED.includes(status)) return;
    // Of another company's periods it says nothing.
    if (getSelectedCompanyKey(getState()) !== act.companyKey) return;
    dispatch(askForPeriods());
    const routeName = navigationSelectors.getCurrentRouteName(getState()) ?? '';
    const openPeriod = selfSchedulingSelectors.getSelectedSelfSchedulingPeriod(getState());
    if (openPeriod?.key === periodKey && CLAIMING_ROUTES.includes(routeName)) dispatch(popToTop());
  };
}

/** Else the banner and the menu would still say that it's open. */
const askForPeriods = (): AppThunk => (dispatch, getState) => {
  const { CompanyKey: companyKey } = getSelectedCompanyOrThrow(getState());
  const staffMemberKey = getLinkedStaffMember(getState())?.StaffMemberKey;
  dispatch(fetchPeriods.initiate({ companyKey, staffMemberKey }, AFRESH));
};
const fetchPeriods =
  selfschedulingApi.endpoints.selfSchedulingFetchSelfSchedulingPeriodsForStaffMember;

/** Whoever has gone elsewhere since stays there. */
const CLAIMING_ROUTES = [
  'SelfSchedulingCalendar',
  'SelfSchedulingCalendarOnly',
  'SelectAssignmentPage',
];

function explain(status: number | undefined, failure: unknown): string | undefined {
  if (status === 404) return 'Self Scheduling Unavailable';
  const { data } = failure as { data?: { error?: unknown } | null };
  return status === 403 && typeof data?.error === 'string' ? data.error : undefined;
}
