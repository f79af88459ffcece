import { emptySplitApi, TOLD_BY_CALLER } from 'app/foundation/emptySplitApi';
import type { OfCompany } from 'app/session/companies';
import type { LocationDto, StaffAndTask } from './apiTypes';

const locationApi = emptySplitApi.injectEndpoints({
  endpoints: (build) => ({
    locationGetLocations: build.query<
      { items?: LocationDto[] },
      OfCompany & { staffKey?: string; taskKey?: string }
    >({
      query: ({ companyKey, staffKey, taskKey }) => ({
        url: '/locations',
        params: { CompanyKey: companyKey, StaffKey: staffKey, TaskKey: taskKey },
      }),
      // One that the service couldn't make has no name, and is told of in its place.
      transformResponse: (answer: { items?: (LocationDto | null)[] | null } | null) => ({
        items: answer?.items?.map((location) => location ?? {}),
      }),
      extraOptions: TOLD_BY_CALLER,
    }),
    locationGetLocationsForSwaps: build.mutation<
      { items?: (StaffAndTask & { locations: LocationDto[] })[] },
      { query5: OfCompany & { staffAndTaskArray: StaffAndTask[] } }
    >({
      query: ({ query5 }) => ({ url: '/locationsForSwaps', method: 'POST', body: query5 }),
      extraOptions: { isRepeatable: true, keepsGaps: false },
    }),
  }),
  overrideExisting: false,
});

export const { useLocationGetLocationsQuery, useLocationGetLocationsForSwapsMutation } =
  locationApi;
