import { ActButtons, Answered, useKeptFresh } from 'app/answers';
import { ASKED_ON_OPENING } from 'app/foundation/emptySplitApi';
import { useIsOn } from 'app/foundation/featureSwitches';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { useAppSelector } from 'app/foundation/state';
import { Colors, NothingHere, PageScroll } from 'app/kit';
import { ScheduleListItemType } from 'app/schedule/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { detailsOptions, RouteKey, type ScreenContext } from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { endSwap } from '../../endings';
import { nameShiftOf } from '../../nameShifts';
import {
  type SwapOfferScheduleList,
  useAvailableShiftsGetTwoWaySwapMarketOfferAssignmentCartQuery,
} from '../availableShiftsApi';
import { Banner } from '../Banner';
import { submitSwapOfferCartItems } from '../marketActions';
import { WarningLine } from '../WarningLine';
import { projectOffers } from './projectOffers';
import { SwapOfferCard } from './SwapOfferCard';

type OfferParams = { swapMarketItemKey: string; twoWayScheduleKey: string };

declare module 'app/session/place' {
  interface RouteParams {
    ScheduleSwapOfferCart: OfferParams;
  }
}

/** The trade that one of the offers would make, before the person accepts it. */
export function SwapOfferCart({ route }: Pick<ScreenContext, 'route'>) {
  const params = getNavParameters<OfferParams>(route) as OfferParams;
  // A screen that is open for one offer is used again for the next.
  return (
    <View key={params.twoWayScheduleKey} style={styles.page}>
      <ThisOffer {...params} />
    </View>
  );
}

SwapOfferCart.navigationOptions = detailsOptions('Swap Offer', 'ReviewSwapOffers:Back');

function ThisOffer({ swapMarketItemKey, twoWayScheduleKey }: OfferParams) {
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const isClassic = !useIsOn(FeatureKey.UpdatedMobileSwapCards);
  const query = useAvailableShiftsGetTwoWaySwapMarketOfferAssignmentCartQuery(
    { companyKey, swapMarketItemKey, twoWayScheduleKey },
    ASKED_ON_OPENING,
  );
  useKeptFresh(query);
  return (
    <>
      <Banner shouldDisplay={isClassic} text="Submit the swap offer" />
      <Answered query={query}>
        {(offer) =>
          offer.items.length ? (
            <>
              <PageScroll>
                <SwapOfferCard isClassic={isClassic} swapMarketSwapOfferCartList={offer} />
              </PageScroll>
              <SubmitOffer
                offer={offer}
                swapMarketItemKey={swapMarketItemKey}
                twoWayScheduleKey={twoWayScheduleKey}
              />
            </>
          ) : (
            <NothingHere text="No Swap Offer" />
          )
        }
      </Answered>
    </>
  );
}

type SubmitOfferProps = OfferParams & { offer: SwapOfferScheduleList };

function SubmitOffer({ offer, swapMarketItemKey, twoWayScheduleKey }: SubmitOfferProps) {
  const { items } = offer;
  const routeKey = useContext(RouteKey);
  const needsAdmin =
    useIsOn(FeatureKey.AvailableShiftValidation) &&
    items.some(({ requiresAdminApproval }) => requiresAdminApproval);
  const { swapMarketItemRequestKey } = items.find((item) => item.swapMarketItemRequestKey) ?? {};
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const offered = projectOffers(offer, company, ScheduleListItemType.Swap).find(
    ({ ScheduleKey }) => ScheduleKey === twoWayScheduleKey,
  );
  // Nothing could be accepted by its name.
  if (!swapMarketItemRequestKey) {
    return <NothingHere text="This offer is no longer available." />;
  }
  return (
    <ActButtons
      acts={[
        {
          title: 'Submit Swap Offer',
          isPositive: true,
          send: submitSwapOfferCartItems({
            swapMarketItemKey,
            swapMarketItemRequestKey,
            staffMemberKey: offered?.StaffMember.StaffMemberKey,
          }),
          failure: 'Error',
          done: 'Swap Offer Accepted',
          ending: endSwap('offerAccepted', routeKey),
          testProperty: 'SwappingCart:Submit',
        },
      ]}
      isAwaited
      // Without it, the page below names the shift that it's offered for.
      of={offered && nameShiftOf(offered.StaffMember, offered, company)}
      style={needsAdmin && styles.warning}
    >
      {needsAdmin && (
        <View style={styles.line}>
          <WarningLine text="Admin Approval Required" />
        </View>
      )}
    </ActButtons>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.White },
  warning: { backgroundColor: Colors.WarningYellow },
  line: { alignItems: 'center' },
});
