import type { EditTimePunchEvent } from 'app/time/state';

type Facts = Partial<EditTimePunchEvent>;

export interface PunchChange {
  /** All that others have put right. */
  made: Facts;
  /** Of these, what the person hadn't put right themselves. */
  untouched: Facts;
}

/** A punch is sent as a whole: what others have put right since its editing began would be taken back. */
export function findChange(
  opened: EditTimePunchEvent,
  edited: EditTimePunchEvent,
  now: EditTimePunchEvent,
): PunchChange | undefined {
  const isSame = (fact: Fact, one: EditTimePunchEvent, other: EditTimePunchEvent) =>
    toText(one[fact]) === toText(other[fact]);
  const made = FACTS.filter((fact) => !isSame(fact, now, opened) && !isSame(fact, now, edited));
  if (!made.length) return undefined;
  const take = (facts: Fact[]): Facts => Object.fromEntries(facts.map((fact) => [fact, now[fact]]));
  return { made: take(made), untouched: take(made.filter((fact) => isSame(fact, edited, opened))) };
}

const FACTS = [
  'effectiveStartDateTimeLocal',
  'effectiveEndDateTimeLocal',
  'timeClockTask',
  'timeClockReasonCodeKey',
  'reasonCode',
  'note',
  'clockInNote',
  'clockOutNote',
  'isStruck',
  'timePunchAttestationMessageKey',
] as const;
type Fact = (typeof FACTS)[number];

const toText = (value: EditTimePunchEvent[Fact]) =>
  String((typeof value === 'object' ? value?.TaskKey : value) || '')
    .trim()
    .replace(SECONDS, '');

/** The form leaves them out, or writes them otherwise than the service. */
const SECONDS = /(?<=^[\d-]+T\d\d:\d\d):[\d.]+Z?$/;
