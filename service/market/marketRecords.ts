import { hoursOf } from '../hospital/shifts.ts';
import { olderItem } from '../schedule/olderItem.ts';
import { olderStaffMember } from '../schedule/records.ts';
import { ConflictAction, conflictsOf } from '../swaps/conflicts.ts';
import {
  type Application,
  isOpen,
  isWaiting,
  type Note,
  type Posting,
  SwapType,
  waitingOn,
} from '../swaps/postings.ts';
import { viewsOfShift } from '../swaps/swapRecords.ts';
import type { MarketViewer } from './marketViewer.ts';

const ItemStatus = { open: 0, removed: 2, completed: 3 } as const;

const RequestStatus = {
  waitsForStaff: 0,
  waitsForAdmin: 2,
  approved: 3,
  rejectedByStaff: 5,
  rejectedByAdmin: 6,
  canceled: undefined,
} as const;

/** As lists show it. */
export function postingRecord(viewer: MarketViewer, posting: Posting) {
  const { shift, from, notes, isRemoved, swapType, item } = posting;
  const mine = viewer.myApplication(posting);
  return {
    ...olderItem(viewer.company, shift),
    StaffMember: olderStaffMember(from),
    Credit: hoursOf(shift),
    ScheduleEntryType: 'SwapMarketItem',
    SwapMarketItemKey: posting.itemKey,
    SwapMarketSwapType: swapType,
    SwapMarketItemStatus: isRemoved
      ? ItemStatus.removed
      : ItemStatus[isOpen(posting) ? 'open' : 'completed'],
    IsPendingApproval: isOpen(posting) && chosenOf(posting) !== undefined,
    CurrentUserRequestItemStatus: mine && RequestStatus[mine.status],
    HasNote: notes.length > 0,
    IsTagged: false,
    ...item,
  };
}

/** With all that its own screen shows and allows. `chosen` is whom the person looks at to decide. */
export function postingDetail(viewer: MarketViewer, posting: Posting, chosen?: Application) {
  const { ownStaff, rota, isMine, isListed, mayChoose, mayRemove, myApplication } = viewer;
  const { shift, from, marketType, swapType, notes, isRemoved, item } = posting;
  const record = postingRecord(viewer, posting);
  const mine = myApplication(posting);
  const isApplied = mine !== undefined && isWaiting(mine);
  const waiting = isOpen(posting) ? waitingOn(posting) : [];
  const isTrade = swapType === SwapType.twoWay;
  const conflicts = ownStaff ? conflictsOf(rota, ownStaff, shift) : [];
  const isTaken = !isOpen(posting) && !isRemoved;

  return {
    ...record,
    Task: {
      ...record.Task,
      ContactInstructions: 'Ask for the charge nurse.',
      Extension: '4120',
    },
    StaffMember: {
      ...olderStaffMember(shift.staff),
      ContactInstructions: from.isOpenShift ? undefined : 'Please call in the evening.',
      PhoneNumbers: from.isOpenShift ? [] : [{ Type: 'Cell', Number: '(555) 555-0117' }],
    },
    OriginalStaffMember: isTaken ? olderStaffMember(from) : undefined,
    PendingStaffMember: staffOf(chosenOf(posting)),
    ScheduleViews: viewsOfShift(rota, shift).map(({ scheduleViewKey, abbreviation }) => ({
      ScheduleViewKey: scheduleViewKey,
      Abbreviation: abbreviation,
    })),
    SwapMarketType: marketType,
    Notes: notes.map(noteRecord),
    ScheduleNote: shift.note,
    Tags: [],
    ShouldDisplaySelectStaff: waiting.some(
      (one) => mayChoose(posting, one) && !(isTrade && one.status === 'waitsForStaff'),
    ),
    CurrentUserIsStaffMember: isMine(posting),
    HasSwapOffers: isTrade && waiting.length > 0,
    CurrentUserIsAllowedToApplyForShift:
      ownStaff !== undefined && !isMine(posting) && !isApplied && isListed(posting),
    CurrentUserHasPendingApplication: isApplied,
    ExistingRequestKey: isApplied ? mine.requestKey : undefined,
    CurrentUserCanRemoveFromMarket: mayRemove(posting),
    IsSwapMarketItemRemoved: isRemoved,
    RequiresAdminApproval: Boolean(chosen?.needsAdmin) && !viewer.isAdmin,
    IsApplyForShiftRequireAdminApproval:
      conflicts.length > 0 &&
      conflicts.every(({ conflictAction }) => conflictAction === ConflictAction.warn),
    ...item,
  };
}

/** Those who want a shift, for whoever may choose. */
export const applicationRecord = (
  { mayChoose, isAdmin }: MarketViewer,
  posting: Posting,
  application: Application,
) => ({
  SwapMarketItemRequestKey: application.requestKey,
  StaffMember: staffOf(application),
  Notes: application.notes.map(noteRecord),
  RequiresAdminApproval: application.needsAdmin && !isAdmin,
  CurrentUserCanSelectStaff: mayChoose(posting, application),
});

const chosenOf = ({ applications }: Posting) =>
  applications.find(({ status }) => status === 'waitsForAdmin');

const staffOf = (application: Application | undefined) =>
  application && olderStaffMember(application.staff);

const noteRecord = ({ firstName, lastName, note }: Note) => ({
  SubmittedUserFirstName: firstName,
  SubmittedUserLastName: lastName,
  Note: note,
});
