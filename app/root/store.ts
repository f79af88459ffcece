import {
  configureStore as configureToolkitStore,
  type Middleware,
  type UnknownAction,
} from '@reduxjs/toolkit';
import { emptySplitApi, type ServerAccess } from 'app/foundation/emptySplitApi';
import { promiseMiddleware } from 'app/foundation/promiseMiddleware';
import type { AppDispatch, RootState } from 'app/foundation/state';
import { askForHome } from 'app/home';
import { companyClocks } from 'app/session/companies';
import { renewInTurn } from 'app/session/identity';
import { navigationMiddleware } from 'app/session/navigation';
import {
  baseQueryWithEnhancements,
  QueryAuthorizationErrorInterceptor,
  QueryErrorInterceptor,
} from 'app/session/server';
import { persistStore } from './persistence';
import { isProfileChoice, isSignOut, rootReducer } from './rootReducer';
import { screenTracker } from './screenTracker';

/**
 * The root reducer empties the query cache when another person or profile takes over; this also ends
 * the subscriptions that the cache's middleware keeps outside the state.
 */
const forgetQueries: Middleware = (store) => (next) => (action) => {
  const result = next(action);
  if (isSignOut(action as UnknownAction) || isProfileChoice(action as UnknownAction)) {
    store.dispatch(emptySplitApi.util.resetApiState());
  }
  return result;
};

/** The first call for shifts doesn't wait until the way to them is drawn. */
const askForFirstShifts: Middleware<unknown, RootState, AppDispatch> =
  (store) => (next) => (action) => {
    const result = next(action);
    if ((action as UnknownAction).type === 'SELECT_MY_COMPANY') store.dispatch(askForHome());
    return result;
  };

const serverAccess: ServerAccess = { baseQuery: baseQueryWithEnhancements };

const THUNKS_ONLY = {
  thunk: { extraArgument: serverAccess },
  actionCreatorCheck: false,
  immutableCheck: false,
  serializableCheck: false,
};

export function configureStore() {
  const toolkitStore = configureToolkitStore({
    reducer: rootReducer,
    middleware: (getDefaultMiddleware) =>
      getDefaultMiddleware(THUNKS_ONLY).concat(
        promiseMiddleware,
        companyClocks,
        navigationMiddleware,
        screenTracker,
        forgetQueries,
        askForFirstShifts,
        emptySplitApi.middleware,
        QueryAuthorizationErrorInterceptor,
        QueryErrorInterceptor,
      ),
    // Nothing but the middleware itself.
    enhancers: (getDefaultEnhancers) => getDefaultEnhancers({ autoBatch: false }),
    devTools: false,
  });
  const store = toolkitStore as Omit<typeof toolkitStore, 'dispatch'> & { dispatch: AppDispatch };
  const persistor = persistStore(store);
  renewInTurn(persistor.inTurn);
  return { store, persistor };
}

export type AppStore = ReturnType<typeof configureStore>['store'];
