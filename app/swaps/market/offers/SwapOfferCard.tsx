import { SwapDisplayStatusType } from 'app/foundation/sharedTypes';
import { useAppSelector } from 'app/foundation/state';
import { appTheme, Colors } from 'app/kit';
import { ScheduleListItemType } from 'app/schedule/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { StyleSheet, View } from 'react-native';
import { PressableSwap } from '../../cards/PressableSwap';
import { SwapCardHeader } from '../../cards/SwapCardHeader';
import { SwapEntryRows } from '../../cards/SwapEntryRows';
import type { SwapItem } from '../../state';
import type { SwapOfferScheduleList } from '../availableShiftsApi';
import { type OfferedShift, projectOffers } from './projectOffers';

type SwapOfferCardProps = {
  /** Both halves of the trade. */
  swapMarketSwapOfferCartList: SwapOfferScheduleList;
  isClassic: boolean;
};

export function SwapOfferCard({ swapMarketSwapOfferCartList, isClassic }: SwapOfferCardProps) {
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const { items } = swapMarketSwapOfferCartList;
  const shifts = projectOffers(swapMarketSwapOfferCartList, company, ScheduleListItemType.Swap);
  const swapBundle = {
    BundleKey: '',
    Swaps: shifts.map((shift, index) => ({ ...toSwap(shift), SwapType: items[index]?.swapType })),
  };
  return (
    <View style={!isClassic && styles.card}>
      {isClassic ? <SwapCardHeader /> : <View style={styles.bar} />}
      <PressableSwap swapBundle={swapBundle}>
        <SwapEntryRows isClassic={isClassic} swapBundle={swapBundle} />
      </PressableSwap>
    </View>
  );
}

const toSwap = ({ ScheduleKey, newStaffMember, credit, ...shift }: OfferedShift): SwapItem => ({
  ...shift,
  RequestKey: '',
  BundleKey: '',
  ScheduleEntryKey: ScheduleKey,
  OldStaffMember: shift.StaffMember,
  NewStaffMember: newStaffMember ?? shift.StaffMember,
  Credit: credit,
  SwapDisplayStatus: SwapDisplayStatusType.Invalid,
  Status: '',
});

const styles = StyleSheet.create({
  card: {
    margin: 10,
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: 6,
    borderColor: Colors.DarkBlue,
  },
  bar: { height: 10, backgroundColor: appTheme.colors.strong.primary },
});
