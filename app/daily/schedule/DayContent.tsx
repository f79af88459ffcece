import { FailedBanner, FailedPage, Refreshing } from 'app/kit';
import { describeError } from 'app/session/server';
import type { ReactNode } from 'react';
import type { DailySchedule } from './data/dailySchedule';
import type { DailyDay } from './data/useDailySchedule';
import { LateSpinner } from './LateSpinner';

type DayContentProps = { day: DailyDay; children: (schedule: DailySchedule) => ReactNode };

/** The day's people, or why they aren't there. */
export function DayContent({ day: { content, refresh }, children }: DayContentProps) {
  switch (content.status) {
    case 'none':
      return null;
    case 'loading':
      return <LateSpinner />;
    case 'failed':
      return <FailedPage message={describeError(content.error)} onRetry={refresh} />;
    case 'filled':
      return (
        <>
          {content.error !== undefined && (
            <FailedBanner message={describeError(content.error)} onRetry={refresh} />
          )}
          {children(content.schedule)}
          {content.isRefreshing && <Refreshing />}
        </>
      );
  }
}
