import { dayNamed } from '../../calls/dayNamed.ts';
import { type Endpoints, inCompany } from '../../calls/endpoint.ts';
import { hoursOf, type Shift } from '../../hospital/shifts.ts';
import { marketViewer } from '../../market/marketViewer.ts';
import { scheduleList, staffRecord } from '../../schedule/scheduleItems.ts';
import { waitingOn } from '../../swaps/postings.ts';
import { viewsOfShift } from '../../swaps/swapRecords.ts';
import { Refusal } from '../../web/answer.ts';

const SWAP = 4;
const CREDIT_GOES_TO_NEW_STAFF = 1;

/** Assignments offered in return for a posted shift. */
export const marketOffers: Endpoints = {
  /** Those that the person could offer. */
  'GET availableShifts/availableSwapAssignments': inCompany((question) => {
    const { company, rota, shiftsFrom, isOwn, isSwappable } = marketViewer(question);
    const shifts = shiftsFrom(
      dayNamed(question.query('StartDate')),
      dayNamed(question.query('EndDate')),
    );
    return scheduleList(
      company,
      shifts.filter((shift) => isOwn(shift) && isSwappable(shift)),
      (shift) => ({ credit: hoursOf(shift), scheduleViews: viewsOfShift(rota, shift) }),
    );
  }),
  /** Those that colleagues have offered. */
  'GET availableShifts/twoWaySwapMarketOfferAssignments': inCompany((question) => {
    const { company, postingNamed, isMine, isAdmin } = marketViewer(question);
    const posting = postingNamed(question.query('SwapMarketItemKey'));
    if (!isMine(posting) && !isAdmin) throw new Refusal(403);
    const offers = new Map(waitingOn(posting).map((one) => [one.parts[1]?.shift, one]));
    return scheduleList(
      company,
      [...offers.keys()].filter((shift) => shift !== undefined),
      (shift) => ({
        requiresAdminApproval: offers.get(shift)?.needsAdmin,
        hasNote: Boolean(offers.get(shift)?.notes.length),
      }),
    );
  }),
  /** Both halves of the trade that one of them would make. */
  'GET availableShifts/twoWaySwapMarketOfferAssignmentCart': inCompany((question) => {
    const { company, rota, postingNamed, isMine, isAdmin } = marketViewer(question);
    const posting = postingNamed(question.query('SwapMarketItemKey'));
    if (!isMine(posting) && !isAdmin) throw new Refusal(403);
    const offered = question.optionalQuery('TwoWayScheduleKey');
    const offer = waitingOn(posting).find(
      ({ parts: [, inReturn] }) => !offered || inReturn?.shift.shiftKey === offered,
    );
    const parts = offer?.parts ?? [];
    const takerOf = (shift: Shift) => parts.find((part) => part.shift === shift)?.to;
    const list = scheduleList(
      company,
      parts.map(({ shift }) => shift),
      (shift) => ({
        itemType: SWAP,
        newStaffKey: takerOf(shift)?.staffKey,
        credit: hoursOf(shift),
        swapMarketItemRequestKey: offer?.requestKey,
        scheduleViews: viewsOfShift(rota, shift),
        requiresAdminApproval: offer?.needsAdmin,
        swapType: CREDIT_GOES_TO_NEW_STAFF,
      }),
    );
    for (const { to } of parts) list.staff[to.staffKey] ??= staffRecord(to);
    return list;
  }),
};
