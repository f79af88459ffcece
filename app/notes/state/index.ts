import type { RootState } from 'app/foundation/state';
import { askBeforeSigningOutIf } from 'app/session/entrance/state';
import { omit } from 'es-toolkit/object';

declare module 'app/foundation/state' {
  interface RootState {
    noteDrafts: NoteDrafts;
  }
}

/** A note that was typed and hasn't reached the service. */
interface NoteDraft {
  text: string;
  isSending?: boolean;
}

type NoteDrafts = Readonly<Record<string, NoteDraft>>;

export const keepNoteDraft = (draftKey: string, draft: NoteDraft) =>
  ({ type: 'KEEP_NOTE_DRAFT', payload: draft, meta: { draftKey } }) as const;

/** It was sent, or thrown away. */
export const forgetNoteDraft = (draftKey: string) =>
  ({ type: 'FORGET_NOTE_DRAFT', meta: { draftKey } }) as const;

type NoteDraftAction = ReturnType<typeof keepNoteDraft | typeof forgetNoteDraft>;

export function noteDraftsReducer(state: NoteDrafts = {}, action: NoteDraftAction): NoteDrafts {
  switch (action.type) {
    case 'KEEP_NOTE_DRAFT':
      return { ...state, [action.meta.draftKey]: action.payload };
    case 'FORGET_NOTE_DRAFT':
      return omit(state, [action.meta.draftKey]);
    default:
      return state;
  }
}

const NOTHING: NoteDraft = { text: '' };

/** `note` is the one that stands there already: whoever has emptied it finds it empty. */
export const getNoteDraft = (state: RootState, draftKey: string, note = ''): NoteDraft =>
  state.noteDrafts[draftKey] ?? (note ? { text: note } : NOTHING);

askBeforeSigningOutIf(({ noteDrafts }) => Object.values(noteDrafts).some(({ text }) => text));
