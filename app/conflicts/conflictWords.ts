import { AssignmentConflictType, type ConflictMessageData } from './state';

const Type = AssignmentConflictType;

/** With places for the values of the message's data and for chips, as `fillWords` fills them. */
type Words = string | ((data: ConflictMessageData) => string);

const UNAVAILABLE = '[{Staff} ]unavailable[ due to {Task}][ from {Hours}][ on {Date}]';
const INCOMPATIBLE = 'Incompatibility {Severity}[: Blocked by {Task}][ on {Date}]';
const OFF_AFTER_SERIES =
  'Minimum[ {HoursOffAfterSeries}] Hours Off[ After {NumberOfSeries} Consecutive Shifts]';

const incompatibleWith = ({ IsUnavailable }: ConflictMessageData) =>
  IsUnavailable ? UNAVAILABLE : `${INCOMPATIBLE}[ {Staff}]`;

/** Written by the company or the service. */
const ownWords = ({ CustomErrorMessage }: ConflictMessageData) =>
  CustomErrorMessage ? '{CustomErrorMessage}' : '{ErrorMessage}';

/** Conflicts that are missing here are only named. */
export const conflictWords: Partial<Record<number, Words>> = {
  [Type.IncompatibleOnSameDay]: incompatibleWith,
  [Type.IncompatibleDayToDay]: incompatibleWith,
  [Type.TimeCompatibility]: INCOMPATIBLE,
  [Type.TaskTimeCompatibility]: 'Incompatibility Warning[: Blocked by {Staff}][ on {Date}].',
  [Type.OverlapsUnavailableTimeAssignment]: UNAVAILABLE,
  [Type.OverlapsExistingAssignment]: UNAVAILABLE,

  [Type.DailySumGroupExceedsLimit]: 'Exceeds Daily Max[: {DailySumGroupName}]',
  [Type.DailySumGroupExistingWaitlist]: 'Exceeds Daily Max[: {DailySumGroupName}]',
  [Type.TaskShiftDateStaffCount]: 'Exceeds staff count[ of {MaxStaffCount}][ by {StaffCountOver}]',
  [Type.StaffTargetMax]: ({ CustomErrorMessage }) =>
    CustomErrorMessage
      ? '{CustomErrorMessage}'
      : 'Exceeds Max[: {StaffTargetName}][ of {StaffTargetTarget}][ by {StaffTargetDiff}]',
  [Type.StaffTargetMin]: ({ StartTime, EndTime }) =>
    `Below Min[: {StaffTargetName}] for ${StartTime ? '{StartTime}' : 'Any'} - ${EndTime ? '{EndTime}' : 'Any'}`,

  [Type.HoursOffAfterShift]: ({ IsConstraintOnExistingAssignment }) =>
    IsConstraintOnExistingAssignment
      ? 'Minimum Hours Off[ After {Task}][ of {HoursOffAfterShift} Hours]'
      : 'Minimum[ {HoursOffAfterShift}] Hours Off[ for {Task}]',
  [Type.BlockedBySeriesRuleHoursOffAfterSeriesConflictReason]: OFF_AFTER_SERIES,
  [Type.BlockedByExistingSeriesRuleHoursOffAfterSeriesConflictReason]: OFF_AFTER_SERIES,
  [Type.BlockedBySeriesRuleMaxNumberOfShiftDaysConflictReason]:
    'Exceeds Maximum Number of Consecutive Shifts[ for {Staff}]',
  [Type.BlockedBySeriesRuleMinNumberOfShiftDaysConflictReason]:
    '[{Staff} ]Is Under The Minimum Number of Consecutive Shifts Required',

  [Type.Credentialing]: ({ IsCredentialPending }) =>
    `[{Staff} ]${IsCredentialPending ? 'has pending credentialing' : 'is not credentialed'}[ for {CredentialName}]`,
  [Type.StaffNotSkilled]: '[{Staff} ]is ineligible[ for {Task}]',
  [Type.StaffAvailability]: '[{Staff} ]only available from {Hours}',
  [Type.LocationMembership]: '[{Staff} ]is not included in {LocationName}',
  [Type.StaffMemberInactiveAtLocation]: '[{Staff} ]is inactive[ in {LocationName}][ after {Date}]',
  [Type.DeactivatedStaff]: '[{Staff} ]deactivated[ past {Date}]',
  [Type.StaffInScheduleView]: '[{Staff} ]is not included in[ {Task}] Schedule Views',
  [Type.TaskInScheduleView]: 'Cannot swap[ {Task}] across Schedule Views',

  [Type.TaskShiftInactive]: 'Task Shift is inactive[ on {Date}]',
  [Type.NoTaskShift]: '[{Task} ]is not regularly scheduled[ on {Date}]',
  [Type.MustAssignMissingAssignment]:
    '[{Task} ]must have {MissingTask} assigned[ on {Date}][ for {Staff}]',
  [Type.PayrollLocking]: '{Date} is during a pay period that has been locked by your organization',

  [Type.RequestAlreadyAssigned]: ({ IsPublished }) =>
    `The staff member is already scheduled for this task[ on the date of {Date}]${IsPublished ? '' : ' but it is NOT published yet'}.`,
  [Type.RequestAlreadyHasPendingRequest]: 'The staff already has a pending request for this task.',
  [Type.RequestStaffReserve]: 'Not enough staff available[ for {Task}][ on {Date}]',
  [Type.RequestFlashScheduleAvailability]:
    'Flash Schedule Failed - Not enough staff available[ to cover {Task}][ on {Date}]',
  [Type.DuplicateWaitlistRequest]:
    'Unable to join the waitlist multiple times[ for {Task}] on the same day',
  [Type.RequestLimitDailyMax]: ownWords,
  [Type.RequestLimitStaffMemberLimitRequestMax]: ownWords,
  [Type.RequestLimitStaffMemberLimitTotalMax]: ownWords,
  [Type.CreditAllocationRequestLimit]: ownWords,
  [Type.LacksAdminPrivilegesOverStaff]: '{ErrorMessage}',

  [Type.SwapRequestEqualCredit]: 'Swap credits not equal',
  [Type.SwapThreshold]: 'Unable to submit swaps on or before {Date}',
  [Type.SwapDuplicateScheduleEntry]: 'Unable to have duplicate tasks on the same day',
  [Type.SwapAssignmentAlreadyExists]: 'Staff is already assigned to the Task being swapped',
};
