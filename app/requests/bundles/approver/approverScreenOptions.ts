import { RequestBundleEvent } from 'app/foundation/sharedTypes';
import { detailsOptions, type ScreenContext } from 'app/session/navigation';
import { type BundleActNavParams, getRequestBundleNavParams } from '../bundleParams';

/** The header says what the approver is chosen for. */
export function approverScreenOptions(context: ScreenContext) {
  const { requestBundleEvent } = getRequestBundleNavParams<BundleActNavParams>(context.route);
  return detailsOptions(getNavigationTitleName(requestBundleEvent))(context);
}

function getNavigationTitleName(event: RequestBundleEvent): string {
  switch (event) {
    case RequestBundleEvent.Resubmitted:
      return 'Re-Submit';
    case RequestBundleEvent.AdvanceRequestInWorkflow:
      return 'Advance';
    default:
      return 'Request';
  }
}
