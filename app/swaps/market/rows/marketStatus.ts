import {
  SwapMarketItemRequestStatusType,
  SwapMarketItemStatusType,
} from 'app/foundation/sharedTypes';
import { Colors } from 'app/kit';

const ICONS = {
  good: { iconName: 'check-circle', color: Colors.Green },
  waiting: { iconName: 'warning', color: Colors.Yellow },
  bad: { iconName: 'times-circle', color: Colors.Red },
} as const;

export type StatusLook = (typeof ICONS)[keyof typeof ICONS] & { label: string };

const { Completed, Open, ClosedForRequesting, Removed } = SwapMarketItemStatusType;

const looksOfItem: Partial<Record<SwapMarketItemStatusType, StatusLook>> = {
  [Completed]: { ...ICONS.good, label: 'Completed' },
  [Open]: { ...ICONS.waiting, label: 'Open' },
  [ClosedForRequesting]: { ...ICONS.waiting, label: 'Closed' },
  [Removed]: { ...ICONS.bad, label: 'Removed' },
};

const PENDING: StatusLook = { ...ICONS.waiting, label: 'Pending Approval' };

/** How it stands with a posted shift. */
export const lookOfItem = (
  status: SwapMarketItemStatusType | undefined,
  isPendingApproval = false,
): StatusLook | undefined =>
  isPendingApproval ? PENDING : status === undefined ? undefined : looksOfItem[status];

const {
  PendingSelection,
  PendingStaffApproval,
  PendingAdminApproval,
  ApprovedByStaff,
  ApprovedByAdmin,
  RejectedByStaff,
  RejectedByAdmin,
} = SwapMarketItemRequestStatusType;

const APPROVED: StatusLook = { ...ICONS.good, label: 'Approved' };
const DENIED: StatusLook = { ...ICONS.bad, label: 'Denied' };

const looksOfRequest: Record<SwapMarketItemRequestStatusType, StatusLook> = {
  [PendingSelection]: { ...ICONS.waiting, label: 'Pending Selection' },
  [PendingStaffApproval]: PENDING,
  [PendingAdminApproval]: PENDING,
  [ApprovedByStaff]: APPROVED,
  [ApprovedByAdmin]: APPROVED,
  [RejectedByStaff]: DENIED,
  [RejectedByAdmin]: DENIED,
};

/** How it stands with what a person asked of a posted shift. */
export const lookOfRequest = (
  status: SwapMarketItemRequestStatusType | null | undefined,
  isPendingApproval = false,
): StatusLook | undefined =>
  isPendingApproval ? PENDING : looksOfRequest[status as SwapMarketItemRequestStatusType];
