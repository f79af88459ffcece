import { RequestBundleEvent } from 'app/foundation/sharedTypes';
import { useAppSelector } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { useMemo } from 'react';
import type { ApproverQuestion } from '../../approvers/approverCalls';
import type { BundleActNavParams } from '../bundleParams';
import { useBundle } from '../useBundle';

/** Who can decide next about the bundle that the screen was opened for. */
export function useQuestionOfBundle({
  requestBundleKey,
  requestBundleEvent,
  currentRequestWorkflowStepOrder: currentStep,
}: BundleActNavParams) {
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const query = useBundle(requestBundleKey);
  const { currentData: bundle } = query;
  const currentData = useMemo((): ApproverQuestion | undefined => {
    if (!bundle) return undefined;
    return {
      companyKey,
      staffMemberKey: bundle.staffMemberKey,
      taskKey: bundle.requests.find(({ Task }) => Task)?.Task.TaskKey,
      workflowKey: bundle.requestWorkflowKey ?? undefined,
      bundle: {
        requestBundleKey,
        currentStep,
        isResubmitted: requestBundleEvent === RequestBundleEvent.Resubmitted,
      },
    };
  }, [bundle, companyKey, requestBundleKey, requestBundleEvent, currentStep]);
  return { ...query, currentData };
}
