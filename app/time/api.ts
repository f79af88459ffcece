import { emptySplitApi, TOLD_BY_CALLER } from 'app/foundation/emptySplitApi';
import { countGaps, isDefined, type WithGaps } from 'app/foundation/records';
import type { AppDispatch, AppThunk } from 'app/foundation/state';
import type { Position } from 'app/platform/location/location';
import type { OfCompany } from 'app/session/companies';
import { Api, askAfresh, cached } from 'app/session/server';
import { countNamed } from './countNamed';
import { fetchDateTimeNow, fetchTimeClockScheduleEntries } from './punching/clockQuestions';
import type {
  ClockAssignment,
  ClockScheduleEntry,
  CurrentTimePunch,
  CurrentTimePunchWithLocation,
  MealBreakOverride,
  RecentAndAssociatedTimePunches,
  TimeClockLocation,
  TimePunchClockInData,
  TimeTask,
} from './state';

/** Without a position the service offers what can be had anywhere. */
export interface ClockInDataArgs extends OfCompany {
  latitude?: number;
  longitude?: number;
  locationAccuracyInMeters?: number;
}

/** What is kept of an answer is found by exactly these: hand the same position on from page to page. */
export const clockInDataArgs = (companyKey: string, position?: Position): ClockInDataArgs => ({
  companyKey,
  latitude: position?.latitude,
  longitude: position?.longitude,
  locationAccuracyInMeters: position?.accuracy,
});

/** Every punch asks for what is on screen of these again. */
const TIME_PUNCHES = 'TimePunches';

export const timeClockApi = emptySplitApi
  .enhanceEndpoints({ addTagTypes: [TIME_PUNCHES] })
  .injectEndpoints({
    endpoints: (build) => ({
      /** Null: the person isn't clocked in. */
      timeClockGetCurrentPunch: build.query<CurrentTimePunch | null, OfCompany>({
        queryFn: ({ companyKey: CompanyKey }) =>
          cached(
            Api._getJson<CurrentTimePunch>(
              'timeclock/punches/current',
              { CompanyKey },
              { expects: { nullOr: ['StartDateTime'] } },
            ),
            (punch) => punch,
          ),
        providesTags: [TIME_PUNCHES],
      }),
      timeClockLocationFetchTimePunchClockInData: build.query<
        TimePunchClockInData,
        ClockInDataArgs
      >({
        query: ({ companyKey, latitude, longitude, locationAccuracyInMeters }) => ({
          url: '/TimeClockLocation/FetchTimePunchClockInData',
          params: {
            CompanyKey: companyKey,
            Latitude: latitude,
            Longitude: longitude,
            LocationAccuracyInMeters: locationAccuracyInMeters,
          },
        }),
        transformResponse: readOffer,
        extraOptions: { ...TOLD_BY_CALLER, expects: 'record' },
      }),
      /** When the assignments on offer are: the offer itself doesn't say. */
      timeClockAssignmentTimes: build.query<
        readonly ClockScheduleEntry[],
        OfCompany & { taskKey: string }
      >({
        queryFn({ taskKey }, api) {
          const dispatch = api.dispatch as AppDispatch;
          const answer = dispatch(fetchDateTimeNow()).then((now) =>
            dispatch(fetchTimeClockScheduleEntries(taskKey, now)),
          );
          return cached(answer, (entries) => entries?.items ?? []);
        },
      }),
      timeClockLocationFetchCurrentTimePunch: build.query<
        CurrentTimePunchWithLocation | null,
        OfCompany
      >({
        query: ({ companyKey }) => ({
          url: '/TimeClockLocation/FetchCurrentTimePunch',
          params: { CompanyKey: companyKey },
        }),
        extraOptions: { ...TOLD_BY_CALLER, expects: { nullOr: ['startDateTime', 'task'] } },
        providesTags: [TIME_PUNCHES],
        // Whoever opens the page again must not begin with what they worked on before.
        keepUnusedDataFor: 0,
      }),
      timeClockLocationGetMostRecentAndAssociatedTimePunches: build.query<
        RecentAndAssociatedTimePunches,
        OfCompany
      >({
        query: ({ companyKey }) => ({
          url: '/TimeClockLocation/GetMostRecentAndAssociatedTimePunches',
          params: { CompanyKey: companyKey },
        }),
        extraOptions: { ...TOLD_BY_CALLER, expects: 'record' },
        providesTags: [TIME_PUNCHES],
      }),
      mealBreakOverridesGetMealBreakOverrides: build.query<WithGaps<MealBreakOverride>, OfCompany>({
        query: ({ companyKey }) => ({
          url: '/MealBreakOverrides/GetMealBreakOverrides',
          params: { CompanyKey: companyKey },
        }),
        transformResponse: ({ items }: { items: (MealBreakOverride | null)[] }) =>
          countGaps(items, ({ key, label }) => isDefined(key) && label),
        extraOptions: { ...TOLD_BY_CALLER, expects: { lists: ['items'] } },
      }),
    }),
    overrideExisting: false,
  });

export const {
  useTimeClockAssignmentTimesQuery,
  useTimeClockGetCurrentPunchQuery,
  useTimeClockLocationFetchTimePunchClockInDataQuery,
  useTimeClockLocationFetchCurrentTimePunchQuery,
  useTimeClockLocationGetMostRecentAndAssociatedTimePunchesQuery,
  useMealBreakOverridesGetMealBreakOverridesQuery,
} = timeClockApi;

/** After each punch, however it ended. */
export const refreshTimeClockData = (): AppThunk => (dispatch) => {
  dispatch(timeClockApi.util.invalidateTags([TIME_PUNCHES]));
};

/** As the service has it after a punch, whatever is kept of it. */
export const fetchCurrentTimePunch = (
  companyKey: string,
): AppThunk<Promise<CurrentTimePunch | null>> =>
  askAfresh(timeClockApi.endpoints.timeClockGetCurrentPunch, { companyKey });

/** As it was asked last. */
export const readCurrentTimePunch =
  (companyKey: string): AppThunk<CurrentTimePunch | null | undefined> =>
  (_dispatch, getState) => {
    const { select } = timeClockApi.endpoints.timeClockGetCurrentPunch;
    return select({ companyKey })(getState() as never).data;
  };

/** An answer to a punch is shown at once. */
export const showCurrentTimePunch =
  (companyKey: string, punch: CurrentTimePunch | null): AppThunk =>
  (dispatch) => {
    dispatch(timeClockApi.util.upsertQueryData('timeClockGetCurrentPunch', { companyKey }, punch));
  };

type Rows<Item> = (Item | null)[] | null;

interface OfferAnswer {
  timeTasks?: Rows<TimeTask>;
  assignments?: Rows<ClockAssignment>;
  allLocations?: Rows<TimeClockLocation>;
  recommendedLocations?: Rows<TimeClockLocation>;
}

const countPlaces = (places?: Rows<TimeClockLocation>) =>
  countNamed(places, 'locationKey', 'locationName', 'Unnamed Location');

function readOffer(answer: OfferAnswer): TimePunchClockInData {
  const places = countPlaces(answer.allLocations);
  const near = countPlaces(answer.recommendedLocations);
  return {
    timeTasks: countNamed(answer.timeTasks, 'taskKey', 'abbreviation', 'Unnamed Task'),
    assignments: countNamed(
      answer.assignments,
      'scheduleEntryKey',
      'abbreviation',
      'Unnamed Assignment',
    ),
    allLocations: { ...places, missing: Math.max(places.missing, near.missing) },
    recommendedLocations: near.items,
  };
}
