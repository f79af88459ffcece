import { StaffDisplayFormat } from 'app/foundation/sharedTypes';
import type { DetailPhoneNumber, ScheduleEntryDetail, ScheduleEntryDetailDto } from './entryDetail';
import {
  type CompanyTimes,
  projectAvailableShiftPriority,
  projectStyle,
  timeDisplayFormatOf,
} from './scheduleItemProjections';

/** The company says how times are written where the entry doesn't. */
export function projectDetailItem(
  item: ScheduleEntryDetailDto,
  company?: CompanyTimes,
): ScheduleEntryDetail {
  const { task, staffMember } = item;
  return {
    StartDateTimeLocal: item.startDateTimeLocal,
    EndDateTimeLocal: item.endDateTimeLocal,
    Note: item.scheduleNote,
    StaffMemberPhoneNumbers: [],
    SwapMarketItemKey: item.swapMarketItemKey,
    SwapMarketItemRequestKey: item.swapMarketItemRequestKey,
    TaskContactInstructions: task.contactInstructions,
    ScheduleKey: item.scheduleKey,
    StaffMemberUserKey: item.staffMemberUserKey,
    StaffMemberUserName: item.staffMemberUserName,
    StaffContactInstructions: staffMember.contactInstructions,
    HasPendingRemovalRequest: item.hasPendingRemovalRequest,
    IsStruck: item.isStruck,
    IsCredit: item.isCredit,
    IsRemovalApprovalEnabled: item.isRemovalApprovalEnabled,
    IsPagerNumberPageable: item.isPagerNumberPageable,
    TimeDisplayFormat: timeDisplayFormatOf(item.timeDisplayFormat, company),
    TigerTextRoleId: item.tigerTextRoleId,
    TigerTextOrganizationKey: item.tigerTextOrganizationKey,
    VoalteUsername: item.voalteUsername,
    ZaririRecipientKey: item.zaririRecipientKey,
    CurrentUserIsMultipleSwapMarketSplitItems: item.currentUserIsMultipleSwapMarketSplitItems,
    CurrentUserIsAllowedToSwap: item.currentUserIsAllowedToSwap,
    CurrentUserCanSendToSwapMarket: item.currentUserCanSendToSwapMarket,
    CurrentUserCanSplitShift: item.currentUserCanSplitShift,
    CurrentUserHasPendingApplication: item.currentUserHasPendingApplication,
    CurrentUserIsAllowedToRemoveShift: item.currentUserIsAllowedToRemoveShift,
    CurrentUserIsStaffMember: item.currentUserIsStaffMember,
    CurrentUserIsAllowedToRequestRemoveEntry: item.currentUserIsAllowedToRequestRemoveEntry,
    CurrentUserCanMessageStaff: item.currentUserCanMessageStaff,
    CurrentUserCanTigerTextStaff: item.currentUserCanTigerTextStaff,
    CurrentUserCanSendVoalteToStaff: item.currentUserCanSendVoalteToStaff,
    CurrentUserCanSendZaririToStaff: item.currentUserCanSendZaririToStaff,
    CurrentUserCanManageTimePunches: item.currentUserCanManageTimePunches,
    CurrentUserCanEditTimePunches: item.currentUserCanEditTimePunches,
    CurrentUserCanViewScheduleViews: item.currentUserCanViewScheduleViews,
    IsScheduleEntryPayrollLocked: item.isScheduleEntryPayrollLocked,
    StaffDisplayFormat: staffDisplayFormatOf(item.staffDisplayFormat),
    Tags: (item.tags ?? []).map(({ tagKey, label, category, style }) => ({
      TagKey: tagKey,
      Label: label,
      Category: category,
      Style: projectStyle(style),
    })),
    Date: item.date,
    IsTimePunchAttestationEnabled: item.isTimePunchAttestationEnabled,
    ScheduleViews: item.scheduleViews,
    Task: {
      TaskKey: task.taskKey,
      Name: task.name,
      Abbreviation: task.abbreviation,
      ShowStartTime: task.showStartTime,
      ShowEndTime: task.showEndTime,
      ContactInstructions: task.contactInstructions,
      Extension: task.extension,
      Style: projectStyle(task.style),
    },
    StaffMember: {
      StaffMemberKey: staffMember.staffMemberKey,
      ContactInstructions: staffMember.contactInstructions,
      PhoneNumbers: (staffMember.phoneNumbers ?? []).map(
        ({ type, phoneNumber, linkOverride, isBaseNumber }): DetailPhoneNumber => ({
          Type: PHONE_NUMBER_KINDS[type],
          Number: phoneNumber,
          LinkOverride: linkOverride,
          IsBaseNumber: isBaseNumber,
        }),
      ),
      FirstName: staffMember.firstName,
      LastName: staffMember.lastName,
      Abbreviation: staffMember.abbreviation,
      Style: projectStyle(staffMember.style),
      Order: staffMember.order,
    },
    SwapMarketTypeKey: item.swapMarketTypeKey,
    TwoWaySwapMarketTypeKey: item.twoWaySwapMarketTypeKey,
    SwapMarketSwapType: item.swapMarketSwapType,
    AvailableShiftPriority: projectAvailableShiftPriority(item.availableShiftPriority ?? {}),
  };
}

/** The numbering of this answer alone. */
const PHONE_NUMBER_KINDS = ['Office', 'Other', 'Cell', 'Pager', 'Home', 'Main', 'Fax'];

function staffDisplayFormatOf(format: number | null | undefined): StaffDisplayFormat | undefined {
  return typeof format === 'number' && StaffDisplayFormat[format] !== undefined
    ? format
    : undefined;
}
