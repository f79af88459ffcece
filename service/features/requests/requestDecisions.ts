import { type CompanyQuestion, type Endpoints, inCompany } from '../../calls/endpoint.ts';
import { mayDecide } from '../../requests/bundleRules.ts';
import { BundleEvent } from '../../requests/bundles.ts';
import { putOnSchedule } from '../../requests/putOnSchedule.ts';
import { takeOff } from '../../requests/removals.ts';
import { bundleOf, RequestType, Status, type StoredRequest } from '../../requests/requestBook.ts';
import { olderRequestItem, olderTask } from '../../requests/requestRecords.ts';
import { requestViewer } from '../../requests/requestViewer.ts';
import { Refusal } from '../../web/answer.ts';
import { addToLog } from './requestBundles.ts';

/** A single request, and what approvers and those who sent it do with it. */
export const requestDecisions: Endpoints = {
  'GET request': inCompany((question) => {
    const { company, book, isApprover, isOwn } = requestViewer(question);
    const [request] = requestsNamed(question, question.query('RequestKey'));
    if (!request) throw new Refusal(404);
    const isPending = request.status === Status.pending;
    const canDecide = isPending && isApprover && !isOwn(request);
    return {
      ...olderRequestItem(request, book),
      RequestStatusDescription: DESCRIPTIONS[request.status],
      Note: request.notes.join('<br>'),
      StatCredit: request.credit,
      TimeDisplayFormat: company.timeFormat === 'H:mm' ? '24-Hour' : '12-Hour',
      Task: { ...olderTask(request.task, request), Extension: '4120' },
      StaffMemberPhoneNumbers: [{ Type: 'Mobile', Number: '555-0117', IsBaseNumber: true }],
      IsStruck: false,
      ScheduleViews: [],
      IsTaskShiftActive: true,
      IsUserRequestApprover: canDecide,
      CurrentUserCanViewScheduleViews: true,
      CurrentUserCanApproveOrRejectRequest: canDecide,
      CurrentUserCanApproveAndNotifyRequest: canDecide,
      CurrentUserCanUndoRequest: isPending && isOwn(request),
      CurrentUserCanAddNotes: isPending,
      ...request.details,
    };
  }),

  'POST request/approve': inCompany((question) => {
    for (const request of toDecide(question, BundleEvent.approved)) {
      const { rota } = requestViewer(question);
      request.status = Status.approved;
      if (request.type === RequestType.waitlist) request.type = RequestType.add;
      if (request.shift) takeOff(rota, request.shift);
      else putOnSchedule(rota, request);
    }
  }),
  'POST request/reject': inCompany((question) => {
    for (const request of toDecide(question, BundleEvent.rejected)) request.status = Status.denied;
  }),
  'POST request/undo': inCompany((question) => {
    for (const request of openOnes(question, BundleEvent.canceled)) {
      request.status = Status.canceled;
    }
  }),
  'POST request/removeFromWaitlist': inCompany((question) => {
    for (const request of openOnes(question)) {
      if (request.type === RequestType.waitlist) request.status = Status.canceled;
    }
  }),
  'POST request/addRequestNote': inCompany((question) => {
    const { account, body } = question;
    const [request] = requestsNamed(question, body('RequestKey'));
    request?.notes.push(`${account.firstName} ${account.lastName}: ${body('Note')}`);
    return request?.notes.join('<br>');
  }),
};

const DESCRIPTIONS = {
  [Status.pending]: 'Pending Approval',
  [Status.approved]: 'Approved',
  [Status.denied]: 'Denied',
  [Status.canceled]: 'Canceled',
};

/** One request by its key, or all of a bundle. */
function requestsNamed(question: CompanyQuestion, key?: string, bundleKey?: string) {
  const { book, isApprover, isOwn } = requestViewer(question);
  const named = book.requests.filter(
    (request) =>
      (isApprover || isOwn(request)) &&
      (key ? request.requestKey === key : bundleKey && request.bundleKey === bundleKey),
  );
  if (!named.length) throw new Refusal(404);
  return named;
}

/** Those that can still be decided or taken back; a bundle notes what becomes of it. */
function openOnes(question: CompanyQuestion, event?: BundleEvent): StoredRequest[] {
  const { optionalBody } = question;
  const named = requestsNamed(
    question,
    optionalBody('RequestKey'),
    optionalBody('RequestBundleKey'),
  );
  const open = named.filter(({ status }) => status === Status.pending);
  // Somebody else was faster.
  const [first] = open;
  if (!first) throw new Refusal(409);
  const bundle = bundleOf(requestViewer(question).book, first);
  if (bundle && event) addToLog(question, bundle, event);
  return open;
}

function toDecide(question: CompanyQuestion, event: BundleEvent): StoredRequest[] {
  const asker = requestViewer(question);
  if (!asker.isApprover) throw new Refusal(403);
  const key = question.optionalBody('RequestBundleKey');
  const first = asker.book.requests.find(({ bundleKey }) => key && bundleKey === key);
  if (first && !mayDecide(asker, first)) throw new Refusal(409);
  return openOnes(question, event);
}
