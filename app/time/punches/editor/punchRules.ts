import { DozaraDate, getLocalDateOnly } from 'app/foundation/dates';
import { findOnly, type WithGaps } from 'app/foundation/records';
import { TimeClockTabAccessType, TimePunchNoteRequirementType } from 'app/foundation/sharedTypes';
import {
  type AttestationMessageKey,
  type ClockTask,
  type EditTimePunchEvent,
  isInFuture,
  type WallText,
} from '../../state';
import type { PunchedEntry } from '../routes';

type Text = WallText | string | null | undefined;

/** What the two times of a punch are called, those of its assignment, and where their wheels begin without any. */
export const ENDS = {
  start: {
    field: 'effectiveStartDateTimeLocal',
    planned: 'StartDateTimeLocal',
    name: 'In',
    firstShown: '07:00',
  },
  end: {
    field: 'effectiveEndDateTimeLocal',
    planned: 'EndDateTimeLocal',
    name: 'Out',
    firstShown: '19:00',
  },
} as const;

export type PunchEnd = keyof typeof ENDS;

/**
 * Another day, at the time of day that it has, or else at that of the assignment. Where that has none either, the
 * person still has to choose it.
 */
export function onDay(time: Text, day: string, planned?: Text): WallText {
  const timeOfDay = getTimeOfDay(time) ?? getTimeOfDay(planned);
  return (timeOfDay ? `${day}T${timeOfDay}:00` : day) as WallText;
}

/** Another time of day, such as "7:05", on the day that it has, or else on that of the next one given. */
export function atTime(timeText: string, ...times: [Text, ...Text[]]): WallText {
  const [hours = '', minutes = ''] = timeText.split(':');
  const day = getLocalDateOnly(times.find(Boolean) ?? '');
  return `${day}T${hours.padStart(2, '0')}:${minutes.padStart(2, '0')}:00` as WallText;
}

/** Such as "07:05". */
export const getTimeOfDay = (time: Text): string | undefined => time?.split('T')[1]?.slice(0, 5);

/** What becomes of a punch's task on a day that allows these. Undefined: it stays. */
export function findTaskChange(
  task: EditTimePunchEvent['timeClockTask'],
  allowed: WithGaps<ClockTask>,
): Pick<EditTimePunchEvent, 'timeClockTask'> | undefined {
  if (!task) {
    const only = findOnly(allowed);
    return only && { timeClockTask: only };
  }
  const { items, missing } = allowed;
  // It may be the one that can't be shown.
  const mayStay = items.length === 0 || missing > 0;
  const isAllowed = mayStay || items.some(({ TaskKey }) => TaskKey === task.TaskKey);
  return isAllowed ? undefined : { timeClockTask: undefined };
}

/** Whoever agreed to one text hasn't agreed to that of another task. Undefined: all stays as it is. */
export function findAttestationChange(
  punch: EditTimePunchEvent,
  /** Of the punch's task. */
  messageKey: AttestationMessageKey | undefined,
  loaded: EditTimePunchEvent,
): Pick<EditTimePunchEvent, 'timePunchAttestationMessageKey'> | undefined {
  const { timePunchAttestationMessageKey: agreedTo, timeClockTask: task } = punch;
  // A text may have been rewritten since somebody agreed to it.
  const isAsLoaded =
    agreedTo === loaded.timePunchAttestationMessageKey &&
    task?.TaskKey === loaded.timeClockTask?.TaskKey;
  if (!agreedTo || isAsLoaded || agreedTo === messageKey) return undefined;
  return { timePunchAttestationMessageKey: undefined };
}

/** Why a punch can't be sent by somebody who may not plan ahead. The company's clocks decide. */
export function refuseFuture(
  punch: EditTimePunchEvent,
  company: { IanaTimeZone: string },
): string | undefined {
  const isLater = ({ field }: (typeof ENDS)[PunchEnd]) => {
    const time = punch[field];
    return Boolean(time) && isInFuture(time as WallText, company);
  };
  const verbs = [isLater(ENDS.start) && 'start', isLater(ENDS.end) && 'end'].filter(Boolean);
  if (!verbs.length) return undefined;
  return `Unauthorized to make time punches that ${verbs.join(' or ')} in the future`;
}

export const isNoteRequired = (
  company: { TimePunchNoteRequirementTypeKey?: TimePunchNoteRequirementType },
  profile?: { TimeClockTabAccessTypeKey: TimeClockTabAccessType } | null,
): boolean => {
  const { TimePunchNoteRequirementTypeKey: requirement } = company;
  if (requirement === TimePunchNoteRequirementType.All) return true;
  return (
    requirement === TimePunchNoteRequirementType.UsersOnly &&
    [
      TimeClockTabAccessType.AddEditIndividual,
      TimeClockTabAccessType.AddEditIndividualAdmin,
    ].includes(profile?.TimeClockTabAccessTypeKey ?? TimeClockTabAccessType.None)
  );
};

/** Whether each end is so far from the planned time that it needs a note of its own. */
export function findClockNotesRequired(
  { effectiveStartDateTimeLocal: start, effectiveEndDateTimeLocal: end }: EditTimePunchEvent,
  entry: Pick<PunchedEntry, 'StartDateTimeLocal' | 'EndDateTimeLocal' | 'TimeClockNoteThresholds'>,
) {
  const limits = entry.TimeClockNoteThresholds ?? {};
  return {
    isClockInNoteRequired: isFarOff(
      minutesBetween(entry.StartDateTimeLocal, start),
      limits.EarlyClockInThreshold,
      limits.LateClockInThreshold,
    ),
    isClockOutNoteRequired: isFarOff(
      minutesBetween(entry.EndDateTimeLocal, end),
      limits.EarlyClockOutThreshold,
      limits.LateClockOutThreshold,
    ),
  };
}

const isFarOff = (minutes: number, early = 0, late = 0): boolean =>
  (early > 0 && -minutes > early) || (late > 0 && minutes > late);

const minutesBetween = (planned: Text, time: Text): number =>
  planned && time && getTimeOfDay(time)
    ? (new DozaraDate(time).wallTime - new DozaraDate(planned).wallTime) / 60_000
    : 0;

/** What this punch has to say before it can be sent: only what the form shows. */
export interface Requirements {
  isReasonCodeRequired: boolean;
  isNoteRequired: boolean;
  isClockInNoteRequired: boolean;
  isClockOutNoteRequired: boolean;
  isLocationRequired: boolean;
}

/** What the punch still needs before it can be sent: the first that is missing, as the rows of the form stand. */
export function findMissing(punch: EditTimePunchEvent, needs: Requirements): string | undefined {
  const { effectiveStartDateTimeLocal: start, effectiveEndDateTimeLocal: end } = punch;
  if (!punch.timeClockTask) return 'Select a time task';
  if (!getTimeOfDay(start)) return 'Select an in time';
  // A day alone is half an end.
  if (end && !getTimeOfDay(end)) return 'Select an out time';
  if (needs.isReasonCodeRequired && !punch.reasonCode) return 'Select a reason code';
  if (needs.isLocationRequired && !punch.location) return 'Select a location';
  if (needs.isNoteRequired && !punch.note) return 'Enter a note';
  if (needs.isClockInNoteRequired && !punch.clockInNote?.trim()) return 'Enter a clock in note';
  if (needs.isClockOutNoteRequired && !punch.clockOutNote?.trim()) return 'Enter a clock out note';
  return undefined;
}
