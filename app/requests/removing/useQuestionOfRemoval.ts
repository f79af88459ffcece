import { useAppSelector } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import type { ScreenContext } from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import type { ApproverQuestion } from '../approvers/approverCalls';

interface ApproverParams {
  /** Of the shift. */
  scheduleKey: string;
  staffMemberKey: string;
  taskKey: string;
  requestWorkflowKey?: string;
}

declare module 'app/session/place' {
  interface RouteParams {
    RequestToRemoveSelectApprover: ApproverParams;
    RequestToRemoveFilterApproverTags: ApproverParams;
  }
}

/** Who can decide about the removal that the screen was opened for. */
export function useQuestionOfRemoval(route: ScreenContext['route']) {
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const { scheduleKey, staffMemberKey, taskKey, requestWorkflowKey } =
    getNavParameters<ApproverParams>(route) as ApproverParams;
  const question: ApproverQuestion = {
    companyKey,
    staffMemberKey,
    taskKey,
    workflowKey: requestWorkflowKey,
  };
  return { scheduleKey, question };
}
