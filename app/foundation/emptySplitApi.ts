import { createApi } from '@reduxjs/toolkit/query/react';

type ServerAccess = typeof import('app/session/server');

/**
 * Server access reaches features that inject their endpoints into this very object while they load,
 * so it is only brought in by the first query.
 */
const baseQuery: ServerAccess['baseQueryWithEnhancements'] = (request, api, extraOptions) => {
  const { baseQueryWithEnhancements } = require('app/session/server') as ServerAccess;
  return baseQueryWithEnhancements(request, api, extraOptions);
};

/** The one query cache. Each feature injects its endpoints into it, in its own `api.ts`. */
export const emptySplitApi = createApi({
  reducerPath: 'api',
  baseQuery,
  endpoints: () => ({}),
});
