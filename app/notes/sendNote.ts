import type { AppThunk } from 'app/foundation/state';
import { forgetNoteDraft, keepNoteDraft } from './state';

/**
 * Resolves to whether the note has arrived. Until then it can't be changed, nor sent again; if it hasn't,
 * it is there for another try.
 */
export function sendNote(
  draftKey: string,
  text: string,
  send: (text: string) => Promise<boolean>,
): AppThunk<Promise<boolean>> {
  return async (dispatch) => {
    dispatch(keepNoteDraft(draftKey, { text, isSending: true }));
    const isSent = await send(text);
    dispatch(isSent ? forgetNoteDraft(draftKey) : keepNoteDraft(draftKey, { text }));
    return isSent;
  };
}
