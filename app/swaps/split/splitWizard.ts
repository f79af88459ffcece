import type { StaffMember } from 'app/schedule/state';
import { type ShiftHalf, SplitShiftActionType } from './submitSplitShift';

/** Time, first half, second half, review. */
export type SplitStep = 0 | 1 | 2 | 3;

export type Half = 'first' | 'second';

export type HalfErrors = Partial<Record<Half, string | null>>;

/** A split in the making. What belongs to a later step is as new until that step is reached. */
export interface SplitWizard extends Record<Half, ShiftHalf> {
  step: SplitStep;
  splitTime?: string;
  /** What the service said against either half. */
  errors: HalfErrors;
  isSending: boolean;
}

export type SplitEvent =
  | { type: 'cutAt'; splitTime: string }
  | { type: 'chose'; half: Half; actionType: SplitShiftActionType }
  | { type: 'gaveTo'; half: Half; staff: StaffMember }
  | { type: 'wrote'; half: Half; changes: Partial<Omit<ShiftHalf, 'actionType' | 'staff'>> }
  | { type: 'wentBack' }
  | { type: 'jumpedTo'; step: SplitStep }
  | { type: 'sent' }
  | { type: 'answered'; errors: HalfErrors };

/** `isOverride`: the company bypasses its threshold for the removal of shifts in any case. */
export function startSplit(isOverride: boolean): SplitWizard {
  const half = newHalf(isOverride);
  return { step: 0, first: half, second: half, errors: {}, isSending: false };
}

const newHalf = (isOverride: boolean): ShiftHalf => ({
  isBypassShiftRemovalThreshold: isOverride,
  isForceFirstComeFirstServed: false,
});

export const createSplitReducer =
  (isOverride: boolean) =>
  (state: SplitWizard, event: SplitEvent): SplitWizard => {
    if (event.type === 'answered') return { ...state, isSending: false, errors: event.errors };
    // What was sent must not change before its answer is there.
    if (state.isSending || !isOfStep(event, state.step)) return state;
    switch (event.type) {
      case 'cutAt':
        return goOn({ ...state, splitTime: event.splitTime });
      case 'chose': {
        const { half, actionType } = event;
        const chosen = { ...state, [half]: { ...state[half], actionType } };
        return actionType === SplitShiftActionType.Swap ? chosen : goOn(chosen);
      }
      case 'gaveTo':
        return goOn({ ...state, [event.half]: { ...state[event.half], staff: event.staff } });
      case 'wrote':
        return { ...state, [event.half]: { ...state[event.half], ...event.changes } };
      case 'wentBack':
        return isChoosingStaff(state)
          ? { ...state, [halfOf(state.step)]: newHalf(isOverride) }
          : goBack(state, (state.step - 1) as SplitStep, isOverride);
      case 'jumpedTo':
        return goBack(state, event.step, isOverride);
      case 'sent':
        return { ...state, isSending: true };
    }
  };

/** A second tap may still come from the page before. */
function isOfStep(event: SplitEvent, step: SplitStep): boolean {
  if (event.type === 'cutAt') return step === 0;
  const isChoice = event.type === 'chose' || event.type === 'gaveTo';
  return !isChoice || step === (event.half === 'first' ? 1 : 2);
}

/** On a half's own step, where the person has still to say who takes it. */
export const isChoosingStaff = (state: SplitWizard): boolean =>
  (state.step === 1 || state.step === 2) &&
  state[halfOf(state.step)].actionType === SplitShiftActionType.Swap;

/** What has to be chosen anew before the split can be sent again. Nothing, mostly. */
export function refusedHalves({ errors }: SplitWizard): string | undefined {
  if (errors.first && errors.second) return 'both shifts';
  if (errors.first) return 'Shift 1';
  return errors.second ? 'Shift 2' : undefined;
}

export const halfOf = (step: SplitStep): Half => (step === 1 ? 'first' : 'second');

const goOn = (state: SplitWizard): SplitWizard => ({
  ...state,
  step: Math.min(state.step + 1, 3) as SplitStep,
});

/** Forgets what was chosen from that step on; the note on the first half belongs to the review. */
function goBack(state: SplitWizard, step: SplitStep, isOverride: boolean): SplitWizard {
  if (step < 0 || step >= state.step) return state;
  const { splitTime, first } = state;
  const begun = startSplit(isOverride);
  switch (step) {
    case 0:
      return begun;
    case 1:
      return { ...begun, step, splitTime };
    default:
      return { ...begun, step, splitTime, first: { ...first, notes: undefined } };
  }
}
