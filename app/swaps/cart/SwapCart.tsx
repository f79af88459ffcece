import { useRecordName, useScreenQuestion } from 'app/answers';
import { useIsOn } from 'app/foundation/featureSwitches';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import {
  Colors,
  HeaderMenuCrossButton,
  HeldWhileSending,
  InformationBar,
  NavigationOptions,
} from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { RouteKey, type ScreenContext, useHeldBack, useNavEvents } from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { nameSwaps } from '../nameShifts';
import { getSwapCartState, isSwapCartBlocked, SWAPS_CART } from '../state';
import { CartButtons } from './CartButtons';
import { CartList } from './CartList';
import { discardSwapCart } from './discardSwapCart';
import { EmptyCart } from './EmptyCart';
import { useCartBundles } from './useCartBundles';

type SwapCartParams = { cartKey?: string };

declare module 'app/session/place' {
  interface RouteParams {
    SwapCart: SwapCartParams;
  }
}

/** Swaps before they are sent, or what the person offers for a shift of the market. */
export function SwapCart({ route }: Pick<ScreenContext, 'route'>) {
  const { cartKey = SWAPS_CART } = getNavParameters<SwapCartParams>(route);
  const dispatch = useThunkDispatch();
  const routeKey = useContext(RouteKey);
  const ask = useScreenQuestion();
  const cart = useAppSelector((state) => getSwapCartState(state, cartKey));
  const swapBundles = useCartBundles(cart.entries, cartKey);
  const isClassic = !useIsOn(FeatureKey.UpdatedMobileSwapCards);
  const isOffer = cartKey !== SWAPS_CART;
  const isBlocked = isSwapCartBlocked(cart);
  useRecordName(nameSwaps(cart.entries, useAppSelector(getSelectedCompanyOrThrow)));

  useNavEvents({
    onNavigationButtonAction(name) {
      if (name !== 'CLOSE' || cart.isSubmitting) return;
      dispatch(discardSwapCart(cartKey, { routeKey, ask }));
    },
  });
  // The answer may ask something, or lead on.
  useHeldBack(cart.isSubmitting, () => {});

  return (
    <View style={[styles.page, isClassic && isBlocked && styles.blocked]}>
      {isOffer && !isClassic && !isBlocked && cart.entries.length > 0 && (
        <InformationBar text="Submit Your Swap" />
      )}
      <HeldWhileSending isSending={cart.isSubmitting}>
        {swapBundles.length ? (
          <CartList cart={cart} cartKey={cartKey} isClassic={isClassic} swapBundles={swapBundles} />
        ) : (
          <EmptyCart />
        )}
      </HeldWhileSending>
      <CartButtons cart={cart} cartKey={cartKey} routeKey={routeKey} />
    </View>
  );
}

SwapCart.navigationOptions = (context: ScreenContext) => ({
  ...NavigationOptions('Swapping Cart', 'exchange')(context),
  headerLeft: () => <HeaderMenuCrossButton />,
  gestureEnabled: false,
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.White },
  blocked: { backgroundColor: Colors.SwapBlocked },
});
