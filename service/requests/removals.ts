import type { CompanyQuestion } from '../calls/endpoint.ts';
import type { Rota } from '../hospital/hospital.ts';
import type { Shift } from '../hospital/shifts.ts';
import type { Task } from '../hospital/tasks.ts';
import { Refusal } from '../web/answer.ts';
import { staffOrRefuse } from './requestableStaff.ts';
import { removalRulesOf } from './requestableTasks.ts';
import { addSingleRequest, type RequestBook, RequestType, Status } from './requestBook.ts';
import { requestViewer } from './requestViewer.ts';
import { workflowSteps } from './workflows.ts';

const NOTE_REQUIRED = 1;

/** Whoever looks after the operating rooms lets people go without a decision. */
export const isRemovalDecided = ({ unit }: Task) => unit !== 'OR';

export const isRemovalPending = ({ requests }: RequestBook, shift: Shift) =>
  requests.some((request) => request.shift === shift && request.status === Status.pending);

/** Asks for somebody to be taken off a shift. False when that was asked before. */
export function askForRemoval(question: CompanyQuestion): boolean {
  const { body, optionalBody } = question;
  const asker = requestViewer(question);
  const { rota, book, now } = asker;
  const member = staffOrRefuse(asker, body('StaffMemberKey'));
  const date = body('StartDate').slice(0, 10);
  const shift = rota
    .shiftsOn(date)
    .find(({ shiftKey, staff }) => shiftKey === body('ScheduleKey') && staff === member);
  if (!shift) throw new Refusal(404);
  if (isRemovalPending(book, shift)) return false;

  const { staff, task, start, end } = shift;
  const note = optionalBody('Notes')?.trim();
  const assignedTo = optionalBody('AssignedApprovalUserKey');
  const rules = removalRulesOf(task);
  if (rules.removeRequestNoteRequiredType === NOTE_REQUIRED && !note) {
    throw new Refusal(400, { ModelState: { Notes: ['Enter a note'] } });
  }
  const [firstStep] = workflowSteps(question);
  const isAssigned = firstStep?.approvers.some(({ userKey }) => userKey === assignedTo);
  if (rules.isApproverSelectionRequired && !isAssigned) {
    throw new Refusal(400, { ModelState: { AssignedApprovalUserKey: ['Select an approver'] } });
  }

  addSingleRequest(book, {
    ...{ staff, task, date, start, end, shift, assignedTo },
    type: RequestType.remove,
    status: isRemovalDecided(task) ? Status.pending : Status.approved,
    submitted: now,
    sentBy: question.account.userKey,
    notes: note ? [note] : [],
  });
  if (!isRemovalDecided(task)) takeOff(rota, shift);
  return true;
}

/** From now on the shift looks for somebody else. */
export function takeOff({ openShift }: Rota, shift: Shift) {
  shift.staff = openShift;
}
