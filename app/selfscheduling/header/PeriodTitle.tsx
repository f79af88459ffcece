import { useAppSelector } from 'app/foundation/state';
import { HeaderMenuText } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { formatPeriodDays } from '../periods/periodTexts';
import { selfSchedulingSelectors } from '../state';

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
