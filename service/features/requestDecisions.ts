import { asked } from '../requests/asked.ts';
import { putOnSchedule } from '../requests/putOnSchedule.ts';
import { takeOff } from '../requests/removals.ts';
import { RequestType, Status, type StoredRequest } from '../requests/requestBook.ts';
import { olderRequestItem, olderTask } from '../requests/requestRecords.ts';
import { Refusal } from '../web/answer.ts';
import { type CompanyQuestion, type Endpoints, inCompany } from './feature.ts';

/** A single request, and what approvers and those who sent it do with it. */
export const requestDecisions: Endpoints = {
  'GET request': inCompany((question) => {
    const { company, isApprover, isOwn } = asked(question);
    const [request] = requestsNamed(question, question.query('RequestKey'));
    if (!request) throw new Refusal(404);
    const isPending = request.status === Status.pending;
    const canDecide = isPending && isApprover && !isOwn(request);
    return {
      ...olderRequestItem(request),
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
    for (const request of toDecide(question)) {
      const { rota } = asked(question);
      request.status = Status.approved;
      if (request.shift) takeOff(rota, request.shift);
      else putOnSchedule(rota, request);
    }
  }),
  'POST request/reject': inCompany((question) => {
    for (const request of toDecide(question)) request.status = Status.denied;
  }),
  'POST request/undo': inCompany((question) => {
    for (const request of toTakeBack(question)) request.status = Status.canceled;
  }),
  'POST request/removeFromWaitlist': inCompany((question) => {
    for (const request of toTakeBack(question)) {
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
  const { book, isApprover, isOwn } = asked(question);
  const named = book.requests.filter(
    (request) =>
      (isApprover || isOwn(request)) &&
      (key ? request.requestKey === key : bundleKey && request.bundleKey === bundleKey),
  );
  if (!named.length) throw new Refusal(404);
  return named;
}

function openOnes(question: CompanyQuestion): StoredRequest[] {
  const { optionalBody } = question;
  const named = requestsNamed(
    question,
    optionalBody('RequestKey'),
    optionalBody('RequestBundleKey'),
  );
  const open = named.filter(({ status }) => status === Status.pending);
  // Somebody else was faster.
  if (!open.length) throw new Refusal(409);
  return open;
}

function toDecide(question: CompanyQuestion): StoredRequest[] {
  const { isApprover } = asked(question);
  if (!isApprover) throw new Refusal(403);
  return openOnes(question);
}

/** By whoever sent it, and for the waitlist by an approver too. */
const toTakeBack = openOnes;
