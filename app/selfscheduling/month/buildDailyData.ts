import { DateFormatPatterns, DozaraDate } from 'app/foundation/dates';
import { groupBy } from 'es-toolkit/array';
import type { DayEntry, SelfSchedulingDailyData } from './types';

const DateKeyFormat = DateFormatPatterns.yearMonthDay;

export function buildDailyData(
  entries: readonly DayEntry[] | undefined,
  startDate: DozaraDate | undefined,
  endDate: DozaraDate | undefined,
): SelfSchedulingDailyData {
  const dailyData: SelfSchedulingDailyData = {};
  if (!entries?.length || !startDate || !endDate) return dailyData;

  const byDay: SelfSchedulingDailyData = groupBy(entries, ({ Date: date }) =>
    new DozaraDate(date).format(DateKeyFormat),
  );
  for (let day = startDate; day.isSameDayOrBefore(endDate); day = day.addDays(1)) {
    const key = day.format(DateKeyFormat);
    dailyData[key] = byDay[key];
  }
  return dailyData;
}
