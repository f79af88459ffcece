import {
  SwapMarketItemRequestStatusType,
  SwapMarketItemStatusType,
  SwapMarketSwapType,
} from 'app/foundation/sharedTypes';
import type { AppStore } from 'app/root/store';
import { openNorth } from 'app/session/testCompany';
import { answerCalls, answerLate, json, lookWithoutPauses } from 'app/session/testSupport';
import {
  approveSwapMarketItemRequest,
  removeSwapMarketItem,
  submitSwapMarketStaffApplyForShift,
  undoSwapMarketItemRequest,
} from './marketActions';
import { submitSwapMarketItems } from './posting/submitSwapMarketItems';
import type { SwapMarketItemDetail } from './types';

const staff = (StaffMemberKey: string) => ({
  StaffMemberKey,
  FirstName: 'A',
  LastName: 'B',
  Abbreviation: 'AB',
});
const entry = (ScheduleKey: string) => ({
  ScheduleKey,
  Date: '2027-03-14T00:00:00',
  Task: { TaskKey: 't', Name: 'T', Abbreviation: 'T', ShowStartTime: true, ShowEndTime: true },
  StaffMember: staff('maya'),
});
const offer = {
  bundleKey: 'bundle',
  scheduleEntry: { ...entry('posted'), SwapMarketItemKey: 'item' },
  newStaff: staff('owen'),
  notes: 'Gladly',
};

let store: AppStore;
beforeAll(lookWithoutPauses);
beforeEach(() => {
  store = openNorth();
});

const post = (key: string, notes: string) =>
  submitSwapMarketItems({
    scheduleEntry: entry(key),
    notes,
    swapMarketSwapType: SwapMarketSwapType.OneWay,
    isBypassingThreshold: false,
    isForcingFirstCome: false,
  });

const APPLY = 'POST /swap/swapMarket/staffApplyForShift';
const apply = submitSwapMarketStaffApplyForShift(offer);

test('an application names the shift, and the one that is given in return', async () => {
  const { callsTo } = answerCalls();
  await store.dispatch(apply);
  await store.dispatch(
    submitSwapMarketStaffApplyForShift({ ...offer, twoWayScheduleEntry: entry('own') }),
  );
  const oneWay = {
    CompanyKey: 'north',
    StaffKey: 'maya',
    SwapMarketItemKey: 'item',
    Note: 'Gladly',
    BundleKey: 'bundle',
    SwapType: 0,
    EscalateValidationWarnings: false,
  };
  expect(callsTo(APPLY).map(({ body }) => JSON.parse(body))).toEqual([
    oneWay,
    { ...oneWay, SwapType: 1, ScheduleEntryKey: 'own' },
  ]);
});

test('an empty answer is a yes, and what is gone was not changed', async () => {
  answerCalls({ [APPLY]: () => new Response(null, { status: 204 }) });
  expect(await store.dispatch(apply)).toMatchObject({ end: 'done', answer: null });
  answerCalls({ [APPLY]: () => json({}, 404) });
  expect(await store.dispatch(apply)).toMatchObject({ end: 'refused' });
});

test('a shift that the market did not take is not posted', async () => {
  answerCalls({
    'POST /swap/swapMarketCreate': () => json({ Data: [{ ValidationStatus: { Key: 1 } }] }),
  });
  expect(await store.dispatch(post('own', ''))).toMatchObject({ end: 'refused' });
});

const { ApprovedByStaff, RejectedByStaff } = SwapMarketItemRequestStatusType;
const { Completed } = SwapMarketItemStatusType;
const undo = undoSwapMarketItemRequest('request', 'item');
const remove = removeSwapMarketItem('item', false);
const giveToOwen = approveSwapMarketItemRequest({
  swapMarketItemKey: 'item',
  swapMarketItemRequestKey: 'request',
  staffMemberKey: 'owen',
});
const waiting = { CurrentUserHasPendingApplication: true, CurrentUserRequestItemStatus: 0 };

test.each<[string, typeof apply | typeof undo, Partial<SwapMarketItemDetail>, string]>([
  ['waits for a decision', apply, waiting, 'done'],
  [
    'is this person’s',
    apply,
    { SwapMarketItemStatus: Completed, CurrentUserRequestItemStatus: ApprovedByStaff },
    'done',
  ],
  ['knows of no application', apply, {}, 'unknown'],
  ['knows of none any more', undo, {}, 'done'],
  ['was theirs before they took it back', undo, { CurrentUserRequestItemStatus: 3 }, 'unknown'],
  ['was denied them before', undo, { CurrentUserRequestItemStatus: RejectedByStaff }, 'unknown'],
  ['is off the market', remove, { IsSwapMarketItemRemoved: true }, 'done'],
  ['was taken before', remove, { SwapMarketItemStatus: Completed }, 'unknown'],
  ['went to the one chosen', giveToOwen, { StaffMember: staff('owen') }, 'done'],
  ['waits for an administrator', giveToOwen, { PendingStaffMember: staff('owen') }, 'done'],
  ['went to somebody else', giveToOwen, { StaffMember: staff('noah') }, 'unknown'],
])('after a lost answer the shift %s', async (_, change, item, end) => {
  const lost = () => new Response('', { status: 504 });
  answerCalls({
    [APPLY]: lost,
    'POST /swapMarket/undo': lost,
    'POST /swapMarket/remove': lost,
    'POST /swapMarket/approve': lost,
    'GET /schedule/swapMarketItemDetail': () => json({ SwapMarketItemKey: 'item', ...item }),
  });
  expect(await store.dispatch(change)).toMatchObject({ end });
});

const late = {
  swapMarketItemKey: 'late',
  swapMarketItemRequestKey: 'late',
  staffMemberKey: 'owen',
};
const wanted = { ...entry('posted'), SwapMarketItemKey: 'late' };
const listed = { swapMarketItemKey: 'late', currentUserIsAllowedToRemoveShift: true };

/** `text` stands for all that may be another one from page to page. */
test.each<[string, (text: string) => typeof apply | typeof undo, object, object]>([
  [
    'asks for a shift',
    (text) =>
      submitSwapMarketStaffApplyForShift({
        ...offer,
        scheduleEntry: wanted,
        bundleKey: text,
        notes: text,
      }),
    {},
    waiting,
  ],
  ['takes that back', () => undoSwapMarketItemRequest('late', 'late'), waiting, {}],
  [
    'gives a shift away',
    (text) => approveSwapMarketItemRequest(late, text),
    {},
    { PendingStaffMember: staff('owen') },
  ],
  ['posts one', (text) => post('late', text) as typeof undo, {}, listed],
])(
  'whoever %s while the answer is lost may press again on a new page: it’s done once',
  async (_, change, ...found) => {
    let [record] = found;
    const answer = answerLate();
    answerCalls({
      [APPLY]: answer,
      'POST /swapMarket/undo': answer,
      'POST /swapMarket/approve': answer,
      'POST /swap/swapMarketCreate': answer,
      'GET /schedule/swapMarketItemDetail': () => json({ SwapMarketItemKey: 'late', ...record }),
      'GET /schedule/entry': () => json({ item: record }),
    });
    expect(await store.dispatch(change('first'))).toMatchObject({ end: 'unknown' });
    record = found[1];
    expect(await store.dispatch(change('second'))).toMatchObject({ end: 'done' });
  },
);
