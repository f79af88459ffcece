import { getLocalDateOnly } from 'app/foundation/dates';
import type { SplitRequest, SubmitRequestResult, SubmittedDay } from '../../state';

type Counts = SubmitRequestResult['Counts'];

/** What the service found, in one sentence. */
export function describeCounts(counts: Counts, isBypassRequestRulesEnabled: boolean): string {
  const { Submitted, Conflict, Waitlist } = counts;
  const overridden =
    Conflict > 0 && isBypassRequestRulesEnabled ? ' which will be overridden on submission' : '';
  return `Of the ${Submitted} submitted requests, ${Conflict} ran into conflicts${overridden}, and ${Waitlist} will put you on a waitlist.`;
}

/** The days that can go on: those that are free, and those that the person waits for. */
export function getSubmittableDays(
  { Data }: SubmitRequestResult,
  isBypassRequestRulesEnabled: boolean,
): SubmittedDay[] {
  return (Data ?? []).filter(
    ({ IsConflict, IsWaitlist }) => isBypassRequestRulesEnabled || !IsConflict || IsWaitlist,
  );
}

/** So many days weren't taken. One that is in conflict is, where the person can wait for it. */
export function countLostDays(
  { Counts, Data }: SubmitRequestResult,
  checked: SubmitRequestResult | undefined,
): number {
  const waitedFor = [...(checked?.Data ?? []), ...(Data ?? [])]
    .filter(({ IsConflict, IsWaitlist }) => IsConflict && IsWaitlist)
    .map(({ Date: date }) => getLocalDateOnly(date));
  return Math.max(0, Counts.Conflict - new Set(waitedFor).size);
}

/** The parts of a split request that fall on days without any conflict. */
export function getSubmittableSplitRequests(
  splitRequests: readonly SplitRequest[],
  { Data }: SubmitRequestResult,
): SplitRequest[] {
  const checkedDays = (Data ?? []).map(({ Date: date }) => getLocalDateOnly(date));
  const blockedDays = (Data ?? []).flatMap((row) =>
    row.IsConflict ? getLocalDateOnly(row.Date) : [],
  );
  return splitRequests.filter(({ StartDate }) => {
    const day = getLocalDateOnly(StartDate);
    return checkedDays.includes(day) && !blockedDays.includes(day);
  });
}
