import type { AppThunk } from 'app/foundation/state';
import { navigate } from 'app/session/navigation';

/** A chat that is open already gets the new key, so its content has to be drawn under it. */
export const navigateToMessageThread = (messageThreadKey: number): AppThunk<Promise<unknown>> =>
  navigate('Messages', { params: { messageThreadKey } });
