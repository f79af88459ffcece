import { RequestConfigurationTaskDateSelectionType } from 'app/foundation/sharedTypes';
import {
  AddRequestNoteRequiredType,
  type MakeRequestState,
  RequestConfigurationNecessityType,
} from '../../state';

const { RangeOfDates } = RequestConfigurationTaskDateSelectionType;
const { Required, Optional } = RequestConfigurationNecessityType;

interface Rule {
  isBroken: (draft: MakeRequestState, isRequestBundlingEnabled: boolean) => boolean;
  message: string;
}

/** As they stand on the form, from top to bottom. */
const rules: readonly Rule[] = [
  { isBroken: ({ requestStaff }) => !requestStaff, message: 'Select a staff member' },
  { isBroken: ({ requestTask }) => !requestTask, message: 'Select a task' },
  {
    isBroken: ({ requestingType, calendarState }) =>
      requestingType === RangeOfDates && !(calendarState.startDate && calendarState.endDate),
    message: 'Select a start and end date',
  },
  {
    isBroken: ({ requestingType, calendarState }) =>
      requestingType !== RangeOfDates && calendarState.selectedDays.length === 0,
    message: 'Select at least one date',
  },
  {
    isBroken: (draft) => areTimesRequired(draft) && !draft.startTime,
    message: 'Select a start time',
  },
  { isBroken: (draft) => areTimesRequired(draft) && !draft.endTime, message: 'Select an end time' },
  {
    isBroken: (draft) => isTypeToChoose(draft) && !draft.requestPreview,
    message: 'Select request type',
  },
  {
    isBroken: ({ requestTask, credit = '' }) =>
      !/\d/.test(credit) && (requestTask?.CreditNecessityType === Required || credit !== ''),
    message: 'Enter a credit value',
  },
  {
    isBroken: ({ requestTask, notes }) =>
      requestTask?.AddRequestNoteRequiredType === AddRequestNoteRequiredType.Required &&
      !notes?.trim(),
    message: 'Enter a note',
  },
  {
    isBroken: ({ requestTask, approver }, isRequestBundlingEnabled) =>
      isRequestBundlingEnabled && !!requestTask?.IsApproverSelectionRequired && !approver,
    message: 'Select an approver',
  },
];

/** What the request still needs before it can be sent: the first that is missing, or nothing. */
export function validate(
  draft: MakeRequestState,
  isRequestBundlingEnabled: boolean,
): string | undefined {
  return rules.find(({ isBroken }) => isBroken(draft, isRequestBundlingEnabled))?.message;
}

/** The same days and times may change the schedule in more than one way. */
export const isTypeToChoose = ({
  requestingType,
  startTime,
  endTime,
  requestPreviews = [],
}: MakeRequestState) =>
  requestingType === RangeOfDates && Boolean(startTime && endTime) && requestPreviews.length > 1;

/** Where they are optional, one time asks for the other. */
export function areTimesRequired({ requestTask, startTime, endTime }: MakeRequestState): boolean {
  const necessity = requestTask?.TimesNecessityType;
  return necessity === Required || (necessity === Optional && Boolean(startTime || endTime));
}
