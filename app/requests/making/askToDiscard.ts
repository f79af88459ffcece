import type { AppThunk } from 'app/foundation/state';
import { DismissibleAlert } from 'app/kit';
import { getSelectedCompanyKey } from 'app/session/companies';
import { navigate, openBehind } from 'app/session/navigation';
import { navigationSelectors } from 'app/session/place';
import { resetMakeRequestState } from '../state';

/** Throws the request in the making away, unless the person thinks better of it. */
export function askToDiscard(title: string): AppThunk<Promise<void>> {
  return async (dispatch, getState) => {
    const companyKey = getSelectedCompanyKey(getState());
    const answer = await DismissibleAlert.ask(
      title,
      'Are you sure you wish to discard this request?',
      { okLabel: 'OK', cancelLabel: 'Cancel', cancelable: false },
    );
    // A link may have led into another company meanwhile, where they have another request in the making.
    const isStillThere = getSelectedCompanyKey(getState()) === companyKey;
    if (answer === 'ok' && isStillThere) dispatch(closeRequest());
  };
}

/** It was sent or thrown away: all its pages close. Whoever looks at something else goes on with that. */
export const closeRequest = (): AppThunk => (dispatch, getState) => {
  const isInView = navigationSelectors.isInView(getState(), 'GuidedRequestCreate');
  dispatch(isInView ? navigate('RequestHome') : openBehind('RequestHome'));
  dispatch(resetMakeRequestState());
};
