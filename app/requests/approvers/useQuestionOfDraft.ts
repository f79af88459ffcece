import { useAppSelector } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { getMakeRequestState } from '../state';
import type { ApproverQuestion } from './approverCalls';

/** Who can decide about the request in the making. */
export function useQuestionOfDraft(): ApproverQuestion {
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const { requestStaff, requestTask } = useAppSelector(getMakeRequestState);
  return {
    companyKey,
    isInTheMaking: true,
    staffMemberKey: requestStaff?.StaffMemberKey,
    taskKey: requestTask?.Task.TaskKey,
    workflowKey: requestTask?.RequestWorkflowKey,
  };
}
