import { eventEmitter, RESUME_COMPLETE_EVENT } from 'app/foundation/appEvents';
import { Log } from 'app/foundation/log';
import type { AppThunk } from 'app/foundation/state';
import { getIsShowingBlockScreen, setBlockScreenState } from 'app/session/auth';
import { ExclusiveLock } from 'app/session/workflow';

/** Starts, resumes, sign-ins and pressed notifications run one at a time, behind the block screen. */
export const exclusiveLock = new ExclusiveLock();

let owedSequence: AppThunk<Promise<void>> | undefined;

export const withLifecycleLock =
  (sequence: AppThunk<Promise<void>>): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await exclusiveLock.acquire(
      () => dispatch(onResumeStart()),
      (isCancelled) => dispatch(onResumeComplete(isCancelled)),
    );
    try {
      await dispatch(sequence);
    } finally {
      exclusiveLock.release();
      const owed = owedSequence;
      owedSequence = undefined;
      if (owed) dispatch(owed);
    }
  };

/**
 * The running sequence may already have let the person in before the phone was put down: the check
 * that this return asks for comes after it, never not at all.
 */
export function runOnceUnlocked(sequence: AppThunk<Promise<void>>): void {
  Log.leaveBreadcrumb('Ignored resumeApplicationInternal as the Mutex was locked');
  owedSequence = sequence;
}

export const onResumeStart = (): AppThunk => (dispatch, getState) => {
  if (!getIsShowingBlockScreen(getState())) dispatch(setBlockScreenState(true));
};

export const onResumeComplete =
  (isCancelled: boolean): AppThunk =>
  (dispatch, getState) => {
    if (!isCancelled) eventEmitter.emit(RESUME_COMPLETE_EVENT);
    if (getIsShowingBlockScreen(getState())) dispatch(setBlockScreenState(false));
  };
