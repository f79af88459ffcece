import { Answered } from 'app/answers';
import type { ReactNode } from 'react';
import type { DailySchedule } from './data/dailySchedule';
import type { DailyDay } from './data/useDailySchedule';
import { LateSpinner } from './LateSpinner';

type DayContentProps = { day: DailyDay; children: (schedule: DailySchedule) => ReactNode };

/** The day's people, or why they aren't there. */
export const DayContent = ({ day, children }: DayContentProps) => (
  <Answered query={day.content} whileLoading={<LateSpinner />}>
    {children}
  </Answered>
);
