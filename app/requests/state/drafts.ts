import type { RootState } from 'app/foundation/state';
import type { TagRecord } from 'app/kit';
import { omit } from 'es-toolkit/object';
import type { RequestApprover } from './types';

/** Leaves those of the approvers who carry some of the tags. */
export interface ApproverFilter {
  tags: readonly TagRecord[];
  approverUserKeys: readonly string[];
}

/** What a person chooses and writes, whatever they ask for. */
export interface RequestDraft {
  /** Decides next. */
  approver?: RequestApprover;
  approverFilter?: ApproverFilter;
  notes?: string;
}

interface OpenDraft extends RequestDraft {
  /** The screen that shows it. */
  routeKey?: string;
  /** Until that has ended, nothing else is sent for the same, on whichever screen. */
  isSending?: boolean;
  /** Of a bundle: the approver decides in the step in which it is already. */
  isCurrentStep?: boolean;
  /** The notes are there already, though what came after them was refused. */
  addedNotes?: string;
}

/** Merged into what there is for the same bundle, or for the same shift to be taken off. */
export const changeDraft = (draftKey: string, changes: OpenDraft) =>
  ({ type: 'CHANGE_REQUEST_DRAFT', payload: changes, meta: { draftKey } }) as const;

/** Its screen has closed. What is on its way stays: if it fails, the person can take it up again. */
export const closeDraft = (draftKey: string) =>
  ({ type: 'CLOSE_REQUEST_DRAFT', meta: { draftKey } }) as const;

type DraftAction = ReturnType<typeof changeDraft | typeof closeDraft>;

type Drafts = Readonly<Record<string, OpenDraft>>;

/** An approver of one bundle or shift is never taken for another's: they may have other workflows. */
export function draftsReducer(state: Drafts = {}, action: DraftAction): Drafts {
  switch (action.type) {
    case 'CHANGE_REQUEST_DRAFT': {
      const { draftKey } = action.meta;
      return { ...state, [draftKey]: { ...state[draftKey], ...action.payload } };
    }
    case 'CLOSE_REQUEST_DRAFT': {
      const { draftKey } = action.meta;
      return state[draftKey]?.isSending ? state : omit(state, [draftKey]);
    }
    default:
      return state;
  }
}

const NOTHING: OpenDraft = {};

export const getDraft = (state: RootState, draftKey: string): OpenDraft =>
  state.requests.drafts[draftKey] ?? NOTHING;
