import type { WithGaps } from 'app/foundation/records';
import { RequestNoteRequired } from 'app/foundation/sharedTypes';
import type { RequestApprover, RequestTask } from '../state';

/** What such a shift asks of whoever wants to be taken off it: nothing where the company has no rules. */
export type RemovalRules = Pick<
  RequestTask,
  'IsApproverSelectionRequired' | 'RemoveRequestNoteRequiredType' | 'RequestWorkflowKey'
>;

/**
 * Of a rule that can't be read nobody knows what it asks for. The person can say why they can't work, and the service has
 * the last word.
 */
export const readRules = ({ items, missing }: WithGaps<RequestTask>): RemovalRules | undefined =>
  missing ? { RemoveRequestNoteRequiredType: RequestNoteRequired.Optional } : items[0];

/** What it still needs before it can be sent: the first that is missing, as the rows of the page stand. */
export function findMissing(
  { IsApproverSelectionRequired, RemoveRequestNoteRequiredType }: RemovalRules = {},
  { notes, approver }: { notes: string; approver?: RequestApprover },
): string | undefined {
  if (IsApproverSelectionRequired && !approver) return 'Select an approver';
  const isNoteMissing =
    RemoveRequestNoteRequiredType === RequestNoteRequired.Required && notes.trim() === '';
  return isNoteMissing ? 'Enter a note' : undefined;
}
