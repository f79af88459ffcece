import { type DozaraDate, isDateText } from 'app/foundation/dates';
import { useIsOn } from 'app/foundation/featureSwitches';
import { countGaps } from 'app/foundation/records';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { useAppSelector } from 'app/foundation/state';
import { missingRows } from 'app/kit';
import { ScheduleCalendar } from 'app/schedule';
import { ScheduleViewTypes, StandardViewKeys } from 'app/schedule/state';
import { getSelectedCompanyOrThrow, type SelectedCompany } from 'app/session/companies';
import { useMemo } from 'react';
import { createFilterTest } from '../../filters/createFilterTest';
import { type FilterPages, getAppliedFilterKeys } from '../../state';
import { SwapMarketItemList } from '../rows/SwapMarketItemList';
import type { SwapMarketListItem } from '../types';
import { indexOfDay } from './indexOfDay';
import { useOpenPostedShift } from './useOpenPostedShift';

type MonthProps = {
  shifts: readonly SwapMarketListItem[];
  /** So many more can't be shown. */
  missing: number;
  /** The one that is shown. */
  month: DozaraDate;
  onChangeMonth: (firstOfMonth: DozaraDate) => void;
  onSelectDate: (day: DozaraDate) => void;
};
type PostedShiftsProps = MonthProps & {
  filterPage: FilterPages;
  isMonth: boolean;
  /** "YYYY-MM-DD": the list moves there. */
  firstDay?: string;
  viewKey?: string;
};

/** Those that pass the filter, which is asked only when it or the shifts change. */
export function PostedShifts({ shifts, filterPage, firstDay, ...props }: PostedShiftsProps) {
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const areTagsShown = useIsOn(FeatureKey.MobilePriorityOpenShiftsTag);
  const keys = useAppSelector((state) => getAppliedFilterKeys(state, filterPage));
  const open = useOpenPostedShift('SCHEDULE_CONDENSED');
  const passing = useMemo(() => {
    const passes = createFilterTest(keys);
    return shifts.filter(({ StaffMember, Task, SwapMarketSwapType: swapType = null }) =>
      passes({
        staffMemberKey: StaffMember?.StaffMemberKey,
        taskKey: Task?.TaskKey,
        swapType,
      }),
    );
  }, [shifts, keys]);
  const firstIndex = useMemo(
    () => (firstDay ? indexOfDay(passing, firstDay) : 0),
    [passing, firstDay],
  );
  // What another one finds begins at its top.
  const filter = useMemo(() => JSON.stringify(keys), [keys]);

  if (props.isMonth) return <Month {...props} company={company} shifts={passing} />;
  return (
    <SwapMarketItemList
      isAvailableShiftsView={props.viewKey === StandardViewKeys.SwapMarket}
      firstIndex={firstIndex}
      isMobilePriorityOpenShiftsTagEnabled={areTagsShown}
      key={filter}
      missing={props.missing}
      onSelectSwapMarketItem={open}
      placeholderText="No Shifts to Display"
      swapMarketItemData={passing}
      useRequestStatusForIcon
    />
  );
}

function Month({
  shifts,
  missing,
  company,
  month,
  ...events
}: MonthProps & { company: SelectedCompany }) {
  // A list has a row for each that it can't draw, the month has not.
  const drawable = useMemo(
    () => countGaps(shifts, ({ Date: day, Task }) => isDateText(day) && Task),
    [shifts],
  );
  const entries = useMemo(
    () =>
      drawable.items.map(({ SwapMarketSwapType: type, ...shift }) => ({
        ...shift,
        CompanyKey: company.CompanyKey,
        SwapMarketSwapType: type ?? undefined,
      })),
    [drawable, company],
  );
  return (
    <>
      {missingRows(missing + drawable.missing, 'shift')}
      <ScheduleCalendar
        {...events}
        highlightedDay={month}
        scheduleEntries={entries}
        selectedCompany={company}
        viewType={ScheduleViewTypes.SwapMarketCondensed}
      />
    </>
  );
}
