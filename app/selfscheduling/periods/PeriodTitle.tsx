import { useAppSelector } from 'app/foundation/state';
import { HeaderMenuText } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { selfSchedulingSelectors } from '../state';
import { formatPeriodDays } from './periodTexts';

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
