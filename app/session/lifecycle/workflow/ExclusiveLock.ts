import { Mutex } from 'async-mutex';

/** Only the sequence that took the lock may release it, once for each `acquire`. */
export class ExclusiveLock {
  private readonly mutex = new Mutex();
  private releaseMutex?: () => void;
  private onAfterRelease?: (isCancelled: boolean) => void;

  /** `beforeAcquire` runs at once, also while somebody else still holds the lock. */
  async acquire(
    beforeAcquire?: () => void,
    onAfterRelease?: (isCancelled: boolean) => void,
  ): Promise<void> {
    beforeAcquire?.();
    this.releaseMutex = await this.mutex.acquire();
    this.onAfterRelease = onAfterRelease;
  }

  release(): void {
    this.releaseMutex?.();
    this.onAfterRelease?.(false);
  }

  isLocked(): boolean {
    return this.mutex.isLocked();
  }

  /** Everyone still waiting fails; the holder keeps the lock. */
  cancel(): void {
    this.mutex.cancel();
    this.onAfterRelease?.(true);
  }
}
