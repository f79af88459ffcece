import { useIsOn } from 'app/foundation/featureSwitches';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { missingRows, NothingHere, PageScroll, RowGuard } from 'app/kit';
import { ScheduleListItemType } from 'app/schedule/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { navigate } from 'app/session/navigation';
import { AdminApprovalStrip } from '../AdminApprovalStrip';
import type { SwapOfferScheduleList } from '../availableShiftsApi';
import { projectOffers } from './projectOffers';
import { SwapOfferRow } from './SwapOfferRow';

type SwapOfferListProps = {
  /** So many more than its items can't be shown. */
  scheduleList: SwapOfferScheduleList & { missing: number };
  swapMarketItemKey: string;
};

export function SwapOfferList({ scheduleList, swapMarketItemKey }: SwapOfferListProps) {
  const dispatch = useThunkDispatch();
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const areMarked = useIsOn(FeatureKey.AvailableShiftValidation);
  const { items } = scheduleList;
  const gap = missingRows(scheduleList.missing, 'swap offer');
  if (!items.length) return gap ?? <NothingHere text="No Swap Offers" />;

  const needAdmin = new Set(
    items.flatMap(({ key, requiresAdminApproval }) =>
      areMarked && requiresAdminApproval ? key : [],
    ),
  );
  return (
    <PageScroll>
      {gap}
      {needAdmin.size > 0 && <AdminApprovalStrip />}
      {projectOffers(scheduleList, company, ScheduleListItemType.ScheduleEntry).map((offer) => (
        <RowGuard key={offer.ScheduleKey} of={offer}>
          <SwapOfferRow
            company={company}
            hasNote={areMarked && offer.HasNote}
            needsAdmin={needAdmin.has(offer.ScheduleKey)}
            offer={offer}
            onPress={() => {
              const params = { swapMarketItemKey, twoWayScheduleKey: offer.ScheduleKey };
              dispatch(navigate('ScheduleSwapOfferCart', { params }));
            }}
          />
        </RowGuard>
      ))}
    </PageScroll>
  );
}
