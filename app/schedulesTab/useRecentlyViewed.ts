import { ScheduleService } from 'app/schedule';
import { useNavEvents } from 'app/session/navigation';
import { useCallback, useEffect, useState } from 'react';

/** The keys of the schedules that this person opened last; nothing while the phone's storage is read. */
export function useRecentlyViewed(companyKey: string) {
  const [recentlyViewed, setRecentlyViewed] = useState<string[]>();

  const buildRecentlyViewedData = useCallback(
    () =>
      ScheduleService.getRecentlyViewedSchedules(companyKey).then(
        (keys = []) => setRecentlyViewed(keys),
        () => setRecentlyViewed([]),
      ),
    [companyKey],
  );
  useEffect(() => void buildRecentlyViewedData(), [buildRecentlyViewedData]);
  // Schedules are opened from the pages of link collections, too.
  useNavEvents({ onNavigationDidFocus: buildRecentlyViewedData });

  return { recentlyViewed, buildRecentlyViewedData };
}
