import { leadOn, tellDone } from 'app/answers';
import type { AppThunk, RootState } from 'app/foundation/state';
import { ColorScheme } from 'app/kit';
import { navigate, openBehind } from 'app/session/navigation';
import { navigationSelectors } from 'app/session/place';
import type { Outcome } from 'app/session/server';
import type { SubmitRequestResult } from '../state';
import { closeRequest } from './askToDiscard';
import { isInTheMaking, openSentRequest, type RequestPage, type SentRequest } from './sentRequest';
import { tellNotSubmitted } from './tellNotSubmitted';

/** All pages on which a request is made. */
const REQUEST: RequestPage = { name: 'GuidedRequestCreate' };

export const isAtRequest = (state: RootState, sent: SentRequest) =>
  isInTheMaking(state, sent) && navigationSelectors.isInView(state, REQUEST.name);

/**
 * The request was taken: the person sees it in their history, and the next one begins empty. What went
 * wrong with some of its days is told in place of the success.
 */
export function finishRequest(sent: SentRequest, problem?: string): AppThunk {
  return (dispatch, getState) => {
    const color = problem ? ColorScheme.Warning : ColorScheme.Success;
    tellDone(problem ?? 'Request Submission Successful', sent.act, color);
    if (!isInTheMaking(getState(), sent)) return;
    if (isAtRequest(getState(), sent)) dispatch(navigate('RequestHistory'));
    dispatch(closeRequest());
  };
}

interface Found {
  /** Shows it. */
  page?: RequestPage;
  result?: SubmitRequestResult;
  /** Once the page is open. */
  next?: AppThunk<unknown>;
}

/** The person has to decide something first. Whoever is elsewhere hears of it, and finds the page where they left. */
export function leadOnWithRequest(
  sent: SentRequest,
  { page = REQUEST, result, next }: Found,
): AppThunk {
  return (dispatch, getState) => {
    async function goOn() {
      await dispatch(openSentRequest(sent, page, result));
      if (next) dispatch(next);
    }
    if (isAtRequest(getState(), sent)) {
      goOn();
      return;
    }
    if (isInTheMaking(getState(), sent)) dispatch(openBehind(page.name, page));
    const told = "Your request isn't submitted yet";
    const isThere: AppThunk<boolean> = () => isAtRequest(getState(), sent);
    const way = { act: sent.act, routeKey: undefined, told, button: 'See Request', to: goOn };
    dispatch(leadOn({ ...way, isThere }));
  };
}

export function tellRequestNotSubmitted(
  sent: SentRequest,
  failure: Exclude<Outcome, { end: 'done' }>,
): AppThunk {
  return (dispatch, getState) => {
    const toRequest = isAtRequest(getState(), sent) ? undefined : openSentRequest(sent, REQUEST);
    dispatch(tellNotSubmitted(failure, sent.act, toRequest));
  };
}
