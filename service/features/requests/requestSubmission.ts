import { type CompanyQuestion, type Endpoints, inCompany } from '../../calls/endpoint.ts';
import { dateOf, dayNumber } from '../../hospital/days.ts';
import type { StaffMember } from '../../hospital/staff.ts';
import type { Task } from '../../hospital/tasks.ts';
import { conflictsOf, isWaitedFor, kindOf, type Reason } from '../../requests/days.ts';
import { askForRemoval } from '../../requests/removals.ts';
import { staffOrRefuse } from '../../requests/requestableStaff.ts';
import { requestableTasks } from '../../requests/requestableTasks.ts';
import {
  addRequest,
  addSingleRequest,
  type NewRequest,
  nextBundleKey,
  RequestType,
} from '../../requests/requestBook.ts';
import { olderTask } from '../../requests/requestRecords.ts';
import { type RequestViewer, requestViewer } from '../../requests/requestViewer.ts';
import { findFault, type SentForm } from '../../requests/sentForm.ts';
import { timesOn } from '../../schedule/planShift.ts';
import { olderStaffMember } from '../../schedule/records.ts';
import { Refusal } from '../../web/answer.ts';

/** What "mobileRequest/addRequest" is sent as `RequestType`. */
const REMOVE = 1;
const WAITLIST = 2;

/** One person's wish for some days. */
type Wish = {
  staff: StaffMember;
  task: Task;
  days: CheckedDay[];
  startTime?: string;
  endTime?: string;
  credit?: string;
  note?: string;
  form?: SentForm;
  isBundled: boolean;
  /** The user key of the approver who decides first, where the person has chosen one. */
  assignedTo?: string;
};
type CheckedDay = { date: string; reasons: Reason[]; isFull: boolean; isSplitting: boolean };

export const requestSubmission: Endpoints = {
  'POST mobileRequest/addRequest': inCompany((question) => {
    const kind = question.body<number>('RequestType');
    if (kind === REMOVE) {
      const counts = askForRemoval(question) ? { Submitted: 1 } : { Conflict: 1 };
      return { Counts: { ...NO_COUNTS, ...counts }, Data: [] };
    }
    const wish = readWish(question, requestViewer(question));
    if (kind === WAITLIST) return keep(question, wish);

    const { days } = wish;
    const conflicts = days.filter(({ reasons }) => reasons.length);
    const full = days.filter(({ isFull }) => isFull);
    const isOnlyDayFull = days.length === 1 && full.length === 1;
    if (conflicts.length || (full.length && !isOnlyDayFull)) {
      return checked(wish, { Conflict: conflicts.length, Waitlist: full.length });
    }
    if (isOnlyDayFull) return checked(wish);
    const splits = days.filter(({ isSplitting }) => isSplitting).length;
    return splits
      ? { ...checked(wish, { Split: splits }), ...proposal(wish) }
      : keep(question, wish);
  }),
  'POST request': inCompany((question) =>
    keep(question, readWish(question, requestViewer(question))),
  ),
  'POST request/requestSplits': inCompany((question) => {
    const RequestForm = question.optionalBody('RequestForm');
    const wishes = question.body<object[]>('Requests').map((part) => {
      const member = memberOf({ ...part, RequestForm });
      return readWish({ ...question, body: member, optionalBody: member }, requestViewer(question));
    });
    const days = wishes.flatMap((wish) => wish.days);
    const Conflict = days.filter(({ reasons }) => reasons.length).length;
    // One part in conflict holds up all: the person decides about the others.
    const answer = Conflict ? checked : (wish: Wish) => keep(question, wish);
    const answers = wishes.map((wish) => answer(wish));
    const Counts = { ...NO_COUNTS, Submitted: days.length, Conflict };
    return { ...answers[0], Counts, Data: answers.flatMap(({ Data }) => Data) };
  }),
};

const memberOf =
  (part: Record<string, unknown>) =>
  <T>(name: string) =>
    part[name] as T;

function readWish({ body, optionalBody, world }: CompanyQuestion, asker: RequestViewer): Wish {
  const staff = staffOrRefuse(asker, body('StaffMemberKey'));
  const taskKey = body('TaskKey');
  const task = requestableTasks(asker.rota).find((one) => one.taskKey === taskKey);
  const dates = datesOf(
    optionalBody<string[]>('SelectedDates') ?? [],
    optionalBody('StartDate'),
    optionalBody('EndDate'),
  );
  if (!task) throw invalid('TaskKey', 'Select a task');
  if (!dates.length) throw invalid('SelectedDates', 'Select at least one date');
  const form = optionalBody<SentForm>('RequestForm');
  const fault = findFault(task, form, world.files);
  if (fault) throw invalid('RequestForm', fault);
  const { book, today } = asker;
  return {
    staff,
    task,
    days: dates.map((date) => ({
      date,
      reasons: conflictsOf(book, { staff, task, date, today }),
      isFull: isWaitedFor(kindOf(book, date)),
      isSplitting: kindOf(book, date) === 'splitting',
    })),
    startTime: optionalBody('StartTime'),
    endTime: optionalBody('EndTime'),
    credit: optionalBody('Credit'),
    note: optionalBody('Notes'),
    form,
    isBundled: optionalBody<boolean>('IsBundled') ?? false,
    assignedTo: optionalBody('AssignedApprovalUserKey'),
  };
}

const invalid = (field: string, message: string) =>
  new Refusal(400, { ModelState: { [field]: [message] } });

function datesOf(selected: string[], start?: string, end = start): string[] {
  if (selected.length) return selected.map((date) => date.slice(0, 10));
  if (!start || !end) return [];
  const first = dayNumber(start.slice(0, 10));
  const count = dayNumber(end.slice(0, 10)) - first + 1;
  return Array.from({ length: count }, (_, index) => dateOf(first + index));
}

/** From now on it is in everyone's lists. Days in conflict are left out, unless the person may ask for those too. */
function keep(question: CompanyQuestion, wish: Wish) {
  const { book, mayBypassRules, now } = requestViewer(question);
  const { staff, task, days, credit, note, form, assignedTo, startTime, endTime } = wish;
  const isBlocked = ({ reasons }: CheckedDay) => reasons.length > 0 && !mayBypassRules;
  const kept = days.filter((day) => day.isFull || !isBlocked(day));
  const bundleKey = nextBundleKey(book);
  const add = (request: NewRequest) =>
    wish.isBundled ? addRequest(book, { ...request, bundleKey }) : addSingleRequest(book, request);
  for (const { date, isFull, reasons } of kept) {
    add({
      staff,
      task,
      date,
      credit,
      form,
      assignedTo,
      ...timesOn(date, startTime, endTime),
      submitted: now,
      sentBy: question.account.userKey,
      type: isFull ? RequestType.waitlist : RequestType.add,
      notes: note ? [note] : [],
      isConflict: reasons.length > 0,
    });
  }
  return checked(wish, { Conflict: days.filter(isBlocked).length });
}

const NO_COUNTS = { Submitted: 0, Waitlist: 0, Conflict: 0, Split: 0 };

function checked({ staff, task, days, startTime, endTime }: Wish, counts = {}) {
  return {
    Counts: { ...NO_COUNTS, Submitted: days.length, ...counts },
    Data: days.map(({ date, reasons, isFull }) => {
      const { start, end } = timesOn(date, startTime, endTime);
      return {
        Date: `${date}T00:00:00`,
        Task: olderTask(task, { start, end }),
        StartDateTimeLocal: start,
        EndDateTimeLocal: end,
        IsWaitlist: isFull,
        IsConflict: reasons.length > 0,
        Error: null,
        ConflictData: reasons,
      };
    }),
    ConflictStaffMembers: [olderStaffMember(staff)],
    ConflictTasks: [olderTask(task)],
    ConflictScheduleEntryDisplayNames: {},
  };
}

/** How the schedule would look, and what to send back to have it so. */
function proposal({ staff, task, days, startTime, endTime, note }: Wish) {
  return {
    FutureSchedule: days.map(({ date, isSplitting }, index) => ({
      Date: `${date}T00:00:00`,
      StartTime: startTime,
      EndTime: endTime,
      Task: olderTask(task, { start: startTime, end: endTime }),
      RequestTriggeringSplit: isSplitting,
      RequestFromSplit: false,
      NewPendingRequest: true,
      DisplayKey: String(index),
    })),
    RequestSubmissionData: days.map(({ date }) => ({
      StartDate: date,
      EndDate: date,
      StaffMemberKey: staff.staffKey,
      TaskKey: task.taskKey,
      StartTime: startTime,
      EndTime: endTime,
      Notes: note,
    })),
  };
}
