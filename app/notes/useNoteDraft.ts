import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { sendNote } from './sendNote';
import { forgetNoteDraft, getNoteDraft, keepNoteDraft } from './state';

/** For a note with a page of its own. It is there again until it was sent, or thrown away. */
export function useNoteDraft(draftKey: string) {
  const dispatch = useThunkDispatch();
  const { text: note, isSending = false } = useAppSelector((state) =>
    getNoteDraft(state, draftKey),
  );
  return {
    note,
    isSending,
    write: (text: string) => dispatch(keepNoteDraft(draftKey, { text })),
    send: (send: () => Promise<boolean>) => dispatch(sendNote(draftKey, note, send)),
    forget: () => dispatch(forgetNoteDraft(draftKey)),
  };
}
