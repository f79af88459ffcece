import { asked } from '../../calls/asked.ts';
import { type Endpoints, inCompany } from '../../calls/endpoint.ts';
import { dayNumber } from '../../hospital/days.ts';
import type { Shift } from '../../hospital/shifts.ts';
import { scheduleList } from '../../schedule/scheduleItems.ts';

const MAX_LISTED = 7;
const MONTHS_KEPT = 14;

/** The key of a change names its days, such as "2027-03-12 2027-03-14". Each shows what it holds by now. */
export const scheduleChanges: Endpoints = {
  'GET notification/scheduleChangesNotificationEntries': inCompany((question) => {
    const { rota, ownStaff, today } = asked(question);
    const days = question.query('StaffMemberScheduleChangesSnapshotKey').split(' ');
    const isKept = (day: string) => dayNumber(today) - dayNumber(day) < MONTHS_KEPT * 30;
    const kept = days.filter(isKept);
    const shifts = kept.slice(0, MAX_LISTED).map((date) => ({
      date,
      own: rota.shiftsOn(date).filter(({ staff }) => staff === ownStaff),
    }));
    const { tasks } = scheduleList(
      question.company,
      shifts.flatMap(({ own }) => own),
    );
    return {
      snapshot:
        kept.length > 0
          ? {
              scheduleEntryCount: kept.length,
              firstEntryDate: kept[0],
              lastEntryDate: kept.at(-1),
              numberAdditionalDaysAfterMaxToShow: Math.max(kept.length - MAX_LISTED, 0),
            }
          : undefined,
      items: shifts.flatMap(({ date, own }) =>
        own.length > 0 ? own.map(entryRecord) : [{ key: date, date }],
      ),
      tasks,
      calendarMonthsToKeep: MONTHS_KEPT,
    };
  }),
};

const entryRecord = ({ shiftKey, date, task, start, end, note }: Shift) => ({
  key: shiftKey,
  date,
  taskKey: task.taskKey,
  startTime: start,
  endTime: end,
  scheduleEntryNote: note,
});
