import { type CompanyQuestion, type Endpoints, inCompany } from '../../calls/endpoint.ts';
import { bundleRulesOf, isLastStep, mayDecide } from '../../requests/bundleRules.ts';
import { type Bundle, BundleEvent } from '../../requests/bundles.ts';
import { requestFormKeyOf, requestTaskRecord } from '../../requests/requestableTasks.ts';
import { Status, type StoredRequest } from '../../requests/requestBook.ts';
import { requestItem } from '../../requests/requestRecords.ts';
import { requestViewer } from '../../requests/requestViewer.ts';
import { findFault, type SentForm } from '../../requests/sentForm.ts';
import { workflowKeyOf, workflowSteps } from '../../requests/workflows.ts';
import { staffRecord } from '../../schedule/scheduleItems.ts';
import { Refusal } from '../../web/answer.ts';

/** Requests that were sent together, and what is done with them on their way. */
export const requestBundles: Endpoints = {
  'GET request/requestBundleDetails': inCompany((question) => {
    const { asker, bundle, requests, first } = bundleNamed(question, 'query');
    const canDecide = mayDecide(asker, first);
    return {
      ...stateOf(bundle, first),
      ...bundleRulesOf(first.task),
      requests: requests.map((request) => ({
        ...requestItem(request, asker.book),
        startDateTimeLocal: request.start,
        endDateTimeLocal: request.end,
        task: requestTaskRecord(request.task).task,
      })),
      staff: staffRecord(first.staff),
      staffMemberKey: first.staff.staffKey,
      requestWorkflowKey: workflowKeyOf(first.task),
      requestFormKey: requestFormKeyOf(first.task),
      currentUserCanUndoRequest: first.status === Status.pending && asker.isOwn(first),
      currentUserCanApproveOrRejectRequest: canDecide && isLastStep(bundle),
      currentUserCanAdvanceRequest: canDecide && !isLastStep(bundle),
    };
  }),
  'GET request/requestBundleLogs': inCompany((question) => {
    const { bundle, requests, first } = bundleNamed(question, 'query');
    const steps = workflowSteps(question).slice(0, bundle.stepCount);
    const people = steps.flatMap(({ approvers }) => approvers);
    return {
      ...stateOf(bundle, first),
      requestId: Number(requests[0]?.requestKey.slice(-6)),
      requestWorkflowName: first.task.unit ? 'Intensive Care' : 'Time Off',
      assignedApprovalUserName: people.find(({ userKey }) => userKey === bundle.assignedTo)?.name,
      currentRequestWorkflowStepName: steps[bundle.step]?.name,
      totalNumberOfRequestWorkflowSteps: steps.length,
      logs: bundle.log.map(({ at, userName, event, note }, index) => ({
        key: index + 1,
        date: `${at.slice(0, 10)}T00:00:00`,
        timestampLocal: at,
        userName,
        requestBundleEventType: event,
        requestBundleEventName: event === undefined ? undefined : EVENT_NAMES[event],
        note,
      })),
    };
  }),

  'POST request/addRequestBundleApprovalNote': inCompany((question) => {
    addToLog(question, bundleNamed(question).bundle);
    return { hasError: false };
  }),
  'POST request/advanceRequestInWorkflow': decision(({ bundle }, { account, optionalBody }) => {
    bundle.step += 1;
    bundle.passedBy.push(account.userKey);
    bundle.assignedTo = optionalBody('approverUserKey');
    return BundleEvent.advanced;
  }),
  'POST request/reassignRequestInWorkflow': decision(({ bundle }, { optionalBody }) => {
    bundle.assignedTo = optionalBody('approverUserKey') || undefined;
    return BundleEvent.reassigned;
  }),
  'POST request/returnRequestToSubmitter': decision(({ bundle }) => {
    bundle.isReturned = true;
    return BundleEvent.returned;
  }),
  'POST request/pendingRejectRequest': decision(({ bundle }, { body }) => {
    bundle.isPendingRejection = body<boolean>('isPendingRejection');
    return bundle.isPendingRejection
      ? BundleEvent.pendingRejected
      : BundleEvent.pendingRejectionUndone;
  }),
  'POST request/resubmitRequest': inCompany((question) => {
    const { asker, bundle, requests, first } = bundleNamed(question);
    const isOpen = first.status === Status.pending && bundle.isReturned && asker.isOwn(first);
    if (!isOpen) return refusal(TOO_LATE);
    const form = question.optionalBody<SentForm>('requestForm');
    const fault = findFault(first.task, form, question.world.files);
    if (fault) return refusal(fault);

    for (const request of requests) request.form = form;
    bundle.isReturned = false;
    bundle.assignedTo = question.optionalBody('approverUserKey') ?? bundle.assignedTo;
    addToLog(question, bundle, BundleEvent.resubmitted);
    return { hasError: false };
  }),
};

const EVENT_NAMES: Record<BundleEvent, string> = {
  [BundleEvent.submitted]: 'Submitted',
  [BundleEvent.rejected]: 'Rejected',
  [BundleEvent.canceled]: 'Canceled',
  [BundleEvent.approved]: 'Approved',
  [BundleEvent.pendingRejected]: 'Pending Rejected',
  [BundleEvent.pendingRejectionUndone]: 'Pending Rejection Undone',
  [BundleEvent.returned]: 'Returned',
  [BundleEvent.resubmitted]: 'Resubmitted',
  [BundleEvent.advanced]: 'Advanced',
  [BundleEvent.reassigned]: 'Reassigned',
};

const stateOf = ({ step, isReturned, isPendingRejection }: Bundle, { status }: StoredRequest) => ({
  status,
  isPendingRejection,
  isReturnedToSubmitter: isReturned,
  currentRequestWorkflowStepOrder: step,
});

function bundleNamed(question: CompanyQuestion, where: 'query' | 'body' = 'body') {
  const asker = requestViewer(question);
  const key = question[where]('RequestBundleKey');
  const requests = asker.book.requests.filter(
    (request) => request.bundleKey === key && (asker.isApprover || asker.isOwn(request)),
  );
  const bundle = asker.book.bundles.get(key);
  const [first] = requests;
  if (!bundle || !first) throw new Refusal(404);
  return { asker, bundle, requests, first };
}

const TOO_LATE = 'Somebody else has dealt with this request.';

/** These calls refuse with "200 OK". */
const refusal = (error: string) => ({ hasError: true, error });

/** Whoever is late, or thinks of another step, changes nothing. */
function decision(
  decide: (named: ReturnType<typeof bundleNamed>, question: CompanyQuestion) => BundleEvent,
) {
  return inCompany((question) => {
    const named = bundleNamed(question);
    const { asker, bundle, first } = named;
    const step = question.optionalBody<number>('currentWorkflowStepOrdinal') ?? bundle.step;
    if (!mayDecide(asker, first) || step !== bundle.step) return refusal(TOO_LATE);
    addToLog(question, bundle, decide(named, question));
    return { hasError: false };
  });
}

/** With the note that came along. */
export function addToLog(question: CompanyQuestion, bundle: Bundle, event?: BundleEvent) {
  const { account, optionalBody } = question;
  bundle.log.push({
    at: requestViewer(question).now,
    userName: `${account.firstName} ${account.lastName}`,
    event,
    note: optionalBody('note') || optionalBody('BundleNote') || undefined,
  });
}
