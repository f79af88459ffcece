import { Answered, useKeptFresh } from 'app/answers';
import { ASKED_ON_OPENING } from 'app/foundation/emptySplitApi';
import { useIsOn } from 'app/foundation/featureSwitches';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { appTheme, missingRows, PageScroll, RowGuard } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import {
  detailsOptions,
  navigate,
  type RouteName,
  type ScreenContext,
} from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import { StyleSheet, View } from 'react-native';
import { AdminApprovalStrip } from '../AdminApprovalStrip';
import { Banner } from '../Banner';
import { useSwapMarketStaffMemberRequestsQuery } from '../marketApi';
import type { SwapMarketStaffMemberRequest } from '../types';
import { StaffRequestCard } from './StaffRequestCard';

type SelectStaffParams = {
  swapMarketItemKey: string;
  /** The shift's own screen, by the name that it has in this stack. */
  shiftPage: Extract<RouteName, `${string}SwapMarketDetails`>;
};

declare module 'app/session/place' {
  interface RouteParams {
    ScheduleSwapMarketSelectStaff: SelectStaffParams;
  }
}

/** Those who want a posted shift, for whoever may choose. */
export function SwapMarketSelectStaff({ route }: Pick<ScreenContext, 'route'>) {
  const params = getNavParameters<SelectStaffParams>(route) as SelectStaffParams;
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const query = useSwapMarketStaffMemberRequestsQuery(
    { companyKey, swapMarketItemKey: params.swapMarketItemKey },
    ASKED_ON_OPENING,
  );
  useKeptFresh(query);
  return (
    <View style={styles.page}>
      <Answered query={query}>
        {({ items, missing }) => <Requests missing={missing} params={params} requests={items} />}
      </Answered>
    </View>
  );
}

SwapMarketSelectStaff.navigationOptions = detailsOptions('Select Staff');

type RequestsProps = {
  params: SelectStaffParams;
  requests: readonly SwapMarketStaffMemberRequest[];
  /** So many more can't be shown. */
  missing: number;
};

function Requests({ params: { swapMarketItemKey, shiftPage }, requests, missing }: RequestsProps) {
  const dispatch = useThunkDispatch();
  const areMarked = useIsOn(FeatureKey.AvailableShiftValidation);
  const needsAdmin = ({ RequiresAdminApproval }: SwapMarketStaffMemberRequest) =>
    areMarked && Boolean(RequiresAdminApproval);

  /** The shift's own screen is still open below, and goes on with whom it is given. */
  const choose = (request: SwapMarketStaffMemberRequest) =>
    dispatch(
      navigate(shiftPage, {
        params: {
          swapMarketItemKey,
          staffMemberOverride: request.StaffMember,
          swapMarketItemRequestKey: request.SwapMarketItemRequestKey,
          fromRoute: 'SELECT_STAFF',
        },
      }),
    );

  return (
    <>
      <Banner text="Select swap offer you would like to accept" />
      {requests.some(needsAdmin) && <AdminApprovalStrip />}
      {missingRows(missing, 'application')}
      <PageScroll contentContainerStyle={styles.cards}>
        {requests.map((request, index) => (
          <RowGuard key={request.SwapMarketItemRequestKey} of={request}>
            <StaffRequestCard
              needsAdmin={needsAdmin(request)}
              onSelect={request.CurrentUserCanSelectStaff ? () => choose(request) : undefined}
              position={index + 1}
              request={request}
            />
          </RowGuard>
        ))}
      </PageScroll>
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: appTheme.colors.muted[100] },
  cards: { gap: 10, paddingVertical: 10 },
});
