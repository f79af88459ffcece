import { type AppThunk, useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { DismissibleAlert } from 'app/kit';
import { changeDraft, closeDraft, getDraft } from '../state';

export interface NotePrompt {
  /** The record that the note is for. */
  recordKey: string;
  title: string;
  /** On the button that sends the note. */
  sendLabel: string;
  placeholder?: string;
  maxLength: number;
  /** False keeps the note for another try. */
  send: (note: string) => Promise<boolean>;
}

/** Asks for a note. What was typed is there again until it was sent, or thrown away. */
export function useNotePrompt(prompt: NotePrompt) {
  const dispatch = useThunkDispatch();
  const draftKey = `${prompt.title} ${prompt.recordKey}`;
  const isSending = useAppSelector((state) => getDraft(state, draftKey).isSending ?? false);
  return { isSending, ask: () => dispatch(askForNote(draftKey, prompt)) };
}

function askForNote(
  draftKey: string,
  { title, sendLabel, send, recordKey: _, ...input }: NotePrompt,
): AppThunk {
  return async (dispatch, getState) => {
    const { notes: defaultValue = '' } = getDraft(getState(), draftKey);

    async function take(text = '') {
      const notes = text.trim();
      dispatch(changeDraft(draftKey, { notes, isSending: true }));
      const isSent = await send(notes);
      dispatch(changeDraft(draftKey, { isSending: false }));
      if (isSent) dispatch(closeDraft(draftKey));
    }
    const prompt = await DismissibleAlert.prompt(
      title,
      [{ text: 'Cancel' }, { text: sendLabel, onPress: take }],
      {},
      { ...input, defaultValue },
    );
    prompt.promise.catch(function forgetUnlessClosed() {
      // Whoever puts the phone down has not thrown the note away.
      const notes = prompt.isClosed ? (prompt.resolveValue ?? defaultValue) : '';
      dispatch(changeDraft(draftKey, { notes }));
    });
  };
}
