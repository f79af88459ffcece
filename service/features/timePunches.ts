import { type CompanyQuestion, type Endpoints, inCompany } from '../calls/endpoint.ts';
import { olderTask } from '../timeClock/clockRecords.ts';
import { clockViewer } from '../timeClock/clockViewer.ts';
import { editedPunch, managedPunches } from '../timeClock/managedPunches.ts';
import { ATTESTATION_MESSAGE_KEY } from '../timeClock/punchBook.ts';
import { savePunch } from '../timeClock/savePunch.ts';
import { Refusal } from '../web/answer.ts';

/** The punches of an assignment, and putting them right. */
export const timePunches: Endpoints = {
  'GET managetimepunch/punches': inCompany((question) => {
    const shift = shiftOrRefuse(question, question.query('ScheduleKey'));
    return managedPunches(clockViewer(question), shift, shift.staff);
  }),
  'GET managetimepunches/getAttestationMessage': inCompany(attestationMessage),
  'GET managetimepunches/getTimePunchAttestationMessage': inCompany(attestationMessage),
  'POST managetimepunches/attestAllScheduleEntryTimePunches': inCompany((question) => {
    const shift = shiftOrRefuse(question, question.body('ScheduleEntryKey'));
    const { book } = clockViewer(question);
    const attestationMessageKey = question.optionalBody<number>('TimePunchAttestationMessageKey');
    for (const one of [...book.punches, ...book.requests]) {
      if (one.shift === shift) one.attestationMessageKey = attestationMessageKey;
    }
  }),
  'GET managetimepunches/timePunch': inCompany((question) => {
    const { optionalQuery } = question;
    const shift = shiftOrRefuse(question, question.query('ScheduleKey'));
    const viewer = clockViewer(question);
    const requestKey = Number(optionalQuery('TimePunchEventRequestKey'));
    const punchKey = Number(optionalQuery('TimePunchEventKey'));
    const found =
      viewer.book.requests.find((one) => one.requestKey === requestKey) ??
      viewer.book.punches.find((one) => one.punchKey === punchKey);
    if (!found && (requestKey || punchKey)) throw new Refusal(404);
    // For a missing punch the shift tells when it should have been.
    const { toMoment } = viewer;
    const planned = {
      start: shift.start && toMoment(shift.start),
      end: shift.end && toMoment(shift.end),
      isStruck: false,
    };
    const isAdd = optionalQuery('IsAdd') === 'true';
    return editedPunch(viewer, shift, found ?? (isAdd ? undefined : planned));
  }),
  'GET managetimepunches/getTasks': inCompany((question) => ({
    Data: clockViewer(question).book.rules.timeTasks.map(olderTask),
  })),
  'GET managetimepunches/timeClockReasonCodes': inCompany((question) => {
    const { rules } = clockViewer(question).book;
    return {
      ReasonCodes: rules.reasonCodes.map(({ key, code }) => ({
        Id: key,
        Code: code,
        TimeClockReasonCodeKey: key,
      })),
      IsReasonCodeRequired: rules.isReasonCodeRequired,
    };
  }),
  'POST managetimepunches/modifyTimePunch': inCompany((question) =>
    savePunch(question, shiftOrRefuse(question, question.body('ScheduleEntryKey'))),
  ),
  'POST managetimepunches/discardEdits': inCompany((question) => {
    shiftOrRefuse(question, question.body('ScheduleEntryKey'));
    const { requests } = clockViewer(question).book;
    const key = question.body<number>('TimePunchEventRequestKey');
    const index = requests.findIndex(({ requestKey }) => requestKey === key);
    if (index >= 0) requests.splice(index, 1);
    return { Success: index >= 0 };
  }),
};

function attestationMessage(question: CompanyQuestion) {
  return {
    TimePunchAttestationMessageKey: ATTESTATION_MESSAGE_KEY,
    TimePunchAttestationMessage: clockViewer(question).book.rules.attestationMessage,
  };
}

/** Administrators put everybody's punches right, everybody else their own. */
function shiftOrRefuse(question: CompanyQuestion, key: string) {
  const { shiftNamed, ownStaff, isApprover } = clockViewer(question);
  const shift = shiftNamed(key);
  if (!shift) throw new Refusal(404);
  if (shift.staff !== ownStaff && !isApprover) throw new Refusal(403);
  return shift;
}
