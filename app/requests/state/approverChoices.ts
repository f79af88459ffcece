import type { RootState } from 'app/foundation/state';
import type { TagRecord } from 'app/kit';
import { omit } from 'es-toolkit';
import type { RequestApprover } from './types';

/** Leaves those of the approvers who carry some of the tags. */
export interface ApproverFilter {
  tags: readonly TagRecord[];
  approverUserKeys: readonly string[];
}

/** Who is to decide next, and by what the list of them was narrowed down. */
export interface ApproverChoice {
  approver?: RequestApprover;
  approverFilter?: ApproverFilter;
}

/** Merged into what was chosen before, for the same bundle or the same shift to be removed. */
export const chooseApprover = (chosenFor: string, changes: ApproverChoice) =>
  ({ type: 'CHOOSE_APPROVER', payload: changes, meta: { chosenFor } }) as const;

export const forgetApprover = (chosenFor: string) =>
  ({ type: 'FORGET_APPROVER', meta: { chosenFor } }) as const;

type ApproverAction = ReturnType<typeof chooseApprover | typeof forgetApprover>;

type ApproverChoices = Readonly<Record<string, ApproverChoice>>;

/** The approver of one bundle or shift is never taken for another's: they may have other workflows. */
export function approverChoicesReducer(
  state: ApproverChoices = {},
  action: ApproverAction,
): ApproverChoices {
  switch (action.type) {
    case 'CHOOSE_APPROVER': {
      const { chosenFor } = action.meta;
      return { ...state, [chosenFor]: { ...state[chosenFor], ...action.payload } };
    }
    case 'FORGET_APPROVER':
      return omit(state, [action.meta.chosenFor]);
    default:
      return state;
  }
}

const NONE: ApproverChoice = {};

export const getApproverChoice = (state: RootState, chosenFor: string): ApproverChoice =>
  state.requests.approverChoices[chosenFor] ?? NONE;
