import { createApi } from '@reduxjs/toolkit/query/react';
import type { DozaraBaseQuery } from './endpointOptions';

declare module './state' {
  interface RootState {
    api: ReturnType<typeof emptySplitApi.reducer>;
  }
}

/** Given to the store when it is made: the cache itself knows nothing of how the service is reached. */
export interface ServerAccess {
  baseQuery: DozaraBaseQuery;
}

const baseQuery: DozaraBaseQuery = (request, api, extraOptions) =>
  (api.extra as ServerAccess).baseQuery(request, api, extraOptions);

/** The one query cache. Each feature injects its endpoints into it, in its own `api.ts`. */
export const emptySplitApi = createApi({
  reducerPath: 'api',
  // Otherwise one slow answer keeps every list from showing what was changed.
  invalidationBehavior: 'immediately',
  baseQuery,
  endpoints: () => ({}),
});

/** For a question that no screen shows: what is known already won't do, and nobody keeps the answer. */
export const AFRESH = { subscribe: false, forceRefetch: true } as const;

/** For a question of a screen: others may have changed what was known when it was open last. */
export const ASKED_ON_OPENING = { refetchOnMountOrArgChange: true } as const;

/** Of an endpoint whose failure no general alert tells. */
export const TOLD_BY_CALLER = { failureToldBy: 'caller' } as const;
