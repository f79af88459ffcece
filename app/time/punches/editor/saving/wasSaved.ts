import type { WithGaps } from 'app/foundation/records';
import type { ManagedTimePunch } from '../../managedPunches';
import type { PunchBody } from './toPunchBody';

/**
 * Whether a punch whose answer was lost is among those that the service has now. Undefined: nobody can
 * tell, as the list looked like that before, or as the service may have changed what was sent.
 */
export function wasSaved(
  body: PunchBody,
  before: WithGaps<ManagedTimePunch> | undefined,
  now: WithGaps<ManagedTimePunch>,
): boolean | undefined {
  if (!before) return undefined;
  const isSaved = isAmong(body, before.items, now.items);
  // What can't be shown since then may be this one: sent again, there would be two.
  return isSaved || now.missing <= before.missing ? isSaved : undefined;
}

function isAmong(
  body: PunchBody,
  before: readonly ManagedTimePunch[],
  now: readonly ManagedTimePunch[],
): boolean | undefined {
  const added = now.filter((punch) => !before.some((one) => isSameRecord(one, punch)));
  if (added.some((punch) => isAsSent(body, punch))) return true;

  const isSent = (punch: ManagedTimePunch) =>
    (punch.TimePunchEventRequestKey ?? undefined) === body.TimePunchEventRequestKey &&
    punch.TimePunchEventKey === body.TimePunchEventKey &&
    (body.TimePunchEventKey ?? body.TimePunchEventRequestKey) !== undefined;
  const isThere = (list: readonly ManagedTimePunch[]) =>
    list.some((punch) => isSent(punch) && isAsSent(body, punch));
  if (!isThere(now)) return added.length > 0 ? undefined : false;
  return isThere(before) ? undefined : true;
}

const isSameRecord = (one: ManagedTimePunch, other: ManagedTimePunch) =>
  one.TimePunchEventKey === other.TimePunchEventKey &&
  one.TimePunchEventRequestKey === other.TimePunchEventRequestKey;

const isAsSent = (body: PunchBody, punch: ManagedTimePunch) =>
  toMinute(punch.EffectiveStartDateTimeLocal) === toMinute(body.EffectiveStartDateTimeLocal) &&
  toMinute(punch.EffectiveEndDateTimeLocal) === toMinute(body.EffectiveEndDateTimeLocal) &&
  punch.TimePunchTask?.TaskKey === body.TimeClockTaskKey &&
  punch.IsStruck === (body.IsStruck ?? false) &&
  (punch.Note ?? '').trim() === (body.Note ?? '').trim();

const toMinute = (time?: string | null) => time?.slice(0, 'YYYY-MM-DDTHH:mm'.length) ?? '';
