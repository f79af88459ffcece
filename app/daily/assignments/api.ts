import { emptySplitApi } from 'app/foundation/emptySplitApi';
import { NotificationCenterItemConfirmationStatusType as Status } from 'app/foundation/sharedTypes';
import type { AppThunk } from 'app/foundation/state';
import { refreshNotices } from 'app/notifications';
import { Api, askAfresh, cached, type Outcome, outcomeOf } from 'app/session/server';
import type { DailyNotificationAssignments } from './types';

const ASSIGNMENTS = 'DailyNotificationAssignments';

interface AssignmentsArgs {
  companyKey: string;
  /** What the notice tells of. */
  notificationEventKey: string | number;
}

const assignmentsApi = emptySplitApi
  .enhanceEndpoints({ addTagTypes: [ASSIGNMENTS] })
  .injectEndpoints({
    endpoints: (build) => ({
      /** Null once they are gone. */
      fetchDailyNotificationAssignments: build.query<
        DailyNotificationAssignments | null,
        AssignmentsArgs
      >({
        queryFn: ({ notificationEventKey }) =>
          cached(
            Api._getJson<DailyNotificationAssignments>(
              'daily/fetchDailyNotificationAssignments',
              { NotificationEventKey: notificationEventKey },
              { expects: ['Date', 'ConfirmationStatus'], keepsGaps: 2 },
            ),
            (assignments) => assignments,
          ),
        // Whoever opens them again wants to see whether they have changed.
        keepUnusedDataFor: 0,
        providesTags: [ASSIGNMENTS],
      }),
    }),
  });

export const { useFetchDailyNotificationAssignmentsQuery } = assignmentsApi;

export const confirmNotificationAssignment =
  (args: AssignmentsArgs, itemKey: string | number): AppThunk<Promise<Outcome>> =>
  async (dispatch) => {
    const { endpoints, util } = assignmentsApi;
    const body = { CompanyKey: args.companyKey, NotificationCenterItemKey: itemKey };
    const send = () => Api._postJson('daily/confirmNotificationAssignment', body);
    const outcome = await outcomeOf(send, {
      ends: `confirm ${itemKey}`,
      hasMessage: true,
      async wasDone() {
        const assignments = await dispatch(
          askAfresh(endpoints.fetchDailyNotificationAssignments, args),
        );
        return assignments?.ConfirmationStatus === Status.Confirmed;
      },
    });
    if (outcome.end === 'done') {
      // Until they were asked for again, nobody should confirm them twice.
      dispatch(
        util.updateQueryData('fetchDailyNotificationAssignments', args, (assignments) => {
          if (assignments) assignments.ConfirmationStatus = Status.Confirmed;
        }),
      );
    }
    dispatch(util.invalidateTags([ASSIGNMENTS]));
    dispatch(refreshNotices());
    return outcome;
  };
