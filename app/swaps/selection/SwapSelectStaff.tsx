import { Answered, useKeptFresh } from 'app/answers';
import { ASKED_ON_OPENING } from 'app/foundation/emptySplitApi';
import type { WithGaps } from 'app/foundation/records';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { Colors, HeaderMenuRefreshButton, MultiHeaderMenuButtonRow } from 'app/kit';
import type { StaffMember } from 'app/schedule/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { push, type ScreenContext, useWhenInFront } from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSwapAllowedStaffQuery } from '../api';
import { addSwapCartEntry } from '../cart/cartActions';
import { FilterBanner } from '../filters/FilterBanner';
import { SwapFilterButton } from '../filters/FilterHeaderIcon';
import { filterSkilledStaff } from '../filters/filterSwaps';
import { isListFiltered, useListFilter } from '../filters/useListFilter';
import { type AllowedSwapStaff, FilterPages, type SwappedEntry } from '../state';
import { SelectStaff } from './SelectStaff';
import { swapStepOptions } from './swapStepOptions';

const PAGE = FilterPages.SwapStaff;

type SelectStaffParams = { scheduleEntry: SwappedEntry };

declare module 'app/session/place' {
  interface RouteParams {
    SwapSelectStaff: SelectStaffParams;
    /** A stack that begins with this screen. */
    HomeSwapCreate: SelectStaffParams;
    ScheduleSwapCreate: SelectStaffParams;
  }
}

/** Who takes the assignment. */
export function SwapSelectStaff({ route }: Pick<ScreenContext, 'route'>) {
  const dispatch = useThunkDispatch();
  const whenInFront = useWhenInFront();
  const { scheduleEntry } = getNavParameters<SelectStaffParams>(route) as SelectStaffParams;
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const query = useSwapAllowedStaffQuery(
    { companyKey, scheduleKey: scheduleEntry.ScheduleKey ?? '' },
    ASKED_ON_OPENING,
  );
  useKeptFresh(query);

  const giveTo = (newStaff: StaffMember) =>
    whenInFront(() => {
      if (dispatch(addSwapCartEntry({ scheduleEntry, newStaff }))) dispatch(push('SwapCart'));
    });

  return (
    <View style={styles.page}>
      <FilterBanner page={PAGE} />
      <Answered query={query}>
        {(staff) => <Colleagues onSelect={giveTo} scheduleEntry={scheduleEntry} staff={staff} />}
      </Answered>
    </View>
  );
}

SwapSelectStaff.navigationOptions = swapStepOptions('Select Staff', () => (
  <MultiHeaderMenuButtonRow>
    <SwapFilterButton filterPage={PAGE} />
    <HeaderMenuRefreshButton />
  </MultiHeaderMenuButtonRow>
));

type ColleaguesProps = SelectStaffParams & {
  staff: WithGaps<AllowedSwapStaff>;
  onSelect: (staff: StaffMember) => void;
};

function Colleagues({ staff, scheduleEntry, onSelect }: ColleaguesProps) {
  const { keys, areBlockedIncluded } = useListFilter(PAGE);
  const left = useMemo(
    () => filterSkilledStaff(staff.items, keys, areBlockedIncluded),
    [staff, keys, areBlockedIncluded],
  );
  return (
    <SelectStaff
      allowedStaffEntries={left}
      missing={staff.missing}
      isFilterApplied={useAppSelector((state) => isListFiltered(state, PAGE))}
      onSelectStaff={onSelect}
      scheduleEntry={scheduleEntry}
    />
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.White } });
