import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { forgetNoteDraft, getNoteDraft, keepNoteDraft } from 'app/notes/state';

/** What somebody types is there again until it was sent or thrown away, also after its page was left. */
export function useNoteDraft(draftKey: string) {
  const dispatch = useThunkDispatch();
  const { text: note, isSending = false } = useAppSelector((state) =>
    getNoteDraft(state, draftKey),
  );
  return {
    note,
    isSending,
    write: (text: string) => dispatch(keepNoteDraft(draftKey, { text })),
    /** Resolves to whether the note has arrived. Until then it can't be changed, nor sent again. */
    async send(sendNote: () => Promise<boolean>) {
      dispatch(keepNoteDraft(draftKey, { text: note, isSending: true }));
      const isSent = await sendNote();
      dispatch(isSent ? forgetNoteDraft(draftKey) : keepNoteDraft(draftKey, { text: note }));
      return isSent;
    },
    forget: () => dispatch(forgetNoteDraft(draftKey)),
  };
}
