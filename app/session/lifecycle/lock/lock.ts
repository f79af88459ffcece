import { eventEmitter, RESUME_COMPLETE_EVENT } from 'app/foundation/appEvents';
import type { AppThunk } from 'app/foundation/state';
import { cover, uncover } from './cover';
import { exclusiveLock } from './exclusiveLock';

/** Starts, resumes, sign-ins and links run one after the other, behind the cover. */
export const withLifecycleLock =
  (sequence: AppThunk<Promise<void>>): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await exclusiveLock.acquire(
      () => dispatch(cover()),
      (isCancelled) => {
        if (!isCancelled) eventEmitter.emit(RESUME_COMPLETE_EVENT);
        dispatch(uncover());
      },
    );
    try {
      await dispatch(sequence);
    } finally {
      exclusiveLock.release();
    }
  };
