import { ContactType, SwapMarketSwapType, SwapMarketType } from 'app/foundation/sharedTypes';
import type { AppThunk } from 'app/foundation/state';
import { FontAwesomeIconNames, type IconName, type PaletteName } from 'app/kit';
import type { ScheduleEntryDetail } from 'app/schedule/state';
import { type Destination, destination } from 'app/session/navigation';
import type { Outcome } from 'app/session/server';
import { nextSwapStep, removeSwapMarketItem, undoSwapMarketItemRequest } from 'app/swaps';
import type { SwapOptions } from 'app/swaps/state';
import { ExternalMessaging } from './ExternalMessaging';

export interface EntryActionContext {
  entry: ScheduleEntryDetail;
  swapOptions: SwapOptions;
  /** Whether an entry's swap options also decide about sending it to the swap market. */
  isReleaseRestricted: boolean;
  /** What the company calls its market of shifts. */
  market: string;
  companyKey: string;
  /** How the names of the screens begin that belong to the stack in view. */
  fromRoute: 'Home' | 'Schedule';
  /** Of the entry's own screen. */
  routeKey: string;
}

/** A screen to go to, another app to open, or a change after which the entry's screen closes. */
type EntryActionEffect =
  | (Destination & { isPushed?: boolean })
  | { openApp: () => Promise<void> }
  | { change: AppThunk<Promise<Outcome>> };

export interface EntryAction {
  title: string | ((context: EntryActionContext) => string);
  isShown: (context: EntryActionContext) => boolean | undefined;
  /** Nothing while the entry lacks a value that it takes. */
  effect: (context: EntryActionContext) => EntryActionEffect | undefined;
  icon: IconName;
  colorScheme?: PaletteName;
  /** Filled with its colour in place of framed in it. */
  isSolid?: boolean;
  testProperty?: string;
}

const { Clock, TwoWaySwap, Message, ThumbTack, Scissors, Cancel, Delete } = FontAwesomeIconNames;

/**
 * What a person can do with an entry, in the order of the buttons. Those that lead to a screen show
 * where the stack has a screen of that name.
 */
export const entryActions: readonly EntryAction[] = [
  {
    title: 'Manage Time Punches',
    isShown: ({ entry }) => entry.CurrentUserCanManageTimePunches,
    effect: ({ entry, fromRoute }) =>
      destination(`${fromRoute}ManageTimePunches`, { scheduleEntry: entry, fromRoute }),
    icon: Clock,
  },
  {
    title: 'Swap',
    isShown: ({ entry }) => entry.CurrentUserIsAllowedToSwap,
    effect: chooseSwap,
    icon: TwoWaySwap,
    testProperty: 'ScheduleEntryDetails:SwapButton',
  },
  {
    title: 'Send Message',
    isShown: ({ entry }) => entry.CurrentUserCanMessageStaff,
    effect: messageUser,
    icon: Message,
    testProperty: 'ScheduleEntryDetails:SendMessageButton',
  },
  {
    title: 'Send TigerText',
    isShown: ({ entry }) => entry.CurrentUserCanTigerTextStaff,
    effect: ({ entry: { TigerTextRoleId: role, TigerTextOrganizationKey: organization } }) =>
      role && organization
        ? { openApp: () => ExternalMessaging.linkToConversation(role, organization) }
        : undefined,
    icon: Message,
    colorScheme: 'secondary',
    testProperty: 'ScheduleEntryDetails:TigerTextButton',
  },
  {
    title: 'Contact Via Voalte',
    isShown: ({ entry }) => entry.CurrentUserCanSendVoalteToStaff,
    effect: ({ entry: { VoalteUsername: name } }) =>
      name ? { openApp: () => ExternalMessaging.linkToVoalteStaffProfile(name) } : undefined,
    icon: Message,
    colorScheme: 'secondary',
  },
  {
    title: 'Contact Via Zariri',
    isShown: ({ entry }) => entry.CurrentUserCanSendZaririToStaff,
    effect: ({ entry: { ZaririRecipientKey: key } }) =>
      key ? { openApp: () => ExternalMessaging.linkToZaririStaff(key) } : undefined,
    icon: Message,
    colorScheme: 'secondary',
  },
  {
    title: ({ entry, market }) => `Send to ${market} ${swapKind(entry)}`,
    isShown: (context) =>
      context.entry.CurrentUserCanSendToSwapMarket && isSendingToMarketOffered(context),
    effect: sendToSwapMarket,
    icon: ThumbTack,
  },
  {
    title: 'Split Shift',
    isShown: ({ entry }) => entry.CurrentUserCanSplitShift,
    effect: (context) =>
      destination(`${context.fromRoute}SwapSplitShift`, {
        scheduleEntry: context.entry,
        showSendToAvailableShifts: isSendingToMarketOffered(context),
      }),
    icon: Scissors,
  },
  {
    title: ({ entry, market }) => {
      const halves = entry.CurrentUserIsMultipleSwapMarketSplitItems ? ' All Split Halves' : '';
      return `Remove${halves} from ${market}`;
    },
    isShown: ({ entry }) => entry.CurrentUserIsAllowedToRemoveShift,
    effect: removeFromSwapMarket,
    icon: Cancel,
    colorScheme: 'danger',
    isSolid: true,
  },
  {
    title: ({ entry }) =>
      entry.SwapMarketSwapType === SwapMarketSwapType.TwoWay
        ? 'Undo Swap Offer'
        : 'Undo Application',
    isShown: ({ entry }) => entry.CurrentUserHasPendingApplication,
    effect: undoApplication,
    icon: Cancel,
    colorScheme: 'danger',
    isSolid: true,
  },
  {
    title: 'Request To Remove',
    isShown: ({ entry }) =>
      entry.CurrentUserIsAllowedToRequestRemoveEntry && !entry.HasPendingRemovalRequest,
    effect: ({ entry, routeKey }) =>
      destination('RequestToRemove', { scheduleEntryDetail: entry, backFromKey: routeKey }),
    icon: Delete,
    colorScheme: 'danger',
  },
];

function chooseSwap({ entry, swapOptions, fromRoute }: EntryActionContext): EntryActionEffect {
  const step = nextSwapStep(swapOptions);
  switch (step) {
    case 'SwapSelectType':
      return destination(step, { scheduleEntry: entry, fromRoute });
    case 'SwapSelectStaff':
      return destination(`${fromRoute}SwapCreate`, { scheduleEntry: entry });
    case 'SwapTwoWay':
      return { ...destination(step, { scheduleEntry: entry }), isPushed: true };
  }
}

function messageUser({ entry, companyKey, fromRoute }: EntryActionContext) {
  const { StaffMemberUserKey: key, StaffMemberUserName: name } = entry;
  if (!key || !name) return undefined;
  const recipient = {
    key,
    companyKey,
    name,
    isActive: true,
    tagKey: 0,
    contactType: ContactType.User,
  };
  return destination(`${fromRoute}ComposeMessageBody`, { fromRoute, recipientUsers: [recipient] });
}

function isSendingToMarketOffered({ isReleaseRestricted, swapOptions }: EntryActionContext) {
  return !isReleaseRestricted || swapOptions.ShowSendToAvailableShifts === true;
}

const isSet = (type: SwapMarketType | undefined) => (type ?? SwapMarketType.None) !== 0;

/** An entry that can be offered either way names neither. */
function swapKind({ SwapMarketTypeKey, TwoWaySwapMarketTypeKey }: ScheduleEntryDetail): string {
  const isOneWay = isSet(SwapMarketTypeKey);
  if (isOneWay && isSet(TwoWaySwapMarketTypeKey)) return '';
  return isOneWay ? '(1-Way Swap)' : '(2-Way Swap)';
}

function sendToSwapMarket(context: EntryActionContext): EntryActionEffect {
  const { entry, fromRoute, routeKey: backFromKey } = context;
  const params = { scheduleEntry: entry, fromRoute, backFromKey };
  const isOneWay = isSet(entry.SwapMarketTypeKey);
  if (isOneWay && isSet(entry.TwoWaySwapMarketTypeKey)) {
    return destination(`${fromRoute}SwapAvailableShiftTypeSelect`, params);
  }
  const swapMarketSwapType = isOneWay ? SwapMarketSwapType.OneWay : SwapMarketSwapType.TwoWay;
  return destination(`${fromRoute}SwapAvailableShift`, { ...params, swapMarketSwapType });
}

function removeFromSwapMarket({ entry }: EntryActionContext) {
  const { SwapMarketItemKey: item, CurrentUserIsMultipleSwapMarketSplitItems: isSplit = false } =
    entry;
  return item ? { change: removeSwapMarketItem(item, isSplit) } : undefined;
}

function undoApplication({ entry }: EntryActionContext) {
  const { SwapMarketItemRequestKey: request, SwapMarketItemKey: item } = entry;
  return request ? { change: undoSwapMarketItemRequest(request, item) } : undefined;
}
