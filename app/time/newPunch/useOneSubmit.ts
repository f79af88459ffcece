import { type AppThunk, useThunkDispatch } from 'app/foundation/state';
import { getPosition, type Position } from 'app/platform/location/location';
import { useRef, useState } from 'react';
import type { NewPunch } from '../state';

/** What the page does then: close, let the person try again, or look for the punch before it sends another. */
export type SubmitEnd = 'closed' | 'open' | 'unsure';

export interface Circumstances {
  locate?: () => Promise<Position | undefined>;
  wasUnsure: boolean;
}

type Submit = (punch: NewPunch, circumstances: Circumstances) => AppThunk<Promise<SubmitEnd>>;

/** The second tap comes before the button has changed. */
export function useOneSubmit(send: Submit, position?: Position) {
  const dispatch = useThunkDispatch();
  const last = useRef<SubmitEnd | 'untried' | 'sending'>('untried');
  const [end, setEnd] = useState(last.current);

  function remember(next: typeof last.current) {
    last.current = next;
    setEnd(next);
  }

  async function submit(punch: NewPunch) {
    const { current } = last;
    if (current === 'sending' || current === 'closed') return;
    remember('sending');
    const locate = current === 'open' ? locateAnew : async () => position;
    remember(await dispatch(send(punch, { locate, wasUnsure: current === 'unsure' })));
  }
  return { isSending: end === 'sending' || end === 'closed', isUnsure: end === 'unsure', submit };
}

/** Whoever was refused may have walked to the door since. */
async function locateAnew(): Promise<Position | undefined> {
  const answer = await getPosition();
  return 'position' in answer ? answer.position : undefined;
}
