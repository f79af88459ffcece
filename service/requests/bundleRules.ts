import type { Task } from '../hospital/tasks.ts';
import type { Bundle } from './bundles.ts';
import { bundleOf, Status, type StoredRequest } from './requestBook.ts';
import type { RequestViewer } from './requestViewer.ts';

export const isLastStep = ({ step, stepCount }: Bundle) => step === stepCount - 1;

const Note = { none: 0, required: 1, optional: 2 } as const;

/** What approvers have to say, by the task's short name; each is good for another way through. */
const RULES: Record<string, { approval: number; rejection: number }> = {
  EDU: { approval: Note.required, rejection: Note.required },
  FML: { approval: Note.none, rejection: Note.optional },
  'ICU D': { approval: Note.optional, rejection: Note.none },
};

export function bundleRulesOf({ abbreviation, unit }: Task) {
  const { approval, rejection } = RULES[abbreviation] ?? {
    approval: Note.none,
    rejection: Note.none,
  };
  return {
    currentRequestWorkflowStepApprovalNoteRequiredType: approval,
    currentRequestWorkflowStepRejectionNoteRequiredType: rejection,
    isApproverSelectionRequired: unit === 'ICU',
  };
}

/** Whether the request is this person's to decide now: alone, or in this step of its bundle. */
export function mayDecide(asker: RequestViewer, request: StoredRequest): boolean {
  const { isApprover, isOwn, userKey, book } = asker;
  if (!isApprover || isOwn(request) || request.status !== Status.pending) return false;
  const bundle = bundleOf(book, request);
  if (!bundle) return true;
  if (bundle.isReturned) return false;
  return bundle.assignedTo ? bundle.assignedTo === userKey : !bundle.passedBy.includes(userKey);
}

/** Returned ones wait for whoever sent them. */
export function isActionNeeded(asker: RequestViewer, request: StoredRequest): boolean {
  const isReturned = bundleOf(asker.book, request)?.isReturned && request.status === Status.pending;
  return isReturned ? asker.isOwn(request) : mayDecide(asker, request);
}
