import { skipToken } from '@reduxjs/toolkit/query';
import { ThisRecord, useKeptFresh } from 'app/answers';
import { ASKED_ON_OPENING } from 'app/foundation/emptySplitApi';
import { useAppSelector } from 'app/foundation/state';
import { Colors, DetailsList, DozaraText } from 'app/kit';
import type { StaffMember } from 'app/schedule/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { detailsOptions, type ScreenContext } from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import { StyleSheet, View } from 'react-native';
import { useSwapMarketItemQuery, useSwapMarketStaffMemberRequestsQuery } from '../marketApi';
import { MarketStatusIcon } from '../rows/MarketStatusIcon';
import { lookOfRequest } from '../rows/marketStatus';
import type { SwapMarketItemDetail } from '../types';
import { ItemButtons } from './ItemButtons';
import { useItemRows } from './useItemRows';

interface ItemParams {
  swapMarketItemKey: string;
  /** The screen is opened anew for the one who was chosen on the list of those who want the shift. */
  fromRoute?: string;
  swapMarketItemRequestKey?: string;
  staffMemberOverride?: StaffMember;
  /** Also when nothing of this person's waits. */
  displayRequestStatus?: boolean;
}

declare module 'app/session/place' {
  interface RouteParams {
    [name: `${string}SwapMarketDetails`]: ItemParams;
  }
}

/** One shift of the market: whatever a person may do with it begins here. */
export function SwapMarketDetails({ route }: Pick<ScreenContext, 'route'>) {
  const params = getNavParameters<ItemParams>(route) as ItemParams;
  // A screen that is open for one shift is used again for the next.
  return (
    <View key={params.swapMarketItemKey} style={styles.page}>
      <ThisItem {...params} />
    </View>
  );
}

SwapMarketDetails.navigationOptions = detailsOptions('Shift Details');

function ThisItem(params: ItemParams) {
  const { swapMarketItemKey, swapMarketItemRequestKey } = params;
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const query = useSwapMarketItemQuery(
    { companyKey, swapMarketItemKey, swapMarketItemRequestKey },
    ASKED_ON_OPENING,
  );
  // Somebody else may take it at any time.
  useKeptFresh(query, 0);
  return (
    <ThisRecord goneText="Assignment No Longer Valid" name="shift" query={query}>
      {(item) => <Item item={item} params={params} />}
    </ThisRecord>
  );
}

function Item({ item, params }: { item: SwapMarketItemDetail; params: ItemParams }) {
  const { swapMarketItemRequestKey } = params;
  const isSelecting = useIsSelecting(params) && swapMarketItemRequestKey;
  const chosen = isSelecting ? params.staffMemberOverride : undefined;
  const rows = useItemRows(item, chosen);
  return (
    <>
      {(params.displayRequestStatus || item.CurrentUserHasPendingApplication) && (
        <RequestStatus item={item} />
      )}
      <View style={styles.rows}>
        <DetailsList data={rows} />
      </View>
      <ItemButtons
        item={item}
        selected={
          isSelecting
            ? { swapMarketItemRequestKey, staffMemberKey: chosen?.StaffMemberKey }
            : undefined
        }
      />
    </>
  );
}

/** Whoever was chosen may have withdrawn since: then somebody else is to be chosen. */
function useIsSelecting({ fromRoute, ...chosen }: ItemParams): boolean {
  const { swapMarketItemKey, swapMarketItemRequestKey } = chosen;
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const isChosen = fromRoute === 'SELECT_STAFF';
  const { currentData: requests } = useSwapMarketStaffMemberRequestsQuery(
    isChosen ? { companyKey, swapMarketItemKey } : skipToken,
  );
  // One that can't be read may be theirs.
  const isWithdrawn =
    requests?.missing === 0 &&
    requests.items.every(
      (request) => request.SwapMarketItemRequestKey !== swapMarketItemRequestKey,
    );
  return isChosen && !isWithdrawn;
}

/** What became of this person's own application. */
function RequestStatus({ item }: { item: SwapMarketItemDetail }) {
  const look = lookOfRequest(item.CurrentUserRequestItemStatus, item.IsPendingApproval);
  if (!look) return null;
  return (
    <View style={styles.status}>
      <MarketStatusIcon look={look} size={16} />
      <DozaraText style={styles.bold}>
        {item.IsSwapMarketItemRemoved ? 'Removed' : look.label}
      </DozaraText>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.White },
  rows: { flex: 1 },
  status: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    padding: 12,
    borderBottomWidth: 2,
    borderBottomColor: Colors.LightGrey,
  },
  bold: { fontWeight: 'bold' },
});
