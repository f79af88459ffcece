import { ActButtons, type RecordAct } from 'app/answers';
import { useIsOn } from 'app/foundation/featureSwitches';
import { FeatureKey, SwapMarketSwapType } from 'app/foundation/sharedTypes';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { Colors, DozaraText, usePressWindow } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { navigate, push } from 'app/session/navigation';
import { navigationSelectors } from 'app/session/place';
import { StyleSheet, View } from 'react-native';
import { nameShiftOf } from '../../nameShifts';
import {
  approveSwapMarketItemRequest,
  removeSwapMarketItem,
  undoSwapMarketItemRequest,
} from '../marketActions';
import { useMarketName } from '../marketName';
import { offerForShift } from '../offerForShift';
import type { SwapMarketItemDetail } from '../types';
import { WarningLine } from '../WarningLine';
import { wordsAfterOffer } from '../wordsAfterOffer';
import { applyForShift } from './applyForShift';
import { type ItemAct, offerItemActs } from './offerItemActs';
import { useNotedAct } from './useNotedAct';

type ItemButtonsProps = {
  item: SwapMarketItemDetail;
  /** Who is looked at, of those who want the shift. */
  selected?: { swapMarketItemRequestKey: string; staffMemberKey?: string };
};

export function ItemButtons({ item, selected }: ItemButtonsProps) {
  const { ConsolidatedCount: count } = item;
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const isValidated = useIsOn(FeatureKey.AvailableShiftValidation);
  const effects = useEffects(item, selected);
  const acts = offerItemActs(item, {
    market: useMarketName(),
    isStaffSelected: selected !== undefined,
  }).map(({ act, title }) => ({
    title,
    isPositive: act !== 'undo' && act !== 'remove',
    ...effects[act],
  }));

  const isConsolidated = !selected && Boolean(count);
  const needsAdmin = selected !== undefined && isValidated && item.RequiresAdminApproval === true;
  return (
    <ActButtons
      acts={acts}
      isAwaited
      of={nameShiftOf(item.StaffMember, item, company)}
      style={(isConsolidated || needsAdmin) && styles.warning}
    >
      {isConsolidated && (
        <View style={styles.lines}>
          <WarningLine text={`Consolidated: There are ${count} shifts posted.`} />
          <DozaraText>Removing will remove one shift.</DozaraText>
        </View>
      )}
      {needsAdmin && (
        <View style={styles.lines}>
          <WarningLine text="Admin Approval Required" />
        </View>
      )}
    </ActButtons>
  );
}

type Effect = RecordAct extends infer One
  ? One extends RecordAct
    ? Omit<One, 'title'>
    : never
  : never;

/** What each of the buttons does. */
function useEffects(
  item: SwapMarketItemDetail,
  selected: ItemButtonsProps['selected'],
): Record<ItemAct, Effect> {
  const { SwapMarketItemKey: swapMarketItemKey, ExistingRequestKey: request } = item;
  const dispatch = useThunkDispatch();
  const market = useMarketName();
  const isValidated = useIsOn(FeatureKey.AvailableShiftValidation);
  const open = usePressWindow((page: ReturnType<typeof navigate>) => dispatch(page));
  const isTwoWay = item.SwapMarketSwapType === SwapMarketSwapType.TwoWay;
  const params = { swapMarketItemKey };
  const openCart = usePressWindow(() => dispatch(offerForShift(item)));

  const application = useNotedAct({
    recordKey: swapMarketItemKey,
    subTitle: 'Enter a note about the swap to share with staff',
    send: (notes) => applyForShift(item, notes),
    failure: 'Error',
    done: wordsAfterOffer({ scheduleEntry: item }),
    ending: 'shiftAskedFor',
  });
  const approval = useNotedAct({
    recordKey: selected?.swapMarketItemRequestKey ?? '',
    send: (note) =>
      approveSwapMarketItemRequest(
        {
          swapMarketItemKey,
          swapMarketItemRequestKey: selected?.swapMarketItemRequestKey ?? '',
          staffMemberKey: selected?.staffMemberKey,
        },
        note || undefined,
      ),
    failure: 'Approval Error',
    done: 'Swap Offer Accepted',
    ending: 'offerAccepted',
  });

  return {
    approve: approval,
    selectStaff: { open: () => open(selectStaffFor(swapMarketItemKey)) },
    reviewOffers: { open: () => open(push('ScheduleReviewSwapOffers', { params })) },
    offerInReturn: {
      open: () => open(navigate('SelectSwapTwoWay', { params: { scheduleEntry: item } })),
    },
    apply: isValidated ? { open: openCart } : application,
    undo: {
      isDisabled: !request,
      send: undoSwapMarketItemRequest(request ?? '', swapMarketItemKey),
      failure: 'Error',
      done: isTwoWay ? 'Swap Offer Withdrawn' : 'Application Withdrawn',
    },
    remove: {
      send: removeSwapMarketItem(swapMarketItemKey, false),
      failure: 'Error',
      // "Shift Removed" would sound like a day off.
      done: `Removed from ${market}`,
    },
  };
}

/** The choice comes back to the page in view. */
const selectStaffFor =
  (swapMarketItemKey: string): ReturnType<typeof navigate> =>
  (dispatch, getState) => {
    const page = navigationSelectors.getCurrentRouteName(getState());
    const shiftPage = page as 'ScheduleSwapMarketDetails';
    const params = { swapMarketItemKey, shiftPage };
    return dispatch(navigate('ScheduleSwapMarketSelectStaff', { params }));
  };

const styles = StyleSheet.create({
  warning: { backgroundColor: Colors.WarningYellow },
  lines: { alignItems: 'center', gap: 4 },
});
