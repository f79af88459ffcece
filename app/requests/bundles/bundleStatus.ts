import { RequestStatusType } from 'app/foundation/sharedTypes';
import type { BundleStatus } from './bundleRecords';

const { PendingAdminApproval, PendingRejected, Returned } = RequestStatusType;

const STATUS_WORDS: { [Status in RequestStatusType]?: string } = {
  [RequestStatusType.PendingStaffApproval]: 'Pending Staff Approval',
  [PendingAdminApproval]: 'Pending Admin Approval',
  [RequestStatusType.Approved]: 'Approved',
  [RequestStatusType.DeniedByStaff]: 'Denied by Staff',
  [RequestStatusType.DeniedByAdmin]: 'Denied by Admin',
  [RequestStatusType.Canceled]: 'Canceled',
};

/** Two marks of a bundle count as a status of their own. */
export function describeBundleStatus({
  status,
  isPendingRejection,
  isReturnedToSubmitter,
}: BundleStatus) {
  if (isPendingRejection) return { status: PendingRejected, description: 'Pending Rejected' };
  return status === PendingAdminApproval && isReturnedToSubmitter
    ? { status: Returned, description: 'Returned' }
    : { status, description: STATUS_WORDS[status] ?? '' };
}
