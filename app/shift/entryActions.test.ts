import { SwapMarketSwapType, SwapMarketType } from 'app/foundation/sharedTypes';
import type { ScheduleEntryDetail } from 'app/schedule/state';
import { type EntryActionContext, entryActions } from './entryActions';

const { FirstComeFirstServe, None } = SwapMarketType;

interface Case {
  entry?: Partial<ScheduleEntryDetail>;
  swapOptions?: EntryActionContext['swapOptions'];
  isReleaseRestricted?: boolean;
}

/** Each button that shows, and the screen it leads to. */
function buttonsFor({ entry, swapOptions = {}, isReleaseRestricted = false }: Case) {
  const context: EntryActionContext = {
    entry: { ScheduleKey: 'shift', ...entry } as ScheduleEntryDetail,
    swapOptions,
    isReleaseRestricted,
    market: 'Open Shifts',
    companyKey: 'north',
    fromRoute: 'Home',
    routeKey: 'details-1',
  };
  return entryActions
    .filter(({ isShown }) => isShown(context))
    .map(({ title, effect }) => ({
      title: typeof title === 'string' ? title : title(context),
      ...effect(context),
    }));
}

const oneWay = { SwapMarketTypeKey: FirstComeFirstServe, TwoWaySwapMarketTypeKey: None };
const twoWay = { SwapMarketTypeKey: None, TwoWaySwapMarketTypeKey: FirstComeFirstServe };
const bothWays = {
  SwapMarketTypeKey: FirstComeFirstServe,
  TwoWaySwapMarketTypeKey: FirstComeFirstServe,
};

const asOneWay = { swapMarketSwapType: SwapMarketSwapType.OneWay };
const asTwoWay = { swapMarketSwapType: SwapMarketSwapType.TwoWay };

test.each([
  ['one way', oneWay, '(1-Way Swap)', 'HomeSwapAvailableShift', asOneWay],
  ['two ways', twoWay, '(2-Way Swap)', 'HomeSwapAvailableShift', asTwoWay],
  ['no way named', {}, '(2-Way Swap)', 'HomeSwapAvailableShift', asTwoWay],
  ['either way', bothWays, '', 'HomeSwapAvailableShiftTypeSelect', {}],
])('sent to the swap market: %s', (_, types, suffix, screen, params) => {
  const [button] = buttonsFor({ entry: { CurrentUserCanSendToSwapMarket: true, ...types } });
  expect(button).toMatchObject({
    title: `Send to Open Shifts ${suffix}`,
    screen,
    params: { ...params, backFromKey: 'details-1', fromRoute: 'Home' },
  });
});

test.each([
  { ShowChooseStaff: true, screen: 'HomeSwapCreate' },
  { ShowTwoWaySwap: true, screen: 'SwapTwoWay', isPushed: true },
  { ShowChooseStaff: true, ShowTwoWaySwap: true, screen: 'SwapSelectType' },
  { ShowChooseStaff: true, ShowSendToAvailableShifts: true, screen: 'SwapSelectType' },
  { screen: 'SwapSelectType' },
])('a swap begins at $screen', ({ screen, isPushed, ...swapOptions }) => {
  const [swap] = buttonsFor({ entry: { CurrentUserIsAllowedToSwap: true }, swapOptions });
  expect(swap).toMatchObject({ title: 'Swap', screen, ...(isPushed && { isPushed }) });
});

const canGiveAway = { CurrentUserCanSendToSwapMarket: true, CurrentUserCanSplitShift: true };

test.each([
  ['not restricted', false, {}, ['Send to Open Shifts (2-Way Swap)', 'Split Shift'], true],
  ['restricted, not known yet', true, {}, ['Split Shift'], false],
  [
    'restricted and allowed',
    true,
    { ShowSendToAvailableShifts: true },
    ['Send to Open Shifts (2-Way Swap)', 'Split Shift'],
    true,
  ],
])('giving shifts away is %s', (_, isReleaseRestricted, swapOptions, titles, isSentOn) => {
  const buttons = buttonsFor({ entry: canGiveAway, isReleaseRestricted, swapOptions });
  expect(buttons.map(({ title }) => title)).toEqual(titles);
  expect(buttons.at(-1)).toMatchObject({ params: { showSendToAvailableShifts: isSentOn } });
});

test.each<[string, Partial<ScheduleEntryDetail>, string[]]>([
  ['nothing allowed', {}, []],
  [
    'split halves on offer',
    { CurrentUserIsAllowedToRemoveShift: true, CurrentUserIsMultipleSwapMarketSplitItems: true },
    ['Remove All Split Halves from Open Shifts'],
  ],
  [
    'on offer, and applied for',
    { CurrentUserIsAllowedToRemoveShift: true, CurrentUserHasPendingApplication: true },
    ['Remove from Open Shifts', 'Undo Application'],
  ],
  [
    'offered in return',
    { CurrentUserHasPendingApplication: true, SwapMarketSwapType: SwapMarketSwapType.TwoWay },
    ['Undo Swap Offer'],
  ],
  ['removable', { CurrentUserIsAllowedToRequestRemoveEntry: true }, ['Request To Remove']],
  [
    'removal asked for',
    { CurrentUserIsAllowedToRequestRemoveEntry: true, HasPendingRemovalRequest: true },
    [],
  ],
])('buttons of an entry: %s', (_, entry, titles) => {
  expect(buttonsFor({ entry }).map(({ title }) => title)).toEqual(titles);
});

test('a message goes to the one person; without their account there is nobody to write to', () => {
  const entry = { CurrentUserCanMessageStaff: true, StaffMemberUserName: 'Ada Moss' };
  expect(buttonsFor({ entry })).toEqual([{ title: 'Send Message' }]);
  expect(buttonsFor({ entry: { ...entry, StaffMemberUserKey: 'ada' } })[0]).toMatchObject({
    screen: 'HomeComposeMessageBody',
    params: {
      recipientUsers: [{ key: 'ada', name: 'Ada Moss', companyKey: 'north', contactType: 0 }],
    },
  });
});
