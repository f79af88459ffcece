import { ActButtons, Answered, ThisRecord, useKeptFresh } from 'app/answers';
import { ASKED_ON_OPENING } from 'app/foundation/emptySplitApi';
import { useIsOn } from 'app/foundation/featureSwitches';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { useAppSelector } from 'app/foundation/state';
import { Colors, FailedBanner } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { detailsOptions, type ScreenContext } from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import { StyleSheet, View } from 'react-native';
import { useSwapBundleQuery, useSwapDetailsQuery } from '../api';
import { SubmittedSwapNotes } from '../cards/SubmittedSwapNotes';
import { nameShiftOf } from '../nameShifts';
import type { SwapBundle, SwapDetails as SwapDetailsRecord } from '../state';
import { NewDetailsView } from './NewDetailsView';
import { SwapStatusRow } from './SwapStatusRow';
import { type OpenedFor, offerSwapActs } from './swapActs';

interface SwapDetailsParams extends OpenedFor {
  requestKey: string;
  /** As the list had it. Notifications know only the key. */
  swapBundle?: SwapBundle;
  /** Of the notice that led here. A swap looks the same from each. */
  notificationCenterItemType?: number;
}

declare module 'app/session/place' {
  interface RouteParams {
    [name: `${string}SwapDetails`]: SwapDetailsParams;
  }
}

/** One swap: whoever has to agree decides about it here, and the others see what became of it. */
export function SwapDetails({ route }: Pick<ScreenContext, 'route'>) {
  const params = getNavParameters<SwapDetailsParams>(route) as SwapDetailsParams;
  // A screen that is open for one swap is used again for the next.
  return (
    <View key={params.requestKey} style={styles.page}>
      <ThisSwap {...params} />
    </View>
  );
}

SwapDetails.navigationOptions = detailsOptions('Swap Details');

function ThisSwap({ requestKey, swapBundle, ...openedFor }: SwapDetailsParams) {
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const query = useSwapDetailsQuery({ companyKey, requestKey }, ASKED_ON_OPENING);
  useKeptFresh(query);
  return (
    <ThisRecord name="swap" query={query}>
      {(swap) =>
        swapBundle ? (
          <Details openedFor={openedFor} swap={swap} swapBundle={swapBundle} />
        ) : (
          <WithBothHalves openedFor={openedFor} swap={swap} />
        )
      }
    </ThisRecord>
  );
}

type DetailsProps = { swap: SwapDetailsRecord; swapBundle: SwapBundle; openedFor: OpenedFor };

const MAYBE_TRADED = 'A shift given in return could not be loaded, if there is one.';

/** Shown by half, a trade would look like a shift given away. */
function WithBothHalves({ swap, openedFor }: Omit<DetailsProps, 'swapBundle'>) {
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const { BundleKey, SwapDisplayStatus: status } = swap;
  const query = useSwapBundleQuery({ companyKey, bundleKey: BundleKey, status });
  const alone = { BundleKey, Swaps: [swap] };
  if (query.isError && !query.currentData) {
    return (
      <>
        <FailedBanner message={MAYBE_TRADED} onRetry={query.refetch} />
        {/* Nobody decides about what they may see only half of. */}
        <Details openedFor={{}} swap={swap} swapBundle={alone} />
      </>
    );
  }
  return (
    <Answered query={query}>
      {(found) => {
        if (found?.Swaps.length === 0) throw new Error('A swap lacks one of its shifts');
        return <Details openedFor={openedFor} swap={swap} swapBundle={found ?? alone} />;
      }}
    </Answered>
  );
}

function Details({ swap, swapBundle, openedFor }: DetailsProps) {
  const isUpdatedDesign = useIsOn(FeatureKey.UpdatedMobileSwapCards);
  // Since the list was loaded, others may have changed it.
  const Swaps = swapBundle.Swaps.map((half) => (half.RequestKey === swap.RequestKey ? swap : half));
  return (
    <>
      <SwapStatusRow swap={swap} />
      <NewDetailsView swapBundle={{ ...swapBundle, Swaps }}>
        <SubmittedSwapNotes swap={swap} />
      </NewDetailsView>
      <ActButtons
        acts={offerSwapActs(swap, openedFor, isUpdatedDesign)}
        of={nameShiftOf(swap.OldStaffMember, swap, useAppSelector(getSelectedCompanyOrThrow))}
      />
    </>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.White } });
