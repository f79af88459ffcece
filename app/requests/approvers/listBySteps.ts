import type { RequestApprover } from '../state';
import { type ApproverSteps, listApprovers, type RequestWorkflowStep } from './api';
import type { ApproverQuestion } from './approverCalls';

export interface ListedApprover extends RequestApprover {
  section?: string;
  /** Whoever is chosen decides in the step in which the bundle is already. */
  isCurrentStep: boolean;
}

/** A bundle can be handed on to the next step, or to somebody else in the same: the list says which. */
export function listBySteps(steps: ApproverSteps, { bundle }: ApproverQuestion): ListedApprover[] {
  if (!bundle || bundle.isResubmitted) {
    return listApprovers(steps).map((approver) => ({ ...approver, isCurrentStep: true }));
  }
  const { nextWorkflowStep: next, currentWorkflowStep: current } = steps;
  return [...listStep('NEXT STEP', next, false), ...listStep('CURRENT STEP', current, true)];
}

const listStep = (title: string, step: RequestWorkflowStep | undefined, isCurrentStep: boolean) =>
  (step?.approvers ?? []).map((approver) => ({
    ...approver,
    section: step?.name ? `${title}: ${step.name.toUpperCase()}` : title,
    isCurrentStep,
  }));
