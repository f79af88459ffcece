import { getToday } from 'app/foundation/dates';
import { getStartOfWeekFromDay } from 'app/schedule/state';
import type { SelectedCompany } from 'app/session/companies';

const LAST_DAY_OF_SIX_WEEKS = 41;

/** All days that the calendar draws for a month, and for as many months on either side. */
export function getRangeStartAndEnd(
  company: Pick<SelectedCompany, 'EffectiveWeekDisplayType'>,
  monthsAround = 0,
  month = getToday(),
) {
  const first = month.startOf('month');
  const firstShown = (distance: number) =>
    getStartOfWeekFromDay(company, first.addMonths(distance));
  return {
    startDate: firstShown(-monthsAround).formatAsYearMonthDay(),
    endDate: firstShown(monthsAround).addDays(LAST_DAY_OF_SIX_WEEKS).formatAsYearMonthDay(),
  };
}
