import { RequestNoteRequired } from 'app/foundation/sharedTypes';
import type { RequestApprover, RequestTask } from '../state';

/** What such a shift asks of whoever wants to be taken off it: nothing where the company has no rules. */
export type RemovalRules = Pick<
  RequestTask,
  'IsApproverSelectionRequired' | 'RemoveRequestNoteRequiredType' | 'RequestWorkflowKey'
>;

export function isRemovalComplete(
  { IsApproverSelectionRequired, RemoveRequestNoteRequiredType }: RemovalRules = {},
  { notes, approver }: { notes: string; approver?: RequestApprover },
): boolean {
  const isNoteMissing =
    RemoveRequestNoteRequiredType === RequestNoteRequired.Required && notes.trim() === '';
  return !isNoteMissing && !(IsApproverSelectionRequired && !approver);
}
