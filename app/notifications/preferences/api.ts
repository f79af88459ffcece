import { emptySplitApi } from 'app/foundation/emptySplitApi';
import { countGaps, type WithGaps } from 'app/foundation/records';
import type { AppThunk } from 'app/foundation/state';
import { inCompany } from 'app/session/companies';
import { Api, cached, type Outcome, outcomeOfRepeatable } from 'app/session/server';
import type { NotificationUserPreference } from './coupling';

interface OfCompany {
  companyKey: string;
}

const PREFERENCES = 'NotificationPreferences';

const preferencesApi = emptySplitApi
  .enhanceEndpoints({ addTagTypes: [PREFERENCES] })
  .injectEndpoints({
    endpoints: (build) => ({
      notificationUserPreferences: build.query<WithGaps<NotificationUserPreference>, OfCompany>({
        queryFn: ({ companyKey: CompanyKey }) =>
          cached(
            Api._getJson<(NotificationUserPreference | null)[]>(
              'notification/userPreferences',
              { CompanyKey },
              { expects: 'list' },
            ),
            (preferences) => countGaps(preferences),
          ),
        // The web site has them too: every visit asks anew.
        keepUnusedDataFor: 0,
        providesTags: [PREFERENCES],
      }),
    }),
  });

export const { useNotificationUserPreferencesQuery } = preferencesApi;

/** All three ways of one kind, so that it can be sent again, and touches no other kind. */
export const setUserPreference =
  (companyKey: string, changed: NotificationUserPreference): AppThunk<Promise<Outcome>> =>
  async (dispatch) => {
    const { NotificationCenterItemType: kind } = changed;
    const send = () =>
      Api._postJson(
        'notification/userPreference',
        {
          CompanyKey: companyKey,
          NotificationCenterItemType: kind,
          IsEmailEnabled: changed.IsEmailEnabled,
          IsNotificationCenterEnabled: changed.IsNotificationCenterEnabled,
          IsPushNotificationEnabled: changed.IsPushNotificationEnabled,
        },
        { headers: inCompany(companyKey) },
      );
    const outcome = await outcomeOfRepeatable(send);
    const { invalidateTags, updateQueryData } = preferencesApi.util;
    if (outcome.end === 'done') {
      dispatch(
        updateQueryData('notificationUserPreferences', { companyKey }, (preferences) => {
          preferences.items = preferences.items.map((one) =>
            one.NotificationCenterItemType === kind ? changed : one,
          );
        }),
      );
    }
    // An answer on its way may not know of it, and after a failure nobody else does.
    dispatch(invalidateTags([PREFERENCES]));
    return outcome;
  };
