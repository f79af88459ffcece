import { RequestBundleEvent } from 'app/foundation/sharedTypes';
import { useThunkDispatch } from 'app/foundation/state';
import { navigate, RouteKey } from 'app/session/navigation';
import { useContext, useState } from 'react';
import { askForReview } from '../../askForReview';
import { changeDraft } from '../../state';
import type { BundleActNavParams, RequestBundleNavParams } from '../bundleParams';
import type { RequestBundleDetails } from '../bundleRecords';
import { actOnBundle } from './actOnBundle';
import type { BundleAct, OfferedAct } from './bundleActs';

/** Goes the way that the act takes. */
export function usePressAct(bundle: RequestBundleDetails, params: RequestBundleNavParams) {
  const dispatch = useThunkDispatch();
  const routeKey = useContext(RouteKey);
  const [pressed, setPressed] = useState<RequestBundleEvent>();
  const { requestBundleKey, fromRoute } = params;
  const { currentRequestWorkflowStepOrder } = bundle;

  function actAtOnce({ event, isApproveAndNotify }: BundleAct) {
    const args = {
      requestBundleKey,
      requestBundleEvent: event,
      isApproveAndNotify,
      currentRequestWorkflowStepOrder,
    };
    const afterwards = DECISIONS.includes(event) ? askForReview : undefined;
    dispatch(actOnBundle(args, { fromRoute, backFromKey: routeKey, afterwards }));
  }

  function press({ act, way }: OfferedAct) {
    const actParams: BundleActNavParams = {
      ...params,
      requestBundleEvent: act.event,
      backFromKey: routeKey,
      isApproveAndNotify: act.isApproveAndNotify ?? false,
      currentRequestWorkflowStepOrder,
    };
    switch (way) {
      case 'atOnce':
        setPressed(act.event);
        actAtOnce(act);
        break;
      case 'throughNote':
        dispatch(navigate(`${fromRoute}RequestBundleActionWithNote`, { params: actParams }));
        break;
      case 'throughApprover':
        // Who decides next is chosen anew each time. A note that was written stays.
        dispatch(changeDraft(requestBundleKey, { approver: undefined, approverFilter: undefined }));
        dispatch(navigate(`${fromRoute}RequestBundleSelectApprover`, { params: actParams }));
        break;
    }
  }
  return { pressed, press };
}

const DECISIONS = [RequestBundleEvent.ApprovedByAdmin, RequestBundleEvent.RejectedByAdmin];
