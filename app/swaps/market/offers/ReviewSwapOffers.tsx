import { Answered, useKeptFresh } from 'app/answers';
import { ASKED_ON_OPENING } from 'app/foundation/emptySplitApi';
import { useAppSelector } from 'app/foundation/state';
import { Colors } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { detailsOptions, type ScreenContext } from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import { StyleSheet, View } from 'react-native';
import { useAvailableShiftsGetTwoWaySwapMarketOfferAssignmentsQuery } from '../availableShiftsApi';
import { Banner } from '../Banner';
import { SwapOfferList } from './SwapOfferList';

type ReviewParams = { swapMarketItemKey: string };

declare module 'app/session/place' {
  interface RouteParams {
    ScheduleReviewSwapOffers: ReviewParams;
  }
}

/** What colleagues would give for a shift that this person has posted. */
export function ReviewSwapOffers({ route }: Pick<ScreenContext, 'route'>) {
  const { swapMarketItemKey } = getNavParameters<ReviewParams>(route) as ReviewParams;
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const query = useAvailableShiftsGetTwoWaySwapMarketOfferAssignmentsQuery(
    { companyKey, swapMarketItemKey },
    ASKED_ON_OPENING,
  );
  // Colleagues offer and withdraw while the person looks at one of the offers.
  useKeptFresh(query, 0);
  return (
    <View style={styles.page}>
      <Banner text="Select swap offer you would like to accept" />
      <Answered query={query}>
        {(scheduleList) => (
          <SwapOfferList scheduleList={scheduleList} swapMarketItemKey={swapMarketItemKey} />
        )}
      </Answered>
    </View>
  );
}

ReviewSwapOffers.navigationOptions = detailsOptions('Review Swap Offers', 'ReviewSwapOffers:Back');

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.White } });
