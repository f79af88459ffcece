import type { RequestBundleEvent } from 'app/foundation/sharedTypes';
import type { ScreenContext } from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import type { RequestDetailsAction } from '../state';

/** Of every screen of a bundle. */
export interface RequestBundleNavParams {
  requestBundleKey: string;
  /** Comes before the names of the other screens: it says in which stack they are open. */
  fromRoute: '' | 'NotificationCenter';
  showActions?: RequestDetailsAction;
  showCredit: boolean;
  /** It waits for this person. */
  isFromActionNeeded?: boolean;
}

/** Of those on which an act is completed before it is sent. */
export interface BundleActNavParams extends RequestBundleNavParams {
  requestBundleEvent: RequestBundleEvent;
  /** Of the bundle's own screen, which closes too once the act is done. */
  backFromKey: string;
  isApproveAndNotify?: boolean;
  /** As the act was begun. Whoever was slower than somebody else must not decide in the next step too. */
  currentRequestWorkflowStepOrder: number;
}

declare module 'app/session/place' {
  interface RouteParams {
    [name: `${string}RequestBundleSummary`]: RequestBundleNavParams;
    [name: `${string}RequestBundleAddNote`]: RequestBundleNavParams;
    [name: `${string}RequestBundleActionWithNote`]: BundleActNavParams;
    [name: `${string}RequestBundleSelectApprover`]: BundleActNavParams;
    [name: `${string}RequestBundleFilterApproverTags`]: BundleActNavParams;
    [name: `${string}RequestBundleSubmitApprover`]: BundleActNavParams;
  }
}

export function getRequestBundleNavParams<Params extends RequestBundleNavParams>(
  route: ScreenContext['route'],
): Params {
  const { fromRoute = '', showCredit = false, ...params } = getNavParameters<Params>(route);
  return { ...params, fromRoute, showCredit } as Params;
}
