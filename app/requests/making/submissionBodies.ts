import { RequestConfigurationTaskDateSelectionType } from 'app/foundation/sharedTypes';
import { getRequestFormSubmissionData } from '../forms/formRecords';
import {
  AddRequestNoteRequiredType,
  type MakeRequestState,
  RequestConfigurationNecessityType,
  type SubmittedDay,
} from '../state';

/** What the service calls the kinds of requests that are sent to "mobileRequest/addRequest". */
export enum AddRequestType {
  Add = 0,
  Remove = 1,
  Waitlist = 2,
}

/**
 * What every submission says of the request. Empty texts are left out, and so are times and a note where the task takes
 * none on these days: they may have been entered before the days were chosen, and nobody sees them any more.
 */
function describeRequest({ requestStaff, requestTask, ...draft }: MakeRequestState) {
  const isTimeHidden = requestTask?.TimesNecessityType === RequestConfigurationNecessityType.Hidden;
  const isNoteHidden = requestTask?.AddRequestNoteRequiredType === AddRequestNoteRequiredType.None;
  return {
    StaffMemberKey: requestStaff?.StaffMemberKey,
    TaskKey: requestTask?.Task.TaskKey ?? '',
    StartTime: (!isTimeHidden && draft.startTime) || undefined,
    EndTime: (!isTimeHidden && draft.endTime) || undefined,
    Credit: draft.credit || undefined,
    Notes: (!isNoteHidden && draft.notes) || undefined,
    HasNecessityTypes: true,
    RequestForm: getRequestFormSubmissionData(draft.requestForm),
  };
}

/** Who decides, what is written to them alone, and whether the days are decided together. */
const describeDecision = (draft: MakeRequestState) => ({
  ApprovalNote: draft.approvalNotes,
  AssignedApprovalUserKey: draft.approver?.approverUserKey,
  IsBundled: draft.isBundled,
});

/** How the schedule is to change, where the person had a choice. */
const describePreview = ({ requestPreview }: MakeRequestState) => ({
  ScheduleType: requestPreview?.ScheduleTypeId || undefined,
  Hash: requestPreview?.Hash || undefined,
});

/** The request as it was put together. */
export function buildSubmitRequestData(draft: MakeRequestState) {
  const { calendarState, requestingType } = draft;
  const isRange = requestingType === RequestConfigurationTaskDateSelectionType.RangeOfDates;
  const days = isRange ? [] : calendarState.selectedDays;
  const { startDate = '', endDate = startDate } = isRange
    ? calendarState
    : { startDate: days[0], endDate: days.at(-1) };
  return {
    SelectedDates: days,
    IsSelectedDates: days.length > 0,
    StartDate: startDate,
    EndDate: endDate,
    ...describeRequest(draft),
    ...describePreview(draft),
    CheckWaitlist: true,
    UserHasConfirmedRequestingSplitting: false,
    ...describeDecision(draft),
  };
}

/**
 * The same days, though they are full. Whoever waits has no approver yet, and no bundle. What they filled in goes along: nobody
 * asks for it again once a place is free.
 */
export function buildWaitlistData(draft: MakeRequestState) {
  const { startDate = '', endDate = startDate, selectedDays } = draft.calendarState;
  return {
    StartDate: startDate || (selectedDays[0] ?? ''),
    EndDate: endDate || (selectedDays.at(-1) ?? ''),
    ...describeRequest(draft),
    ...describePreview(draft),
    CheckWaitlist: true,
    ApprovalNote: draft.approvalNotes,
  };
}

/** Those days of a checked request that can go on. Most aren't full, and somebody was chosen to decide them. */
export function buildValidatedData(draft: MakeRequestState, days: readonly SubmittedDay[]) {
  return {
    SelectedDates: days.map((day) => day.Date),
    IsSelectedDates: true,
    ...describeRequest(draft),
    ...describePreview(draft),
    ...describeDecision(draft),
    CheckWaitlist: false,
  };
}
