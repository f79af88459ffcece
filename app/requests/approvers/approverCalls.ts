import type { FetchArgs } from '@reduxjs/toolkit/query';
import type { OfCompany } from 'app/session/companies';
import { asOlderCall } from 'app/session/server';

/** For what an approver is looked for. */
export interface ApproverQuestion extends OfCompany {
  staffMemberKey?: string;
  taskKey?: string;
  workflowKey?: string;
  /** The request is still in the making: the service has other calls for those. */
  isInTheMaking?: boolean;
  /** Of a bundle that is on its way already. */
  bundle?: {
    requestBundleKey: string;
    /** Counted from 0. */
    currentStep: number;
    /** It begins anew, and the approver of that step with it. */
    isResubmitted: boolean;
  };
}

interface ApproverCalls {
  approvers: (question: ApproverQuestion) => FetchArgs;
  tags: (question: ApproverQuestion) => FetchArgs;
  /** Gives the keys of those who carry the tags. */
  tagged: (
    question: ApproverQuestion,
    tagKeys: readonly (number | string)[],
    userKey: string,
  ) => FetchArgs;
}

const forRequestInTheMaking: ApproverCalls = {
  approvers: ({ companyKey, taskKey, staffMemberKey, workflowKey }) =>
    asOlderCall({
      url: '/mobileRequest/approvers',
      method: 'POST',
      body: {
        CompanyKey: companyKey,
        TaskKeys: [taskKey],
        StaffMemberKey: staffMemberKey,
        WorkflowKey: workflowKey,
        IncludeCurrentStepAssignedApprover: true,
      },
    }),
  tags: ({ companyKey, workflowKey }) =>
    asOlderCall({
      url: '/mobileRequest/approverTags',
      params: { CompanyKey: companyKey, RequestWorkflowKey: workflowKey },
    }),
  tagged: ({ companyKey, staffMemberKey }, tagKeys) =>
    asOlderCall({
      url: '/mobileRequest/approverUserKeysFromTags',
      method: 'POST',
      body: { CompanyKey: companyKey, IncludedTags: tagKeys, StaffMemberKey: staffMemberKey },
    }),
};

const forBundlesAndRemovals: ApproverCalls = {
  approvers: ({ companyKey, taskKey, staffMemberKey, workflowKey, bundle }) => ({
    url: '/request/requestBundleApprovers',
    params: {
      CompanyKey: companyKey,
      WorkflowKey: workflowKey,
      RequestBundleKey: bundle?.requestBundleKey,
      TaskKeys: [taskKey],
      StaffMemberKey: staffMemberKey,
      CurrentWorkflowStepOrdinal: bundle?.currentStep ?? 0,
      IncludeNextStepApprovers: bundle ? !bundle.isResubmitted : false,
      IncludeCurrentStepAssignedApprover: bundle?.isResubmitted ?? false,
    },
  }),
  tags: ({ companyKey, workflowKey }) => ({
    url: '/request/requestBundleApproverTags',
    params: { CompanyKey: companyKey, RequestWorkflowKey: workflowKey },
  }),
  tagged: ({ companyKey }, tagKeys, userKey) => ({
    url: '/request/requestBundleApproversFromTags',
    method: 'POST',
    body: { companyKey, includedTags: tagKeys, userKey },
  }),
};

export const approverCalls = ({ isInTheMaking }: ApproverQuestion) =>
  isInTheMaking ? forRequestInTheMaking : forBundlesAndRemovals;
