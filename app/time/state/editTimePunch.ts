import type { DstSelectionType } from 'app/foundation/sharedTypes';
import type { RootState } from 'app/foundation/state';
import type { WallText } from './times';
import type { AttestationMessageKey, ClockTask, TimePunchKey } from './types';

declare module 'app/foundation/state' {
  interface RootState {
    editTimePunch: ReturnType<typeof editTimePunchReducer>;
  }
}

type Key = number | string;
type Optional<Value> = Value | null | undefined;

/** A punch that is being put right or added, as the form has it. */
export interface EditTimePunchEvent {
  timePunchEventKey?: Optional<TimePunchKey>;
  timePunchEventRequestKey?: Optional<Key>;
  scheduleEntryKey: string;
  staffMemberKey: string;
  scheduleTask?: Optional<ClockTask>;
  timeClockTask?: Optional<ClockTask>;
  effectiveStartDateTimeLocal?: Optional<WallText>;
  effectiveEndDateTimeLocal?: Optional<WallText>;
  reasonCode?: Optional<string>;
  timeClockReasonCodeKey?: Optional<Key>;
  note?: Optional<string>;
  clockInNote?: Optional<string>;
  clockOutNote?: Optional<string>;
  isStruck?: boolean;
  location?: Optional<{ Name: string }>;
  mealBreakOverride?: Optional<{ Name: string }>;
  timePunchAttestationMessageKey?: Optional<AttestationMessageKey>;
  isTimePunchAttestationEnabled?: boolean;
  /** Which of two is meant, for times that a clock change repeats. */
  dstOptions?: DstOptions;
}

export interface DstOptions {
  StartDstSelection: DstSelectionType;
  EndDstSelection: DstSelectionType;
}

/**
 * One editing of one punch: two stacks may have an editor open, each with a picker over it. What is
 * chosen on pages of their own belongs to the editing that opened them.
 */
export type PunchEditing = `editPunch ${string}`;

type EditTimePunchState = Readonly<Partial<Record<PunchEditing, EditTimePunchEvent>>>;

type EditTimePunchAction =
  | { type: 'PUNCH_EDIT_OPENED'; payload: EditTimePunchEvent; meta: { editing: PunchEditing } }
  | {
      type: 'PUNCH_EDIT_CHANGED';
      payload: Partial<EditTimePunchEvent>;
      meta: { editing: PunchEditing };
    }
  | { type: 'PUNCH_EDIT_CLOSED'; meta: { editing: PunchEditing } };

const initialState: EditTimePunchState = {};

export function editTimePunchReducer(
  state = initialState,
  action: EditTimePunchAction,
): EditTimePunchState {
  switch (action.type) {
    case 'PUNCH_EDIT_OPENED':
      return { ...state, [action.meta.editing]: action.payload };
    case 'PUNCH_EDIT_CHANGED': {
      const punch = state[action.meta.editing];
      // A picker may outlive its editor.
      return punch ? { ...state, [action.meta.editing]: { ...punch, ...action.payload } } : state;
    }
    case 'PUNCH_EDIT_CLOSED': {
      const { [action.meta.editing]: _closed, ...others } = state;
      return others;
    }
    default:
      return state;
  }
}

export const openPunchEdit = (
  editing: PunchEditing,
  payload: EditTimePunchEvent,
): EditTimePunchAction => ({ type: 'PUNCH_EDIT_OPENED', payload, meta: { editing } });

/** Changes what is given, and leaves the rest as it is. */
export const changePunchEdit = (
  editing: PunchEditing,
  payload: Partial<EditTimePunchEvent>,
): EditTimePunchAction => ({ type: 'PUNCH_EDIT_CHANGED', payload, meta: { editing } });

export const closePunchEdit = (editing: PunchEditing): EditTimePunchAction => ({
  type: 'PUNCH_EDIT_CLOSED',
  meta: { editing },
});

export const getPunchEdit = (state: RootState, editing: PunchEditing) =>
  state.editTimePunch[editing];
