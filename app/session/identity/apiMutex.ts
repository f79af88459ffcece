import { Mutex } from 'async-mutex';

/** Held while the access token is being renewed: whoever wants to send something waits for it. */
export const apiMutex = new Mutex();
