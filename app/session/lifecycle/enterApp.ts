import { AFRESH } from 'app/foundation/emptySplitApi';
import { isFeatureEnabled } from 'app/foundation/featureSwitches';
import { restartIdleTimer } from 'app/foundation/idleTimer';
import { askPatiently } from 'app/foundation/patience';
import { FeatureKey, PromiseStateType } from 'app/foundation/sharedTypes';
import type { AppThunk } from 'app/foundation/state';
import { telemetrySpans } from 'app/foundation/telemetry';
import { hasSession, holdProof, setHasPhiEnabled, setSignInProof } from 'app/session/auth';
import { companyApi, getSelectedCompanyKey } from 'app/session/companies';
import { fetchCurrentUserAndSecurityInfo, fetchFeaturesAsync } from 'app/session/context';
import { followWaitingLink } from 'app/session/links';
import { navigate, reset } from 'app/session/navigation';
import { leaveSecurityScreens, navigationSelectors } from 'app/session/place';
import { dropEarlyAnswers, ErrorKind, getErrorKind } from 'app/session/server';
import { updatePromptAnswered } from 'app/session/updates';
import { handleLifecycleError } from './handleLifecycleError';
import { wasAwayBriefly } from './lock/absence';
import { countWrongPins } from './lock/checkPin';
import { withLifecycleLock } from './lock/lock';
import { passSecurity } from './lock/passSecurity';
import type { SecurityMoment } from './lock/securityDecision';
import { traced } from './traced';

/** Whoever comes back to the app looks at its cover for no longer than this. */
const PATIENCE_MS = 3000;

/** The way into the app for a signed-in person. It asks for whatever they have not proved by now. */
export const enterApp =
  (moment: SecurityMoment): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // What they waited for may have outlasted their session.
    if (!hasSession(getState())) return;
    try {
      if (moment === 'start') await dispatch(loadMissingSwitches());
      const isCompanyClosed = dispatch(isSelectedCompanyClosed());
      if (moment === 'start') dispatch(loadCompanies());
      if (moment !== 'check') await dispatch(refreshUser(moment));
      await updatePromptAnswered();
      if (!(await dispatch(passSecurity(moment)))) return;
      await dispatch(showApp(await isCompanyClosed));
    } catch (error) {
      await dispatch(handleLifecycleError(error, enterApp(moment)));
    }
  };

/** The tokens are stored: who is it, and what must they do before they get in? */
export const handleOIDCLoginComplete = (isStillProof = holdProof()): AppThunk<Promise<void>> =>
  withLifecycleLock(
    traced(telemetrySpans.appResume.onLoginComplete, async (dispatch, getState) => {
      if (isStillProof()) {
        dispatch(setHasPhiEnabled(true));
        dispatch(setSignInProof('fresh'));
      } else if (wasAwayBriefly(getState())) {
        dispatch(setSignInProof('recent'));
      }
      await dispatch(countWrongPins(0));
      await dispatch(enterApp('start'));
    }),
  );

/**
 * Where every security screen leads, whatever has become of the proof since it was given. A passed check
 * needs nothing new of the service; a new method or PIN does, for the next decision depends on it.
 */
export const onLoginComplete = (hasPassedCheck = false): AppThunk<Promise<void>> =>
  withLifecycleLock(
    traced(telemetrySpans.appResume.onLoginComplete, async (dispatch) => {
      await dispatch(enterApp(hasPassedCheck ? 'check' : 'start'));
    }),
  );

/** On to the link that the person came with, back to where they were, or to their companies. */
const showApp =
  (isCompanyClosed: boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    restartIdleTimer();
    dispatch(leaveSecurityScreens());
    if (await dispatch(followWaitingLink())) {
      // Whoever goes on to Home wants the shifts of that moment.
      dropEarlyAnswers();
      return;
    }

    const isMainOpen = navigationSelectors
      .getCurrentState(getState())
      .routes.some(({ name }) => name === 'HomeMain');
    if (isMainOpen && !isCompanyClosed) await dispatch(navigate('HomeMain'));
    else await dispatch(showCompanies());
  };

/** Signing out forgets the feature switches, and without a connection it gets no others. */
const loadMissingSwitches = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { features, fetchFeaturesRequestStatus } = getState().auth;
  const isAnswered = fetchFeaturesRequestStatus === PromiseStateType.Fulfilled;
  if (!isAnswered && features.length === 0) {
    await dispatch(fetchFeaturesAsync({ isWayIn: true }));
  }
};

/** For the list that comes next, and for the person's only company behind it. */
const loadCompanies = (): AppThunk => (dispatch) => {
  dispatch(companyApi.endpoints.companyGetAssigned.initiate({}, { subscribe: false }));
};

const showCompanies = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const isThere = navigationSelectors.getCurrentRouteName(getState()) === 'NewSelectCompany';
  if (!isThere) await dispatch(reset('SelectCompany', { key: null }));
};

/** In a lift the settings of the last answer still protect the data. */
const refreshUser =
  (moment: SecurityMoment): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const mayUseLastAnswer = moment === 'resume' && getState().auth.securityInfo !== undefined;
    const forceRefetch = moment !== 'resume';
    if (!mayUseLastAnswer) {
      return askPatiently((signal) =>
        dispatch(fetchCurrentUserAndSecurityInfo({ forceRefetch, signal })),
      );
    }
    const refresh = dispatch(fetchCurrentUserAndSecurityInfo({ forceRefetch }));
    await withinPatience(refresh).catch((error) => {
      if (getErrorKind(error) === ErrorKind.SignedOut) throw error;
    });
  };

/** A managed device may have lost its way into the company since it was last used. */
const isSelectedCompanyClosed = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const companyKey = getSelectedCompanyKey(getState());
  if (!companyKey || !isFeatureEnabled(getState(), FeatureKey.MobileDeviceManagement)) return false;

  const answer = await withinPatience(
    dispatch(companyApi.endpoints.companyGetCompany.initiate({ companyKey }, AFRESH)),
  );
  return answer?.data !== undefined && answer.data.isAccessible !== true;
};

function withinPatience<Answer>(answer: Promise<Answer>): Promise<Answer | undefined> {
  const patience = new Promise<undefined>((end) => setTimeout(end, PATIENCE_MS));
  return Promise.race([answer, patience]);
}
