import type { CompanyQuestion } from '../calls/endpoint.ts';
import type { Shift } from '../hospital/shifts.ts';
import { type ClockViewer, clockViewer } from './clockViewer.ts';
import { momentsOf } from './companyClock.ts';
import { addPunch, addPunchRequest, type PunchFacts } from './punchBook.ts';

/** How somebody answers which of the two it was, for a time that came twice. */
const Dst = { unset: 0, before: 1, after: 2 } as const;

type DstOptions = { StartDstSelection?: number; EndDstSelection?: number };

const refused = (Errors: string[], ambiguous?: { start: boolean; end: boolean }) => ({
  Status: 'Error',
  Errors,
  DstValidationErrors: ambiguous && {
    IsStartTimeAmbiguous: ambiguous.start,
    IsEndTimeAmbiguous: ambiguous.end,
  },
});

/** Puts a punch right, or adds one. Without the right to decide it waits for somebody who has it. */
export function savePunch(question: CompanyQuestion, shift: Shift) {
  const viewer = clockViewer(question);
  const { optionalBody } = question;
  const zone = viewer.company.ianaTimeZone;
  const dst = optionalBody<DstOptions>('DstOptions') ?? {};
  const start = readTime(optionalBody('EffectiveStartDateTimeLocal'), zone, dst.StartDstSelection);
  const end = readTime(optionalBody('EffectiveEndDateTimeLocal'), zone, dst.EndDstSelection);

  if (start.isAmbiguous || end.isAmbiguous) {
    return refused([], { start: start.isAmbiguous, end: end.isAmbiguous });
  }
  if (start.isSkipped || end.isSkipped) return refused(['The clocks skip this time.']);
  if (!start.moment) return refused(['A time punch needs a start.']);
  if (end.moment && end.moment <= start.moment) return refused(['The end is before the start.']);

  keep(question, viewer, shift, readFacts(question, viewer, start.moment, end.moment));
  return { Status: 'Success', Errors: [] };
}

function readFacts(
  { optionalBody }: CompanyQuestion,
  { book: { rules } }: ClockViewer,
  start: string,
  end?: string,
): Partial<PunchFacts> {
  const placeKey = optionalBody('LocationKey');
  const mealBreakOverrideKey = optionalBody<number>('MealBreakOverrideKey');
  return {
    start,
    end,
    task: rules.timeTasks.find(({ taskKey }) => taskKey === optionalBody('TimeClockTaskKey')),
    reasonCodeKey: optionalBody<number>('ReasonCodeKey'),
    note: optionalBody('Note'),
    clockInNote: optionalBody('ClockInNote'),
    clockOutNote: optionalBody('ClockOutNote'),
    isStruck: optionalBody<boolean>('IsStruck') ?? false,
    attestationMessageKey: optionalBody<number>('TimePunchAttestationMessageKey'),
    // What isn't sent stays as it was.
    ...(placeKey && { place: rules.places.find(({ locationKey }) => locationKey === placeKey) }),
    ...(mealBreakOverrideKey && { mealBreakOverrideKey }),
  };
}

function keep(
  { optionalBody }: CompanyQuestion,
  { book, isApprover, now }: ClockViewer,
  shift: Shift,
  facts: Partial<PunchFacts>,
) {
  const requestKey = optionalBody<number>('TimePunchEventRequestKey');
  const request = book.requests.find((one) => one.requestKey === requestKey);
  const punchKey = request?.punchKey ?? optionalBody<number>('TimePunchEventKey');
  const punch = book.punches.find((one) => one.punchKey === punchKey);
  const who = { staff: shift.staff, shift, created: now };

  if (isApprover) {
    if (request) book.requests.splice(book.requests.indexOf(request), 1);
    Object.assign(punch ?? addPunch(book, who), facts);
  } else if (request) {
    Object.assign(request, facts);
  } else {
    addPunchRequest(book, { isStruck: false, ...factsOf(punch), ...facts, ...who, punchKey });
  }
}

const factsOf = (punch?: PunchFacts) =>
  punch && { place: punch.place, mealBreakOverrideKey: punch.mealBreakOverrideKey };

function readTime(text: string | undefined, zone: string, selection: number = Dst.unset) {
  const moments = text ? momentsOf(text, zone) : [];
  const isTwice = moments.length > 1;
  return {
    moment: isTwice ? moments[selection === Dst.after ? 1 : 0] : moments[0],
    isAmbiguous: isTwice && selection === Dst.unset,
    isSkipped: Boolean(text) && moments.length === 0,
  };
}
