import { tellFailure } from 'app/answers';
import { type AppThunk, useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { DismissibleAlert } from 'app/kit';
import type { Outcome } from 'app/session/server';
import { sendNote } from './sendNote';
import { forgetNoteDraft, getNoteDraft, keepNoteDraft } from './state';

export interface NotePrompt {
  /** The record that the note is for. */
  recordKey: string;
  title: string;
  /** What the note is for. */
  subTitle?: string;
  /** On the button that sends the note. */
  sendLabel: string;
  placeholder?: string;
  /** The note as it is, where it's changed and not added to. */
  note?: string;
  maxLength: number;
  /** False keeps the note for another try. */
  send: (note: string) => Promise<boolean>;
}

/** Asks for a note. What was typed is there again until it was sent, or thrown away. */
export function useNotePrompt(prompt: NotePrompt) {
  const dispatch = useThunkDispatch();
  const draftKey = `${prompt.title} ${prompt.recordKey}`;
  const isSending = useAppSelector((state) => getNoteDraft(state, draftKey).isSending ?? false);
  return { isSending, ask: () => dispatch(askForNote(draftKey, prompt)) };
}

/** For `send`, where nothing typed is no note. `failure` is told when the note was refused. */
export const saveNote =
  (failure: string, save: (note: string) => Promise<Outcome>) => async (note: string) => {
    if (!note) return true;
    const outcome = await save(note);
    if (outcome.end !== 'done') tellFailure(failure, outcome);
    return outcome.end === 'done';
  };

function askForNote(
  draftKey: string,
  { title, subTitle, sendLabel, send, recordKey: _, note = '', ...input }: NotePrompt,
): AppThunk {
  return async (dispatch, getState) => {
    const defaultValue = getNoteDraft(getState(), draftKey).text || note;

    const take = async (typed = '') =>
      void (await dispatch(sendNote(draftKey, typed.trim(), send)));
    const prompt = await DismissibleAlert.prompt(
      title,
      [{ text: 'Cancel' }, { text: sendLabel, onPress: take }],
      { subTitle },
      { ...input, defaultValue },
    );
    prompt.promise.catch(function forgetUnlessClosed() {
      // Whoever puts the phone down has not thrown the note away.
      const text = prompt.isClosed ? (prompt.resolveValue ?? defaultValue) : '';
      dispatch(text ? keepNoteDraft(draftKey, { text }) : forgetNoteDraft(draftKey));
    });
  };
}
