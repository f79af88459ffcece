import type { StaffMember } from '../hospital/staff.ts';

/** What happens to a bundle, as the app is told. */
export const BundleEvent = {
  submitted: 0,
  rejected: 2,
  canceled: 3,
  approved: 4,
  pendingRejected: 6,
  pendingRejectionUndone: 7,
  returned: 8,
  resubmitted: 10,
  advanced: 11,
  reassigned: 12,
} as const;
export type BundleEvent = (typeof BundleEvent)[keyof typeof BundleEvent];

type LogEntry = {
  /** On the company's wall clock. */
  at: string;
  userName: string;
  /** Absent for a plain note. */
  event?: BundleEvent;
  note?: string;
};

/** Requests that were sent together pass the steps of a workflow together, from approver to approver. */
export type Bundle = {
  /** The last one approves; those before hand it on. */
  stepCount: number;
  /** Counted from 0. */
  step: number;
  /** The user key of the one who decides in this step, where somebody was chosen. */
  assignedTo?: string;
  /** The user keys of those who have handed it on: nobody decides in two steps. */
  passedBy: string[];
  isReturned: boolean;
  isPendingRejection: boolean;
  log: LogEntry[];
};

type BundleStart = { staff: StaffMember; submitted: string; assignedTo?: string };

export const createBundle = (
  { staff, submitted, assignedTo }: BundleStart,
  stepCount = 2,
): Bundle => ({
  stepCount,
  step: 0,
  assignedTo,
  passedBy: [],
  isReturned: false,
  isPendingRejection: false,
  log: [
    {
      at: submitted,
      userName: `${staff.firstName} ${staff.lastName}`,
      event: BundleEvent.submitted,
    },
  ],
});
