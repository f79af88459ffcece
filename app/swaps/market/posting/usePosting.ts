import { useRecordName } from 'app/answers';
import type { SwapMarketSwapType } from 'app/foundation/sharedTypes';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { useOneAtATime } from 'app/foundation/useOneAtATime';
import { useNoteDraft } from 'app/notes';
import { nameEntry } from 'app/schedule';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { RouteKey, useHeldBack } from 'app/session/navigation';
import { useContext, useState } from 'react';
import type { SwappedEntry } from '../../state';
import { cancelPosting, type PostingOrigin, sendPosting } from './postingMoves';

export interface PostingParams extends PostingOrigin {
  scheduleEntry: SwappedEntry;
  swapMarketSwapType: SwapMarketSwapType;
}

declare module 'app/session/place' {
  interface RouteParams {
    [name: `${string}SwapAvailableShift`]: PostingParams;
  }
}

/** The form for one assignment. The note is there again until it was posted, or thrown away by "Cancel". */
export function usePosting(params: PostingParams) {
  const { scheduleEntry, swapMarketSwapType } = params;
  const { AvailableShiftPriority: priority } = scheduleEntry;
  const dispatch = useThunkDispatch();
  const routeKey = useContext(RouteKey);
  const { note: notes, write, forget } = useNoteDraft(`posting ${scheduleEntry.ScheduleKey}`);
  const [chosen, setChosen] = useState({
    isBypassingThreshold: priority?.IsShiftRemovalThresholdOverrideEnabled ?? false,
    isForcingFirstCome: false,
  });
  const { isBusy: isSending, run } = useOneAtATime();
  useRecordName(nameEntry(scheduleEntry, useAppSelector(getSelectedCompanyOrThrow)));
  // The answer leads on.
  useHeldBack(isSending, () => {});

  const submit = () =>
    run(async () => {
      const posting = { scheduleEntry, swapMarketSwapType, notes, ...chosen };
      if (await dispatch(sendPosting(posting, { ...params, routeKey }))) forget();
    });

  function cancel() {
    forget();
    dispatch(cancelPosting({ ...params, routeKey }));
  }

  return {
    notes,
    write,
    chosen,
    change: (changes: Partial<typeof chosen>) => setChosen((last) => ({ ...last, ...changes })),
    isSending,
    submit,
    cancel,
  };
}
