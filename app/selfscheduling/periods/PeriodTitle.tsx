import { DozaraDate } from 'app/foundation/dates';
import { useAppSelector } from 'app/foundation/state';
import { HeaderMenuText } from 'app/kit';
import { type Company, getSelectedCompanyOrThrow } from 'app/session/companies';
import { type SelfSchedulingPeriod, selfSchedulingSelectors } from '../state';

/** The header of a period's pages; `title` is for those that were opened without one. */
export function PeriodTitle({ title }: { title: string }) {
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const period = useAppSelector(selfSchedulingSelectors.getSelectedSelfSchedulingPeriod);
  return period ? (
    <HeaderMenuText
      subtitle={formatPeriodDays(period, company)}
      title={period.scheduleViewAbbreviation}
    />
  ) : (
    <HeaderMenuText title={title} />
  );
}

/** "Mar 1 - Mar 31, 2026", or "1 Mar - 31 Mar 2026". */
export function formatPeriodDays(
  { startDate, endDate }: Pick<SelfSchedulingPeriod, 'startDate' | 'endDate'>,
  company: Pick<Company, 'DateFormatType'>,
): string {
  const start = new DozaraDate(startDate).formatAsShortMonthAndDayForCompany(company);
  return `${start} - ${new DozaraDate(endDate).formatAsShortDateForCompany(company)}`;
}
