import { tellDone, tellFailure } from 'app/answers';
import { type AppThunk, useThunkDispatch } from 'app/foundation/state';
import { useNotePrompt } from 'app/notes';
import { RouteKey } from 'app/session/navigation';
import { getOwnAct, type Outcome } from 'app/session/server';
import { useContext } from 'react';
import { endSwap } from '../../endings';

interface NotedAct {
  /** What the note is for. */
  recordKey: string;
  subTitle?: string;
  send: (note: string) => AppThunk<Promise<Outcome>>;
  /** The title of the alert when it was refused. */
  failure: string;
  /** What is told once it's done. */
  done: string;
  ending: Parameters<typeof endSwap>[0];
}

/** A button that asks for a note, which may stay empty, before it sends anything. */
export function useNotedAct({ send, failure, done, ending, ...prompt }: NotedAct) {
  const dispatch = useThunkDispatch();
  const routeKey = useContext(RouteKey);
  const { ask, isSending } = useNotePrompt({
    ...prompt,
    title: 'Add Note',
    sendLabel: 'Submit',
    placeholder: 'Optional',
    maxLength: 200,
    async send(note) {
      const act = getOwnAct();
      const outcome = await dispatch(send(note));
      if (outcome.end !== 'done') {
        tellFailure(failure, outcome);
        return false;
      }
      tellDone(done, act);
      dispatch(endSwap(ending, routeKey));
      return true;
    },
  });
  return { open: ask, isBusy: isSending };
}
