import { type CompanyQuestion, type Endpoints, inCompany } from '../../calls/endpoint.ts';
import { applyFor, choose } from '../../market/applying.ts';
import { applicationRecord, postingDetail, postingRecord } from '../../market/marketRecords.ts';
import { type MarketViewer, marketViewer } from '../../market/marketViewer.ts';
import { olderItem } from '../../schedule/olderItem.ts';
import { close, isWaiting, type Posting, post, SwapType, waitingOn } from '../../swaps/postings.ts';
import { Refusal } from '../../web/answer.ts';

const Validation = { alreadyExists: 1, noLongerExists: 2, success: 3 } as const;

/** Shifts on offer to everybody: those that nobody has yet, and those that colleagues post. */
export const swapMarket: Endpoints = {
  'GET schedule/swapMarketSchedule': inCompany((question) => {
    const { optionalQuery } = question;
    const viewer = marketViewer(question);
    const start = optionalQuery('DateStart')?.slice(0, 10) ?? viewer.today;
    const end = optionalQuery('DateEnd')?.slice(0, 10) ?? '9';
    const posted = viewer.postings
      .filter((one) => viewer.isListed(one) && one.shift.date >= start && one.shift.date <= end)
      .map((one) => postingRecord(viewer, one));
    const isWithOwn = optionalQuery('excludeScheduleEntries') !== 'true';
    return { Data: [...posted, ...(isWithOwn ? ownShifts(viewer, start, end) : [])].sort(byStart) };
  }),
  'GET schedule/swapMarketItemDetail': inCompany((question) => {
    const viewer = marketViewer(question);
    const posting = viewer.postingNamed(question.query('SwapMarketItemKey'));
    const requestKey = question.optionalQuery('SwapMarketItemRequestKey');
    const chosen = posting.applications.find((one) => one.requestKey === requestKey);
    return postingDetail(viewer, posting, chosen);
  }),
  'GET swap/swapMarket/actionNeeded': listOf(({ isListed, mayChoose }, posting) => {
    return isListed(posting) && waitingOn(posting).some((one) => mayChoose(posting, one));
  }),
  'GET swap/swapMarket/history': listOf(
    ({ isMine, myApplication }, posting) => isMine(posting) || myApplication(posting) !== undefined,
  ),
  'GET swap/swapMarket/selectStaff': inCompany((question) => {
    const viewer = marketViewer(question);
    const posting = viewer.postingNamed(question.query('SwapMarketItemKey'));
    return { Data: waitingOn(posting).map((one) => applicationRecord(viewer, posting, one)) };
  }),

  'POST swap/swapMarketCreate': inCompany((question) => {
    const viewer = marketViewer(question);
    const swapType = question.body<0 | 1>('SwapMarketSwapType');
    const items =
      question.body<{ ScheduleEntryKey: string; Note?: string }[]>('SwapMarketItemCreates');
    return {
      Data: items.map(({ ScheduleEntryKey, Note }) => {
        const shift = viewer.shiftNamed(ScheduleEntryKey);
        const notes = notesOf(question, Note);
        const isPosted = shift && viewer.onMarket(shift).posting;
        const isPossible = shift && viewer.isOwn(shift) && viewer.isSwappable(shift);
        if (isPossible) post(viewer.postings, shift, { swapType, notes });
        const end = isPossible ? 'success' : isPosted ? 'alreadyExists' : 'noLongerExists';
        return { ValidationStatus: { Key: Validation[end] } };
      }),
    };
  }),
  /** Nothing is answered to an application that was taken. */
  'POST swap/swapMarket/staffApplyForShift': inCompany((question) => {
    const viewer = marketViewer(question);
    const posting = viewer.postingNamed(question.body('SwapMarketItemKey'));
    const reasons = applyFor(viewer, posting, {
      inReturn: viewer.shiftNamed(question.optionalBody('ScheduleEntryKey')),
      isEscalated: question.optionalBody<boolean>('EscalateValidationWarnings') ?? false,
      notes: notesOf(question, question.optionalBody('Note')),
    });
    if (!reasons.length) return undefined;
    const byShift = { [posting.shift.shiftKey]: reasons.map((Message) => ({ Message })) };
    return { IsValid: false, Data: { [question.body('BundleKey')]: byShift } };
  }),
  'POST swapMarket/undo': inCompany((question) => {
    const { ownStaff, applicationNamed } = marketViewer(question);
    const { application } = applicationNamed(question.body('SwapMarketItemRequestKey'));
    if (application.staff !== ownStaff) throw new Refusal(403);
    if (!isWaiting(application)) throw decidedMeanwhile();
    application.status = 'canceled';
  }),
  'POST swapMarket/remove': inCompany((question) => {
    const { postings, postingNamed, mayRemove } = marketViewer(question);
    const posting = postingNamed(question.body('SwapMarketItemKey'));
    if (!mayRemove(posting)) throw decidedMeanwhile();
    const isAll = question.optionalBody<boolean>('RemoveAllSplitHalves') ?? false;
    const halves = postings.filter((one) => isAll && mayRemove(one) && isOtherHalf(posting, one));
    for (const one of [posting, ...halves]) close(one, true);
  }),
  'POST swapMarket/approve': approval(),
  'POST swapMarket/approveTwoWay': approval(SwapType.twoWay),
};

function listOf(isListed: (viewer: MarketViewer, posting: Posting) => boolean) {
  return inCompany((question) => {
    const viewer = marketViewer(question);
    const listed = viewer.postings.filter((posting) => isListed(viewer, posting));
    return { Data: listed.toReversed().map((posting) => postingRecord(viewer, posting)) };
  });
}

function approval(swapType?: number) {
  return inCompany((question) => {
    const { applicationNamed, mayChoose, isAdmin } = marketViewer(question);
    const { posting, application } = applicationNamed(question.body('SwapMarketItemRequestKey'));
    if (swapType !== undefined && posting.swapType !== swapType) throw new Refusal(400);
    if (!isWaiting(application)) throw decidedMeanwhile();
    if (!mayChoose(posting, application)) throw new Refusal(403);
    application.notes.push(...notesOf(question, question.optionalBody('Note')));
    choose(posting, application, isAdmin);
  });
}

/** What is posted of them stands among the posted shifts. */
const ownShifts = (viewer: MarketViewer, start: string, end: string) =>
  viewer
    .shiftsFrom(start, end)
    .filter((shift) => viewer.isOwn(shift) && viewer.onMarket(shift).posting?.shift !== shift)
    .map((shift) => ({ ...olderItem(viewer.company, shift), ScheduleEntryType: 'ScheduleEntry' }));

const byStart = (one: ReturnType<typeof olderItem>, other: ReturnType<typeof olderItem>) =>
  startOf(one) < startOf(other) ? -1 : Number(startOf(one) > startOf(other));
const startOf = ({ Date: date, StartDateTimeLocal }: ReturnType<typeof olderItem>) =>
  StartDateTimeLocal ?? date;

/** Cut at the split, one ends as the other begins. */
const isOtherHalf = ({ shift: one, from }: Posting, { shift: other, from: holder }: Posting) =>
  one !== other &&
  from === holder &&
  one.task === other.task &&
  (one.end === other.start || other.end === one.start);

const notesOf = ({ account: { firstName, lastName } }: CompanyQuestion, note = '') =>
  note.trim() ? [{ firstName, lastName, note: note.trim() }] : [];

const decidedMeanwhile = () =>
  new Refusal(400, { ModelState: { '': ['This has been decided already.'] } });
