import { asked } from '../calls/asked.ts';
import type { CompanyQuestion } from '../calls/endpoint.ts';
import { keyOf } from '../hospital/keys.ts';
import type { Shift } from '../hospital/shifts.ts';
import { planShift } from '../schedule/planShift.ts';
import { Refusal } from '../web/answer.ts';
import { isOpenAt, periodBookOf } from './periodBook.ts';
import { hasRoom, needsApproval, ownShifts, placeOf } from './places.ts';

const FIRST_CLAIMED_KEY = 700_000_000;

/** What "200 OK" says of a claim that nobody gets. */
type Refused = { error: string };
const refused = (error: string): Refused => ({ error });

/** Who schedules themselves, and the period that they ask about. */
export function selfScheduler(question: CompanyQuestion) {
  const viewer = asked(question);
  const { rota, today, now, ownStaff, isSelfScheduling } = viewer;
  const book = periodBookOf(rota, today);

  function periodNamed(key: string) {
    const period = book.periods.find(({ periodKey }) => periodKey === key);
    if (!period) throw new Refusal(404, { error: 'There is no such period.' });
    return period;
  }

  /** The day and the period of a change. */
  function openDay() {
    const period = periodNamed(question.query('ScheduleViewPeriodKey'));
    const date = question.query('Date');
    if (!ownStaff || !isSelfScheduling) {
      throw new Refusal(403, { error: 'You may not schedule yourself.' });
    }
    if (!isOpenAt(period, now)) {
      throw new Refusal(403, { error: `Self scheduling is closed for ${period.unit}.` });
    }
    if (date < period.start || date > period.end) throw new Refusal(400);
    return { period, date, staff: ownStaff };
  }

  return {
    ...viewer,
    book,
    periodNamed,
    isPending: ({ shiftKey }: Shift) => book.pending.has(shiftKey),

    /** Calls are answered one after the other, so that the last place goes to one person only. */
    claim(): Refused | undefined {
      const { period, date, staff } = openDay();
      const task = rota.tasks.find(({ taskKey }) => taskKey === question.query('TaskKey'));
      if (!task || task.unit !== period.unit) throw new Refusal(404);

      const place = placeOf(rota, today, task, date);
      if (place.holders.some((one) => one.staff === staff)) {
        return refused('You have this assignment already.');
      }
      if (!hasRoom(place)) return refused('Somebody else was quicker.');
      const { mostPerPerson = Number.POSITIVE_INFINITY } = book.rules;
      if (ownShifts(rota, period, staff).length >= mostPerPerson) return refused('Limit reached');

      book.claims += 1;
      const shiftKey = keyOf('shift', FIRST_CLAIMED_KEY + book.claims);
      rota.shiftsOn(date).push(planShift({ shiftKey, date, staff, task }));
      if (needsApproval(task)) book.pending.add(shiftKey);
      return undefined;
    },
    cancel(): Refused | undefined {
      const { date, staff } = openDay();
      const shifts = rota.shiftsOn(date);
      const key = question.query('ScheduleEntryKey');
      const index = shifts.findIndex((one) => one.shiftKey === key && one.staff === staff);
      if (index < 0) return refused('You no longer have this assignment.');
      shifts.splice(index, 1);
      return undefined;
    },
  };
}

export type SelfScheduler = ReturnType<typeof selfScheduler>;
