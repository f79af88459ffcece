import type { RootState } from 'app/foundation/state';
import type { StaffMember } from 'app/schedule/state';
import { sortBy } from 'es-toolkit/array';
import { omit } from 'es-toolkit/object';
import type { SwappedEntry } from './types';

/** Of the cart whose swaps are sent together. All others hold what the person offers for one posted shift. */
export const SWAPS_CART = 'SWAPS';

/** Each posted shift has one: whoever opens another meanwhile finds this one as it was. */
export const cartKeyOf = (swapMarketItemKey = '') => `SWAP_MARKET ${swapMarketItemKey}`;

/** A swap that isn't sent yet. Never changed in place: screens read it from the store. */
export interface CreateSwapEntry {
  /** Made with the entry, and how the service's answer names it. */
  bundleKey: string;
  scheduleEntry: SwappedEntry;
  /** Takes `scheduleEntry`. */
  newStaff: StaffMember;
  /** What the giver takes in return. */
  twoWayScheduleEntry?: SwappedEntry;
  notes?: string;
}

/** What speaks against the swaps, by bundle and then by assignment. */
export interface SwapSubmitResponse {
  IsValid: boolean;
  /** "AggregateWarning": an administrator would have to approve some of them. */
  ErrorCode?: string | null;
  Data?: Record<string, Record<string, { Message: string }[] | null>> | null;
}

export interface SwapCart {
  entries: readonly CreateSwapEntry[];
  /** To the last submission; without what has been removed since. */
  submitResponse?: SwapSubmitResponse;
  /** Nothing else can be submitted meanwhile. */
  isSubmitting: boolean;
}

type Of<Payload> = { payload: Payload; meta: { cartKey: string } };

export type SwapCartAction =
  | ({ type: 'ADD_SWAP_CART_ENTRY' } & Of<CreateSwapEntry>)
  | ({ type: 'ADD_SWAP_CART_ENTRY_NOTE' } & Of<{ bundleKey: string; notes?: string }>)
  | ({ type: 'REMOVE_SWAP_CART_ITEM' } & Of<{ bundleKey: string }>)
  | ({ type: 'CLEAR_SWAP_CART_ITEMS' } & Of<undefined>)
  | ({ type: 'SUBMIT_SWAP_CART_PENDING' } & Of<undefined>)
  | ({ type: 'SUBMIT_SWAP_CART_FULFILLED' } & Of<{
      response: SwapSubmitResponse;
      /** By their bundle keys: others may have joined the cart meanwhile. */
      sent: readonly string[];
    }>)
  | ({ type: 'SUBMIT_SWAP_CART_REJECTED' } & Of<undefined>);

const EMPTY_CART: SwapCart = { entries: [], isSubmitting: false };

type SwapCarts = Readonly<Record<string, SwapCart>>;

export function swapCartsReducer(state: SwapCarts = {}, action: SwapCartAction): SwapCarts {
  const cartKey = action.meta?.cartKey;
  if (cartKey === undefined) return state;
  const cart = state[cartKey] ?? EMPTY_CART;
  const next = changeCart(cart, action);
  return next === cart ? state : { ...state, [cartKey]: next };
}

function changeCart(cart: SwapCart, action: SwapCartAction): SwapCart {
  switch (action.type) {
    case 'ADD_SWAP_CART_ENTRY':
      return action.meta.cartKey !== SWAPS_CART
        ? { isSubmitting: cart.isSubmitting, entries: [action.payload] }
        : // What was answered was said of another cart.
          {
            ...cart,
            submitResponse: undefined,
            entries: inCartOrder([...cart.entries, action.payload]),
          };
    case 'ADD_SWAP_CART_ENTRY_NOTE': {
      const { bundleKey, notes } = action.payload;
      return {
        ...cart,
        entries: cart.entries.map((entry) =>
          entry.bundleKey === bundleKey ? { ...entry, notes } : entry,
        ),
      };
    }
    case 'REMOVE_SWAP_CART_ITEM':
      return withoutEntry(cart, action.payload.bundleKey);
    case 'CLEAR_SWAP_CART_ITEMS':
      return EMPTY_CART;
    case 'SUBMIT_SWAP_CART_PENDING':
      return { ...cart, isSubmitting: true };
    case 'SUBMIT_SWAP_CART_FULFILLED': {
      const { response, sent } = action.payload;
      if (!response.IsValid) return { ...cart, isSubmitting: false, submitResponse: response };
      return {
        ...EMPTY_CART,
        entries: cart.entries.filter(({ bundleKey }) => !sent.includes(bundleKey)),
      };
    }
    case 'SUBMIT_SWAP_CART_REJECTED':
      return { ...cart, isSubmitting: false };
    default:
      return cart;
  }
}

/** The most credit first, and of equals the older. */
const inCartOrder = (entries: CreateSwapEntry[]) => sortBy(entries, [(entry) => -creditOf(entry)]);

const creditOf = ({ scheduleEntry, twoWayScheduleEntry }: CreateSwapEntry) =>
  (scheduleEntry.Credit ?? 0) + (twoWayScheduleEntry?.Credit ?? 0);

function withoutEntry({ submitResponse, ...cart }: SwapCart, bundleKey: string): SwapCart {
  const { Data } = submitResponse ?? {};
  return {
    ...cart,
    entries: cart.entries.filter((entry) => entry.bundleKey !== bundleKey),
    submitResponse: submitResponse && { ...submitResponse, Data: Data && omit(Data, [bundleKey]) },
  };
}

export const getSwapCartState = (state: RootState, cartKey = SWAPS_CART): SwapCart =>
  state.swaps.carts[cartKey] ?? EMPTY_CART;

/** Whether an assignment changes hands in a swap that is to be sent, on either side of it. */
export const isInSwapCart = (state: RootState, scheduleKey: string | undefined): boolean =>
  getSwapCartState(state).entries.some(
    ({ scheduleEntry, twoWayScheduleEntry }) =>
      scheduleEntry.ScheduleKey === scheduleKey || twoWayScheduleEntry?.ScheduleKey === scheduleKey,
  );

/** What speaks against a swap of the cart, by its assignments. */
export function getSwapErrors({ submitResponse }: SwapCart, bundleKey: string) {
  const errors = submitResponse?.IsValid === false ? submitResponse.Data?.[bundleKey] : undefined;
  return errors && Object.values(errors).some((reasons) => reasons?.length) ? errors : undefined;
}

export const isSwapCartBlocked = (cart: SwapCart): boolean =>
  cart.entries.some(({ bundleKey }) => getSwapErrors(cart, bundleKey) !== undefined);
