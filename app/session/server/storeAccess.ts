import type { AppDispatch, RootState } from 'app/foundation/state';

interface StoreAccess {
  getState: () => RootState;
  dispatch: AppDispatch;
}

let store: StoreAccess | undefined;

/** The older calls are made outside any thunk, so they keep hold of the store themselves. */
export function connectToStore(connected: StoreAccess): void {
  store = connected;
}

export function getStore(): StoreAccess {
  if (!store) throw new Error('A server call was made before the store was built');
  return store;
}
