import { showFailure } from 'app/answers';
import type { AppThunk } from 'app/foundation/state';
import { inCompany } from 'app/session/companies';
import { Api, getOwnAct, outcomeOfRepeatable } from 'app/session/server';
import { forgetNotices, refreshNotices } from '../api';
import { ArchivedFilter } from '../types';

/** Into the archive, or out of it again. */
export const archiveNotificationCenterItems =
  (
    CompanyKey: string,
    keys: number[],
    isArchived: boolean,
    /** Of a single one. */
    recordName?: string,
  ): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const send = () =>
      Api._postJson(
        'notification/archiveBulk',
        { CompanyKey, NotificationCenterItemKeys: keys, IsArchived: isArchived },
        // By now a link may have led into another one.
        { headers: inCompany(CompanyKey) },
      );
    const outcome = await outcomeOfRepeatable(send, { ...getOwnAct(), recordName });
    if (outcome.end === 'done') {
      const left = isArchived ? ArchivedFilter.NotArchived : ArchivedFilter.Archived;
      dispatch(forgetNotices(keys, left));
    } else {
      showFailure(`Notifications Not ${isArchived ? 'Archived' : 'Unarchived'}`, outcome);
    }
    dispatch(refreshNotices());
  };
