import { ENCOUNTER_DEFAULT_ROOM_ASSIGNMENT_PREFIX, scheduleFormatters } from 'app/kit';
import type { DailyLine } from '../data/dailySchedule';

type Look = { timeFormat: string; pluralTerm: string };

const BOTH_TIMES = { ShowStartTime: true, ShowEndTime: true };

/** The hours of a case, or that nothing is booked. */
export const describeWhen = (
  line: DailyLine,
  { timeFormat, pluralTerm }: Look,
  isAlwaysShowingMinutes = false,
): string =>
  'encounterKey' in line
    ? scheduleFormatters.formatGenericTimeRange(
        line.start,
        line.end,
        BOTH_TIMES,
        '',
        timeFormat,
        isAlwaysShowingMinutes,
      )
    : `${ENCOUNTER_DEFAULT_ROOM_ASSIGNMENT_PREFIX} ${pluralTerm}`;
