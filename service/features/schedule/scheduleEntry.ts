import { type Endpoints, inCompany } from '../../calls/endpoint.ts';
import type { Shift } from '../../hospital/shifts.ts';
import { type MarketViewer, marketViewer } from '../../market/marketViewer.ts';
import { isRemovalDecided, isRemovalPending } from '../../requests/removals.ts';
import { requestBookOf } from '../../requests/requestBook.ts';
import { itemOf, styleRecord } from '../../schedule/scheduleItems.ts';
import { isWaiting, MarketType, marketTypeOf, SwapType } from '../../swaps/postings.ts';
import { Refusal } from '../../web/answer.ts';
import { askedFor } from './schedule.ts';

const CELL = 2;
const PAGER = 3;

/** One entry with all that its own screen shows and allows. */
export const scheduleEntry: Endpoints = {
  'GET schedule/entry': inCompany((question) => {
    const { account, query, optionalQuery } = question;
    const { company, rota } = askedFor(question);
    const viewer = marketViewer(question);
    const shift = rota
      .shiftsOn(query('Date').slice(0, 10))
      .find(({ shiftKey }) => shiftKey === optionalQuery('ScheduleEntryKey'));
    if (!shift) throw new Refusal(404);

    const { startTime, endTime, isStruck, isCredit, ...item } = itemOf(company, shift);
    const isOwn = shift.staff.userKey === account.userKey;
    const { firstName, lastName } = shift.staff;
    return {
      item: {
        startDateTimeLocal: startTime,
        endDateTimeLocal: endTime,
        date: item.date,
        scheduleNote: shift.note,
        scheduleKey: shift.shiftKey,
        staffMemberUserKey: shift.staff.userKey,
        staffMemberUserName: shift.staff.userKey && `${firstName} ${lastName}`,
        hasPendingRemovalRequest: isRemovalPending(requestBookOf(rota), shift),
        isStruck,
        isCredit,
        isRemovalApprovalEnabled: isRemovalDecided(shift.task),
        isPagerNumberPageable: true,
        timeDisplayFormat: item.timeDisplayFormat,
        ...currentUserRights(isOwn, Boolean(shift.staff.userKey)),
        currentUserIsAllowedToSwap: isOwn && viewer.isSwappable(shift),
        isScheduleEntryPayrollLocked: false,
        staffDisplayFormat: FIRST_AND_LAST_NAME,
        tags: [],
        isTimePunchAttestationEnabled: false,
        scheduleViews: [],
        ...onMarket(viewer, shift),
        ...shift.entry,
        task: { ...taskDetail(shift), ...shift.entry?.task },
        staffMember: { ...staffDetail(shift), ...shift.entry?.staffMember },
      },
    };
  }),
};

const FIRST_AND_LAST_NAME = 5;

/** Whether it is on offer or wanted, and how it could be posted: whoever comes first can't offer anything in return. */
function onMarket(viewer: MarketViewer, shift: Shift) {
  const { posting, application } = viewer.onMarket(shift);
  const marketType = marketTypeOf(shift.task);
  const isFree = viewer.isOwn(shift) && viewer.isSwappable(shift);
  return {
    currentUserCanSendToSwapMarket: isFree,
    currentUserCanSplitShift: isFree,
    currentUserIsAllowedToRemoveShift:
      posting !== undefined && posting.shift === shift && viewer.mayRemove(posting),
    currentUserHasPendingApplication: application !== undefined && isWaiting(application),
    swapMarketItemKey: posting?.itemKey,
    swapMarketItemRequestKey: application?.requestKey,
    swapMarketSwapType: posting?.swapType ?? SwapType.oneWay,
    swapMarketTypeKey: marketType,
    twoWaySwapMarketTypeKey: marketType === MarketType.firstCome ? 0 : marketType,
  };
}

const currentUserRights = (isOwn: boolean, hasAccount: boolean) => ({
  currentUserIsMultipleSwapMarketSplitItems: false,
  currentUserIsStaffMember: isOwn,
  currentUserIsAllowedToRequestRemoveEntry: isOwn,
  currentUserCanMessageStaff: !isOwn && hasAccount,
  currentUserCanTigerTextStaff: false,
  currentUserCanSendVoalteToStaff: false,
  currentUserCanSendZaririToStaff: false,
  currentUserCanManageTimePunches: isOwn,
  currentUserCanEditTimePunches: isOwn,
  currentUserCanViewScheduleViews: true,
});

const taskDetail = ({ task, start, end }: Shift) => ({
  taskKey: task.taskKey,
  name: task.name,
  abbreviation: task.abbreviation,
  showStartTime: start !== undefined,
  showEndTime: end !== undefined,
  contactInstructions: task.isCredit ? 'Ask for the charge nurse.' : undefined,
  extension: task.isCredit ? '4120' : undefined,
  style: styleRecord(task.style),
});

const staffDetail = ({ staff }: Shift) => ({
  staffMemberKey: staff.staffKey,
  contactInstructions: 'Please call in the evening.',
  phoneNumbers: staff.isOpenShift
    ? []
    : [
        { type: CELL, phoneNumber: '555-0117', isBaseNumber: true },
        { type: PAGER, phoneNumber: '555-0163', isBaseNumber: true },
      ],
  firstName: staff.firstName,
  lastName: staff.lastName,
  abbreviation: staff.abbreviation,
  style: styleRecord(staff.style),
  order: staff.order,
});
