import { type CompanyQuestion, type Endpoints, inCompany } from '../../calls/endpoint.ts';
import {
  type ChangeTicket,
  isDecided,
  isForDecision,
  publish,
  TICKET_STEPS,
} from '../../requests/changeTickets.ts';
import { type RequestViewer, requestViewer } from '../../requests/requestViewer.ts';
import { planShift } from '../../schedule/planShift.ts';
import { Refusal } from '../../web/answer.ts';

/** Changes to the schedule that others have to agree to, step by step. */
export const changeTickets: Endpoints = {
  'GET request/changeLogWorkflowDetail': inCompany((question) => {
    const { ticket } = ticketNamed(question, question.query('ChangeLogTicketKey'));
    return {
      name: 'Schedule Changes',
      timestamp: stateOf(ticket),
      workflowSteps: TICKET_STEPS.map((step, index) => ({
        promoteNoteRequired: false,
        isPublishStep: false,
        ...step,
        isCurrentStep: !isDecided(ticket) && index === ticket.passed.length,
        rejectNoteRequired: true,
        rejectButtonText: 'Reject',
        claimedByUserName: ticket.passed[index]?.userName,
        dateModifiedUtc: ticket.passed[index]?.at,
      })),
    };
  }),
  'POST request/addChangeLogNote': inCompany((question) => {
    const { ticket } = ticketNamed(question);
    if (isDecided(ticket)) throw new Refusal(409);
    const note = { text: question.body('note'), userName: nameOf(question) };
    ticket.notes.unshift(note);
    return noteRecord(ticket, note);
  }),
  'POST request/promoteChangeLogTicketV2': decision(({ asker, ticket }, { account, world }) => {
    ticket.passed.push({
      userKey: account.userKey,
      userName: `${account.firstName} ${account.lastName}`,
      at: world.clock.now().toISOString().slice(0, 19),
    });
    if (isDecided(ticket)) publish(asker.rota, ticket);
  }),
  'POST request/rejectChangeLogTicketV2': decision(({ ticket }) => {
    ticket.isRejected = true;
  }),
};

export const ticketsFor = (asker: RequestViewer) =>
  asker.book.tickets
    .filter((ticket) => isForDecision(asker, ticket))
    .map((ticket) => ticketRecord(asker, ticket));

function ticketRecord({ rota }: RequestViewer, ticket: ChangeTicket) {
  const { ticketKey, staff, date, after } = ticket;
  const planned = after.map(({ task, note }) =>
    planShift({ shiftKey: '', date, staff, task, note }),
  );
  const toEntry = ({ start, end, task, note }: ReturnType<typeof planShift>) => ({
    scheduleDate: `${date}T00:00:00`,
    scheduleStartTimeDisplay: start,
    scheduleEndTimeDisplay: end,
    taskKey: task.taskKey,
    displayName: null,
    hasNote: note !== undefined,
    taskShiftKey: null,
    notes: note ?? null,
  });
  return {
    changeLogTicketKey: ticketKey,
    scheduleDate: `${date}T00:00:00`,
    submittedTimestampLocal: ticket.submitted,
    staffKey: staff.staffKey,
    isEditable: true,
    existingSchedule: rota
      .shiftsOn(date)
      .filter((shift) => shift.staff === staff)
      .map(toEntry),
    newSchedule: planned.map(toEntry),
    notes: ticket.notes.map((note) => noteRecord(ticket, note)),
  };
}

const noteRecord = ({ ticketKey }: ChangeTicket, note: ChangeTicket['notes'][number]) => ({
  changeLogTicketKey: ticketKey,
  note: note.text,
  createdByUserName: note.userName,
});

/** Changes with every decision: whoever decides says by it what they have seen. */
const stateOf = ({ passed, isRejected }: ChangeTicket) =>
  `${passed.length}${isRejected ? ' rejected' : ''}`;

const nameOf = ({ account }: CompanyQuestion) => `${account.firstName} ${account.lastName}`;

function ticketNamed(question: CompanyQuestion, key = question.body('changeLogTicketKey')) {
  const asker = requestViewer(question);
  const ticket = asker.book.tickets.find(({ ticketKey }) => ticketKey === String(key));
  if (!ticket || !asker.isApprover) throw new Refusal(404);
  return { asker, ticket };
}

/** These calls refuse with "200 OK". A note that comes along is kept with the others. */
function decision(
  decide: (named: ReturnType<typeof ticketNamed>, question: CompanyQuestion) => void,
) {
  return inCompany((question) => {
    const named = ticketNamed(question);
    const { asker, ticket } = named;
    if (!isForDecision(asker, ticket) || question.body('timestamp') !== stateOf(ticket)) {
      return { hasError: true, message: 'Ticket was changed by someone else' };
    }
    const text = question.optionalBody('approvalNote')?.trim();
    if (text) ticket.notes.unshift({ text, userName: nameOf(question) });
    decide(named, question);
    return { hasError: false, message: null };
  });
}
