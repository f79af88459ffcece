import { SwapDisplayStatusType } from 'app/foundation/sharedTypes';
import { useThunkDispatch } from 'app/foundation/state';
import { saveNote, useNotePrompt } from 'app/notes';
import { addSwapNote } from '../decisions';
import type { SwapItem } from '../state';
import { SwapNotes } from './SwapNotes';

const { Approved, AdminRejected, StaffRejected, Invalid } = SwapDisplayStatusType;
const ENDED = [Approved, AdminRejected, StaffRejected, Invalid];

/** As long as a swap is open there can be more. After that, only those that have some get more. */
export function SubmittedSwapNotes({ swap }: { swap: SwapItem }) {
  const dispatch = useThunkDispatch();
  const { ask, isSending } = useNotePrompt({
    recordKey: swap.RequestKey,
    title: 'Add Note',
    sendLabel: 'Add',
    maxLength: 200,
    done: 'Note Added',
    send: saveNote('Swap Note Not Added', (note) =>
      dispatch(addSwapNote(swap.RequestKey, note, swap.Note)),
    ),
  });
  const canAdd = Boolean(swap.Note) || !ENDED.includes(swap.SwapDisplayStatus);
  return <SwapNotes isSending={isSending} notes={swap.Note} onAddNote={canAdd ? ask : undefined} />;
}
