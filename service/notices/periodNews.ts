import type { Asked } from '../calls/asked.ts';
import { type Company, shortDate } from '../hospital/companies.ts';
import { periodBookOf, stageAt } from '../selfScheduling/periodBook.ts';
import { type News, NoticeType } from './noticeBook.ts';

/** Everybody who may schedule themselves is told when a period opens, and when it closes. */
export function selfSchedulingNews({ rota, today, now, company, ...asker }: Asked): News[] {
  if (!asker.isSelfScheduling || !asker.ownStaff) return [];
  return periodBookOf(rota, today).periods.flatMap((period): News[] => {
    const { periodKey, unit, start, end, opens, closes, firstStage } = period;
    const stage = stageAt(period, now);
    if (stage === 'upcoming' || stage === firstStage) return [];
    const isOpen = stage === 'open';
    const days = `${shortDate(start, company)} - ${shortDate(end, company)}, ${end.slice(0, 4)}`;
    return [
      {
        id: [periodKey, stage, isOpen ? opens : closes].join(' '),
        type: isOpen ? NoticeType.selfSchedulingOpened : NoticeType.selfSchedulingClosed,
        title: `Self Scheduling ${isOpen ? 'Opened' : 'Closed'}`,
        subtitle: `${unit}: ${days}`,
        about: {
          SchedulePeriodKey: periodKey,
          ScheduleViewAbbreviation: unit,
          SchedulePeriodDateRangeString: days,
          SchedulePeriodCloseDateString: shortDate(closes.slice(0, 10), company),
          SchedulePeriodCloseTimeString: clockTime(closes, company),
        },
      },
    ];
  });
}

const clockTime = (wallText: string, { timeFormat }: Company) =>
  new Date(`${wallText}Z`).toLocaleTimeString(timeFormat === 'H:mm' ? 'en-GB' : 'en-US', {
    timeStyle: 'short',
    timeZone: 'UTC',
  });
