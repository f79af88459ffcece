import { useThunkDispatch } from 'app/foundation/state';
import { Colors, HeardText, InformationBar, PageScroll } from 'app/kit';
import { push } from 'app/session/navigation';
import { StyleSheet, View } from 'react-native';
import { UpdatedSwapCard } from '../cards/UpdatedSwapCard';
import {
  getSwapErrors,
  isSwapCartBlocked,
  SWAPS_CART,
  type SwapBundle,
  type SwapCart,
} from '../state';
import { CartCard } from './CartCard';

type CartListProps = {
  cart: SwapCart;
  cartKey: string;
  swapBundles: readonly SwapBundle[];
  isClassic: boolean;
};

/** The swaps of the cart, with what speaks against them. */
export function CartList({ cart, cartKey, swapBundles, isClassic }: CartListProps) {
  const dispatch = useThunkDispatch();
  const isOffer = cartKey !== SWAPS_CART;
  const isBlocked = isSwapCartBlocked(cart);

  function drawCard(swapBundle: SwapBundle) {
    const errors = getSwapErrors(cart, swapBundle.BundleKey);
    if (isClassic || isOffer) {
      return (
        <CartCard cartKey={cartKey} errors={errors} isClassic={isClassic} swapBundle={swapBundle} />
      );
    }
    return (
      <UpdatedSwapCard
        errors={errors}
        onPressSwap={() => dispatch(push('SwapCartDetails', { params: { swapBundle } }))}
        swapBundle={swapBundle}
      />
    );
  }

  return (
    <PageScroll contentContainerStyle={!isClassic && styles.cards}>
      {isClassic && !isOffer && !isBlocked && (
        <InformationBar text={'Confirm your swaps\nAdd more or submit'} />
      )}
      {isBlocked && (
        <HeardText kind="problem" style={styles.blocked}>
          Submission Blocked. Remove blocked swaps to proceed
        </HeardText>
      )}
      {swapBundles.map((swapBundle) => (
        <View key={swapBundle.BundleKey}>{drawCard(swapBundle)}</View>
      ))}
    </PageScroll>
  );
}

const styles = StyleSheet.create({
  cards: { gap: 10, padding: 10 },
  blocked: {
    padding: 12,
    backgroundColor: Colors.SwapBlocked,
    fontWeight: 'bold',
    textAlign: 'center',
  },
});
