import { useThunkDispatch } from 'app/foundation/state';
import { BarButton, ButtonBar, ColorScheme, HeldUntilSeen } from 'app/kit';
import { push } from 'app/session/navigation';
import { WarningLine } from '../market/WarningLine';
import { SWAPS_CART, type SwapCart } from '../state';
import { sendMarketOffer } from './sendMarketOffer';
import { sendSwapCart } from './sendSwapCart';

type CartButtonsProps = { cart: SwapCart; cartKey: string; routeKey: string };

export function CartButtons({ cart, cartKey, routeKey }: CartButtonsProps) {
  const dispatch = useThunkDispatch();
  const { entries, isSubmitting } = cart;
  const isOffer = cartKey !== SWAPS_CART;
  const needsAdmin = isOffer && entries[0]?.scheduleEntry.IsApplyForShiftRequireAdminApproval;

  return (
    <HeldUntilSeen>
      <ButtonBar warning={needsAdmin && <WarningLine text="Admin Approval Required" />}>
        {!isOffer && (
          <BarButton
            disabled={isSubmitting}
            onPress={() => dispatch(push('SwapCreate'))}
            title="+ Swap"
            variant="outline"
          />
        )}
        <BarButton
          colorScheme={ColorScheme.Success}
          disabled={entries.length === 0}
          isLoading={isSubmitting}
          onPress={() =>
            dispatch(isOffer ? sendMarketOffer(cartKey, routeKey) : sendSwapCart(routeKey))
          }
          testProperty="SwappingCart:Submit"
          title={isOffer ? 'Submit Swap Offer' : 'Submit Swaps'}
        />
      </ButtonBar>
    </HeldUntilSeen>
  );
}
