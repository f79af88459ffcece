import { Mutex } from 'async-mutex';

/** Held only while the access token is being renewed; queries wait for it before they are sent. */
export const apiMutex = new Mutex();
