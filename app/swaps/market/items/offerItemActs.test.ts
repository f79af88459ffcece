import { SwapMarketSwapType, SwapMarketType } from 'app/foundation/sharedTypes';
import { offerItemActs } from './offerItemActs';

const { OneWay, TwoWay } = SwapMarketSwapType;
const { FirstComeFirstServe, StaffSelectMultiStaffQueue, None } = SwapMarketType;

type Item = Parameters<typeof offerItemActs>[0];

const twoWay = { SwapMarketSwapType: TwoWay };
const mayApply = { CurrentUserIsAllowedToApplyForShift: true };
const hasApplied = { CurrentUserHasPendingApplication: true };
const hasOffers = { CurrentUserIsStaffMember: true, HasSwapOffers: true };
const everything = {
  ...mayApply,
  ...hasApplied,
  ...hasOffers,
  ShouldDisplaySelectStaff: true,
  CurrentUserCanRemoveFromMarket: true,
};

test.each<[string, Item, string[]]>([
  ['nothing allowed', {}, []],
  ['first come', { ...mayApply, SwapMarketType: FirstComeFirstServe }, ['Pick Up Shift']],
  [
    'to be chosen',
    { ...mayApply, SwapMarketType: StaffSelectMultiStaffQueue },
    ['Apply for Shift'],
  ],
  [
    'of no kind',
    { ...mayApply, SwapMarketType: None, SwapMarketSwapType: null },
    ['Apply for Shift'],
  ],
  [
    'for another in return',
    { ...mayApply, ...twoWay, SwapMarketType: FirstComeFirstServe },
    ['Select Swap (2-Way)'],
  ],
  ['applied for', { ...hasApplied, SwapMarketSwapType: OneWay }, ['Undo Application']],
  ['another offered', { ...hasApplied, ...twoWay }, ['Undo Swap Offer']],
  ['given away, with offers', { ...hasOffers, SwapMarketSwapType: OneWay }, []],
  ['with offers to somebody else', { ...twoWay, HasSwapOffers: true }, []],
  [
    'everything allowed',
    { ...everything, ...twoWay },
    [
      'Select Staff',
      'Review Swap Offers',
      'Select Swap (2-Way)',
      'Undo Swap Offer',
      'Remove from Open Shifts',
    ],
  ],
])('%s', (_, item, titles) => {
  const acts = offerItemActs(item, { market: 'Open Shifts', isStaffSelected: false });
  expect(acts.map(({ title }) => title)).toEqual(titles);
});

test('once somebody is selected, there is nothing else to do but to decide', () => {
  const acts = offerItemActs(everything, { market: 'Open Shifts', isStaffSelected: true });
  expect(acts).toEqual([{ act: 'approve', title: 'Submit Swap Offer' }]);
});
