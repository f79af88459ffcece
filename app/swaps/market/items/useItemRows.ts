import { skipToken } from '@reduxjs/toolkit/query';
import { useAppSelector } from 'app/foundation/state';
import type { DetailsListRow } from 'app/kit';
import { type StaffMember, useLocationGetLocationsQuery } from 'app/schedule/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { useNavItemsInfoOrThrow } from 'app/session/navItems';
import type { SwapMarketItemDetail } from '../types';
import { buildRowData } from './buildRowData';

/** All that is told of a posted shift, with where it is, in a company that shows that. */
export function useItemRows(
  item: SwapMarketItemDetail,
  chosenStaff: StaffMember | undefined,
): DetailsListRow[] {
  const { CompanyKey: companyKey, TimeFormat } = useAppSelector(getSelectedCompanyOrThrow);
  const { IsDisplayLocationsOnMobileScheduleEntriesEnabled: areShown } = useNavItemsInfoOrThrow();
  const staffKey = item.StaffMember?.StaffMemberKey;
  const taskKey = item.Task.TaskKey;
  const { currentData } = useLocationGetLocationsQuery(
    areShown && staffKey && taskKey ? { companyKey, staffKey, taskKey } : skipToken,
  );
  return buildRowData(item, {
    chosenStaff,
    locations: currentData?.items ?? [],
    companyTimeFormat: TimeFormat ?? undefined,
  });
}
