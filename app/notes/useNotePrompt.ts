import { tellFailure, tellUnlessSeen, useClosedWithScreen } from 'app/answers';
import { type AppThunk, useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { type AlertInstance, DismissibleAlert } from 'app/kit';
import { RouteKey } from 'app/session/navigation';
import { beginAct, type Outcome, renewed, within } from 'app/session/server';
import { useContext } from 'react';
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
  /** What is told once a note was sent, to whoever has left by then. Left out: `send` tells its end. */
  done?: string;
}

/** Asks for a note. What was typed is there again until it was sent, or thrown away. */
export function useNotePrompt(prompt: NotePrompt) {
  const dispatch = useThunkDispatch();
  const routeKey = useContext(RouteKey);
  const closeWithScreen = useClosedWithScreen();
  const draftKey = `${prompt.title} ${prompt.recordKey}`;
  const isSending = useAppSelector((state) => getNoteDraft(state, draftKey).isSending ?? false);
  const ask = async () => closeWithScreen(await dispatch(askForNote(draftKey, routeKey, prompt)));
  return { isSending, ask };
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
  routeKey: string,
  { title, subTitle, sendLabel, send, done, recordKey: _, note = '', ...input }: NotePrompt,
): AppThunk<Promise<AlertInstance>> {
  return async (dispatch, getState) => {
    const begun = beginAct();
    const defaultValue = getNoteDraft(getState(), draftKey, note).text;

    async function take(typed = '') {
      const act = renewed(begun);
      const text = typed.trim();
      const isSent = await within(act, () => dispatch(sendNote(draftKey, text, send)));
      if (isSent && text && done) dispatch(tellUnlessSeen({ act, routeKey, told: done }));
    }
    const prompt = await DismissibleAlert.prompt(
      title,
      [{ text: 'Cancel' }, { text: sendLabel, onPress: take }],
      { subTitle },
      { ...input, defaultValue },
    );
    prompt.promise.catch(function forgetUnlessClosed() {
      // Whoever puts the phone down has not thrown the note away.
      const text = prompt.isClosed ? (prompt.resolveValue ?? defaultValue) : note;
      dispatch(text === note ? forgetNoteDraft(draftKey) : keepNoteDraft(draftKey, { text }));
    });
    return prompt;
  };
}
