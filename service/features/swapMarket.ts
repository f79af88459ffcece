import type { Company } from '../hospital/companies.ts';
import { dateOf, dayNumber } from '../hospital/days.ts';
import type { EntryAnswer, Shift } from '../hospital/shifts.ts';
import { Refusal } from '../web/answer.ts';
import { type CompanyQuestion, type Endpoints, inCompany } from './feature.ts';
import { olderStaffMember, pascalCase } from './records.ts';
import { styleRecord } from './scheduleItems.ts';
import { rotaOrRefuse } from './scheduleViews.ts';

const DAYS_ON_OFFER = 56;

/** Shifts that nobody has yet are on offer to everybody; their keys name the offers too. */
export const swapMarket: Endpoints = {
  'GET schedule/swapMarketSchedule': inCompany((question) => {
    const { account, company, optionalQuery } = question;
    const start = optionalQuery('DateStart')?.slice(0, 10) ?? '';
    const end = optionalQuery('DateEnd')?.slice(0, 10) ?? '9';
    const isWithOwn = optionalQuery('excludeScheduleEntries') !== 'true';
    const shifts = comingShifts(question).filter(
      ({ date, staff }) =>
        (staff.isOpenShift || (isWithOwn && staff.userKey === account.userKey)) &&
        date >= start &&
        date <= end,
    );
    return { Data: shifts.map((shift) => olderItem(company, shift)) };
  }),
  'GET schedule/swapMarketItemDetail': inCompany((question) => {
    const offer = find(question, isOffer(question.query('SwapMarketItemKey')));
    return {
      ...olderItem(question.company, offer),
      ScheduleViews: [],
      IsApplyForShiftRequireAdminApproval: false,
    };
  }),

  'POST swap/swapMarket/staffApplyForShift': inCompany((question) => {
    const offer = find(question, isOffer(question.body('SwapMarketItemKey')));
    change(offer, {
      currentUserHasPendingApplication: true,
      swapMarketItemRequestKey: offer.shiftKey,
    });
    return { IsValid: true, Data: {} };
  }),
  'POST swapMarket/undo': inCompany((question) => {
    const request = question.body('SwapMarketItemRequestKey');
    const shift = find(question, ({ entry }) => entry?.swapMarketItemRequestKey === request);
    change(shift, { currentUserHasPendingApplication: false, swapMarketItemRequestKey: undefined });
  }),
  'POST swapMarket/remove': inCompany((question) => {
    const shift = find(question, isOffer(question.body('SwapMarketItemKey')));
    change(shift, { currentUserIsAllowedToRemoveShift: false, swapMarketItemKey: undefined });
    shift.item = { ...shift.item, isSwapMarket: false };
  }),
};

const isOffer =
  (key: string) =>
  ({ shiftKey, staff, entry }: Shift) =>
    entry?.swapMarketItemKey === key || (staff.isOpenShift && shiftKey === key);

function comingShifts({ company, world }: CompanyQuestion): Shift[] {
  const { shiftsOn } = rotaOrRefuse(world, company);
  const today = dayNumber(world.clock.now().toISOString().slice(0, 10));
  const days = Array.from({ length: DAYS_ON_OFFER }, (_, index) => dateOf(today - 7 + index));
  return days.flatMap(shiftsOn);
}

function find(question: CompanyQuestion, isMeant: (shift: Shift) => boolean): Shift {
  const shift = comingShifts(question).find(isMeant);
  if (!shift) throw new Refusal(404);
  return shift;
}

function change(shift: Shift, entry: EntryAnswer) {
  shift.entry = { ...shift.entry, ...entry };
}

export const olderItem = ({ companyKey, timeFormat }: Company, shift: Shift) => ({
  CompanyKey: companyKey,
  ScheduleKey: shift.shiftKey,
  Date: `${shift.date}T00:00:00`,
  StartDateTimeLocal: shift.start,
  EndDateTimeLocal: shift.end,
  TimeDisplayFormat: timeFormat === 'H:mm' ? '24-Hour' : '12-Hour',
  IsCredit: shift.task.isCredit,
  Task: {
    TaskKey: shift.task.taskKey,
    Name: shift.task.name,
    Abbreviation: shift.task.abbreviation,
    ShowStartTime: shift.start !== undefined,
    ShowEndTime: shift.end !== undefined,
    Style: pascalCase(styleRecord(shift.task.style)),
  },
  StaffMember: olderStaffMember(shift.staff),
  ...(shift.staff.isOpenShift && {
    ScheduleEntryType: 'SwapMarketItem',
    SwapMarketItemKey: shift.shiftKey,
    SwapMarketSwapType: 0,
  }),
});
