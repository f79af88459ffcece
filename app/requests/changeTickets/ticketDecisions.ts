import { appTheme } from 'app/kit';
import type { ChangeLogWorkflowStep, changeTicketApi } from './api';

/** What an approver can do with a ticket, and the words for it. */
export interface TicketDecision {
  endpoint: keyof Pick<
    typeof changeTicketApi.endpoints,
    'requestPromoteChangeLogTicketV2' | 'requestRejectChangeLogTicketV2'
  >;
  color: string;
  getTitle: (step: ChangeLogWorkflowStep) => string | undefined;
  isNoteRequired: (step: ChangeLogWorkflowStep) => boolean | undefined;
  prompt: string;
  placeholder: string;
  noteMissing: string;
  failure: string;
  /** What is told once it is done, to whoever has left the ticket by then. */
  done: string;
}

const { success, danger } = appTheme.colors.strong;

export const rejection: TicketDecision = {
  endpoint: 'requestRejectChangeLogTicketV2',
  color: danger,
  getTitle: (step) => step.RejectButtonText,
  isNoteRequired: (step) => step.RejectNoteRequired,
  prompt: 'Add Rejection Notification',
  placeholder: 'Rejection notification',
  noteMissing: 'Rejection note is required',
  failure: 'Unable to reject ticket',
  done: 'Ticket Rejected',
};

export const promotion: TicketDecision = {
  endpoint: 'requestPromoteChangeLogTicketV2',
  color: success,
  getTitle: (step) => step.PromoteButtonText,
  isNoteRequired: (step) => step.PromoteNoteRequired,
  prompt: 'Add Promotion Notification',
  placeholder: 'Promotion notification',
  noteMissing: 'Promotion note is required',
  failure: 'Unable to promote ticket',
  done: 'Ticket Promoted',
};
