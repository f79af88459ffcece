import { createSelector } from '@reduxjs/toolkit';
import { RequestConfigurationTaskDateSelectionType } from 'app/foundation/sharedTypes';
import type { RootState } from 'app/foundation/state';
import { omit } from 'es-toolkit/object';
import { shallowEqual } from 'react-redux';
import type { CustomForm } from './customForm';
import type { RequestDraft } from './drafts';
import { RequestConfigurationNecessityType } from './requestConfigurationTypes';
import { type RequestFormAction, requestFormReducer } from './requestForms';
import { NULL_REQUEST_TIME } from './requestTimeConstants';
import type { RequestPreview, RequestTask, StaffMember } from './types';

/** The days that a request is for, as "YYYY-MM-DD". */
export interface RequestCalendarState {
  /** Of a range: both or neither. */
  startDate?: string;
  endDate?: string;
  /** Picked one by one, in ascending order. */
  selectedDays: readonly string[];
  /** Those of them that are full. */
  selectedWaitlistDays: readonly string[];
}

/** The request that a person is putting together. It stays while they look at something else. */
export interface MakeRequestState extends RequestDraft {
  requestStaff?: StaffMember;
  requestTask?: RequestTask;
  /** `Both` until a task says how its days are picked. */
  requestingType: RequestConfigurationTaskDateSelectionType;
  calendarState: RequestCalendarState;
  /** "H:mm". The person wants none where it is empty, whatever is usual for the task. */
  startTime?: string;
  endTime?: string;
  /** The ways in which these days and times may change the schedule. The service offers none so far. */
  requestPreviews?: readonly RequestPreview[];
  /** The chosen one. */
  requestPreview?: RequestPreview;
  credit?: string;
  /** For the approver alone. */
  approvalNotes?: string;
  /** The company's own, where the task has one and the person has come to it. */
  requestForm?: CustomForm;
  /** Whether the days are decided together; the company's own way until the person chooses. */
  isBundled?: boolean;
  /** The calendar explains its colours once for each request. */
  isDisplayLegendNeeded: boolean;
}

const { Both, RangeOfDates } = RequestConfigurationTaskDateSelectionType;
const { Hidden, Optional } = RequestConfigurationNecessityType;

export const NO_DAYS: RequestCalendarState = { selectedDays: [], selectedWaitlistDays: [] };

export const initialMakeRequestState: MakeRequestState = {
  requestingType: Both,
  calendarState: NO_DAYS,
  isDisplayLegendNeeded: true,
};

export const selectRequestStaff = (staff: StaffMember) =>
  ({ type: 'SELECT_REQUEST_STAFF', payload: staff }) as const;

export const selectRequestTask = (task: RequestTask) =>
  ({ type: 'SELECT_REQUEST_TASK', payload: task }) as const;

/** What the person would most likely choose. It fills gaps, and never takes the place of a choice. */
export const suggestRequest = (suggestion: {
  requestStaff?: StaffMember;
  /** Of this person alone. */
  requestTask?: { of: string; task: RequestTask };
}) => ({ type: 'SUGGEST_REQUEST', payload: suggestion }) as const;

/** Further choices, merged into the others. What is listed as undefined is taken back. */
export const setMakeRequestState = (
  changes: Partial<
    Omit<MakeRequestState, 'requestStaff' | 'requestTask' | 'calendarState' | 'requestForm'>
  >,
) => ({ type: 'SET_MAKE_REQUEST_STATE', payload: changes }) as const;

/** The days are chosen, and with them come the task's rules for the first of them. */
export const chooseRequestDays = (calendarState: RequestCalendarState, task?: RequestTask) =>
  ({ type: 'CHOOSE_REQUEST_DAYS', payload: { calendarState, task } }) as const;

/** The person goes on with one that they have left. */
export const takeUpRequest = (draft: MakeRequestState) =>
  ({ type: 'TAKE_UP_REQUEST', payload: draft }) as const;

/** The request was sent or discarded. */
export const resetMakeRequestState = () => ({ type: 'RESET_MAKE_REQUEST_STATE' }) as const;

type MakeRequestAction =
  | ReturnType<
      | typeof selectRequestStaff
      | typeof selectRequestTask
      | typeof suggestRequest
      | typeof setMakeRequestState
      | typeof chooseRequestDays
      | typeof takeUpRequest
      | typeof resetMakeRequestState
    >
  | RequestFormAction;

export function makeRequestReducer(
  state: MakeRequestState = initialMakeRequestState,
  action: MakeRequestAction,
): MakeRequestState {
  switch (action.type) {
    case 'SELECT_REQUEST_STAFF':
      return selectStaff(state, action.payload);
    case 'SELECT_REQUEST_TASK':
      return selectTask(state, action.payload);
    case 'SUGGEST_REQUEST':
      return fillGaps(state, action.payload);
    case 'SET_MAKE_REQUEST_STATE': {
      const { requestingType = state.requestingType } = action.payload;
      const isSameWay = requestingType === state.requestingType;
      const isSameTime = !('startTime' in action.payload || 'endTime' in action.payload);
      return {
        ...(isSameWay && isSameTime ? state : withoutPreviews(state)),
        ...(!isSameWay && { calendarState: NO_DAYS }),
        ...action.payload,
      };
    }
    case 'CHOOSE_REQUEST_DAYS': {
      const { calendarState, task = state.requestTask } = action.payload;
      const next = {
        ...withoutPreviews(state),
        ...timesFor(task, state),
        // On other days the task may take none.
        ...(task?.CreditNecessityType === Hidden && { credit: undefined }),
        requestTask: task,
        calendarState,
      };
      const isSameForm = task?.RequestFormKey === state.requestTask?.RequestFormKey;
      return isSameForm ? next : { ...next, requestForm: undefined };
    }
    case 'SET_REQUEST_FORM':
    case 'EDIT_REQUEST_FORM':
      if (action.meta.requestBundleKey !== undefined) return state;
      return { ...state, requestForm: requestFormReducer(state.requestForm, action) };
    case 'TAKE_UP_REQUEST':
      return action.payload;
    case 'RESET_MAKE_REQUEST_STATE':
      return initialMakeRequestState;
    default:
      return state;
  }
}

/** They were made for other days or times. */
const withoutPreviews = (state: MakeRequestState): MakeRequestState =>
  omit(state, ['requestPreviews', 'requestPreview']);

/** What has nothing to do with the person or the task stays. */
const beginAnew = ({ isDisplayLegendNeeded, isBundled }: MakeRequestState): MakeRequestState => ({
  ...initialMakeRequestState,
  isDisplayLegendNeeded,
  isBundled,
});

/** Another person may ask for other tasks: all but the days goes. Chosen for nobody yet, a task stays. */
function selectStaff(state: MakeRequestState, requestStaff: StaffMember): MakeRequestState {
  if (state.requestStaff?.StaffMemberKey === requestStaff.StaffMemberKey) return state;
  if (!state.requestStaff) {
    return { ...omit(state, ['approver', 'approverFilter']), requestStaff };
  }
  return { ...beginAnew(state), calendarState: state.calendarState, requestStaff };
}

/** Days that were free for one task may be blocked for another. */
function selectTask(state: MakeRequestState, requestTask: RequestTask): MakeRequestState {
  if (state.requestTask?.Task.TaskKey === requestTask.Task.TaskKey) return state;
  const { RequestConfigurationTaskDateSelectionType: selectionType } = requestTask;
  return {
    ...beginAnew(state),
    requestStaff: state.requestStaff,
    requestTask,
    requestingType: selectionType === Both ? RangeOfDates : selectionType,
    ...timesFor(requestTask),
  };
}

function fillGaps(
  state: MakeRequestState,
  { requestStaff, requestTask }: ReturnType<typeof suggestRequest>['payload'],
): MakeRequestState {
  const next = requestStaff && !state.requestStaff ? selectStaff(state, requestStaff) : state;
  const isFitting = requestTask && next.requestStaff?.StaffMemberKey === requestTask.of;
  return isFitting && !next.requestTask ? selectTask(next, requestTask.task) : next;
}

/** The task's own times, where the person has none or may have none. */
function timesFor(
  task: RequestTask | undefined,
  { startTime, endTime }: Pick<MakeRequestState, 'startTime' | 'endTime'> = {},
) {
  const usual = defaultTimesOf(task);
  const necessity = task?.TimesNecessityType;
  const isKept = (time?: string) =>
    necessity !== Hidden && (Boolean(time) || (time === '' && necessity === Optional));
  return {
    startTime: isKept(startTime) ? startTime : usual.startTime,
    endTime: isKept(endTime) ? endTime : usual.endTime,
  };
}

function defaultTimesOf(task: RequestTask | undefined) {
  const timeOf = (time: string | undefined) =>
    task?.ForceTimes || time === NULL_REQUEST_TIME ? undefined : time;
  return {
    startTime: timeOf(task?.TaskDefaultStartTime),
    endTime: timeOf(task?.TaskDefaultEndTime),
  };
}

/** Without the company's form, so that nobody is drawn again for each letter that is written into it. */
export const getMakeRequestState = createSelector(
  (state: RootState) => state.requests.makeRequest,
  (draft): MakeRequestState => omit(draft, ['requestForm']),
  { memoizeOptions: { resultEqualityCheck: shallowEqual } },
);
export const getIsDisplayLegendNeeded = (state: RootState) =>
  getMakeRequestState(state).isDisplayLegendNeeded;

/** The first and the last day, or empty texts. */
export function getTaskDateRange({ calendarState }: MakeRequestState) {
  const { startDate, endDate, selectedDays } = calendarState;
  if (startDate && endDate) return { startDate, endDate };
  const [day = ''] = selectedDays;
  return { startDate: day, endDate: day };
}
