import { RequestBundleEvent } from 'app/foundation/sharedTypes';
import { useAppSelector } from 'app/foundation/state';
import { useNavItemsInfoOrThrow } from 'app/session/navItems';
import { getLinkedStaffMember } from 'app/session/users';
import type { RequestBundleNavParams } from '../bundleParams';
import type { RequestBundleDetails } from '../bundleRecords';
import { offerBundleActs } from './bundleActs';

/** What this person can do with the bundle, as its screen was opened. */
export function useOfferedActs(
  bundle: RequestBundleDetails,
  { showActions }: RequestBundleNavParams,
) {
  const { IsPendingRejectionEnabled = false } = useNavItemsInfoOrThrow();
  const ownStaffKey = useAppSelector(getLinkedStaffMember)?.StaffMemberKey;
  const offered = offerBundleActs(bundle, showActions, {
    isPendingRejectionEnabled: IsPendingRejectionEnabled,
    ownStaffKey,
  });
  const canResubmit = offered.buttons.some(
    ({ act }) => act.event === RequestBundleEvent.Resubmitted,
  );
  return { ...offered, canResubmit };
}
