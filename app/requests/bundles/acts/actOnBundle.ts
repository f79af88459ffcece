import { tellDone } from 'app/answers';
import { RequestBundleEvent } from 'app/foundation/sharedTypes';
import type { AppThunk } from 'app/foundation/state';
import { ColorScheme } from 'app/kit';
import { navigate } from 'app/session/navigation';
import { back, getNavParameters, navigationSelectors } from 'app/session/place';
import { type Act, getOwnAct, within } from 'app/session/server';
import { closeDraft, getRequestFormForContext, setRequestForm } from '../../state';
import type { BundleActNavParams, RequestBundleNavParams } from '../bundleParams';
import { findBundleCall, type RequestBundlePostArgs } from './bundleCalls';
import { postRequestBundle } from './postRequestBundle';

interface Place extends Pick<BundleActNavParams, 'fromRoute' | 'backFromKey'> {
  /** Once it is done, for whoever is still there. */
  afterwards?: AppThunk;
}

/**
 * Does it with all that was entered for it, and leads on. What was entered is forgotten once it is done,
 * and no earlier.
 */
export function actOnBundle(
  args: Omit<RequestBundlePostArgs, 'requestForm'>,
  place: Place,
): AppThunk<Promise<boolean>> {
  return async (dispatch, getState) => {
    const act = getOwnAct();
    const { requestBundleKey } = args;
    const requestForm = getRequestFormForContext(getState(), requestBundleKey);
    const isDone = await within(act, () => dispatch(postRequestBundle({ ...args, requestForm })));
    if (!isDone) return false;
    dispatch(setRequestForm(requestBundleKey));
    dispatch(closeDraft(requestBundleKey));
    dispatch(leaveBundle(args, place, act));
    return true;
  };
}

/** Closes all screens of the bundle. Who looks at something else by then goes on with that. */
function leaveBundle(
  args: RequestBundlePostArgs,
  { fromRoute, backFromKey, afterwards }: Place,
  act: Act,
): AppThunk {
  return (dispatch, getState) => {
    const { requestBundleKey, requestBundleEvent: event } = args;
    const shown = navigationSelectors.getNavRouteBehindLock(getState());
    const isReturned = event === RequestBundleEvent.ReturnedToSubmitter;
    const color = isReturned ? ColorScheme.Muted : ColorScheme.Success;
    tellDone(findBundleCall(args)?.done ?? '', act, color);

    if (isOf(requestBundleKey, shown)) {
      const isBySender =
        event === RequestBundleEvent.Canceled || event === RequestBundleEvent.Resubmitted;
      const list = isBySender ? 'RequestHistory' : 'RequestActionNeeded';
      dispatch(navigate(fromRoute === 'NotificationCenter' ? 'NotificationCenterHome' : list));
      if (afterwards) dispatch(afterwards);
    }
    // The summary that was open may show another bundle by now.
    const isOpen = navigationSelectors
      .getOpenRoutes(getState())
      .some((route) => route.key === backFromKey && isOf(requestBundleKey, route));
    if (isOpen) dispatch(back({ key: backFromKey }));
  };
}

const isOf = (requestBundleKey: string, route: { params?: object } | undefined) =>
  getNavParameters<RequestBundleNavParams>(route).requestBundleKey === requestBundleKey;
