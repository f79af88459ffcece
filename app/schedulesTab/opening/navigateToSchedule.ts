import { isFeatureEnabled } from 'app/foundation/featureSwitches';
import { FeatureKey } from 'app/foundation/sharedTypes';
import type { AppThunk, RootState } from 'app/foundation/state';
import { ScheduleService } from 'app/schedule';
import {
  type ScheduleViewType,
  ScheduleViewTypes,
  setSelectedScheduleViewType,
  type ViewData,
} from 'app/schedule/state';
import { getUserAuthInfo } from 'app/session/auth';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { navigate } from 'app/session/navigation';

/** Opens a schedule ordered as the person looked at it last. */
export function navigateToSchedule(viewData: ViewData): AppThunk<Promise<unknown>> {
  return async (dispatch, getState) => {
    const viewType = await findLastViewType(getState(), viewData);
    dispatch(setSelectedScheduleViewType(viewType));
    return dispatch(navigate('ScheduleView', { params: { viewData } }));
  };
}

/** The schedule is ordered so at once, and whenever this person opens it on this phone. */
export const chooseViewType =
  ({ key = '' }: ViewData, viewType: ScheduleViewType): AppThunk =>
  (dispatch, getState) => {
    dispatch(setSelectedScheduleViewType(viewType));
    const email = getUserAuthInfo(getState())?.email;
    if (!email) return;
    const { CompanyKey } = getSelectedCompanyOrThrow(getState());
    ScheduleService.storeUsersLastUsedScheduleViewBy(email, CompanyKey, key, viewType).catch(
      () => {},
    );
  };

async function findLastViewType(state: RootState, view: ViewData): Promise<ScheduleViewType> {
  const { CompanyKey: companyKey } = getSelectedCompanyOrThrow(state);
  const email = getUserAuthInfo(state)?.email;
  const isChosenByPerson = isFeatureEnabled(state, FeatureKey.NewMobileScheduleViewBySelector);
  const ownType = isChosenByPerson ? view.supportedViewTypes?.[0] : view.viewType;
  const standard = ownType ?? ScheduleViewTypes.ByTask;
  if (!email) return (view.isScheduleView && view.viewType) || standard;

  const { getUsersLastUsedScheduleViewBy: readLast } = ScheduleService;
  // A damaged storage must not keep the schedule away.
  const last = await readLast(email, companyKey, view.key ?? '').catch(() => undefined);
  return last && view.supportedViewTypes?.includes(last) ? last : standard;
}
