import { useAppSelector } from 'app/foundation/state';
import { useLocationGetLocationsQuery } from 'app/schedule/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { isScheduleViewsEnabled } from 'app/session/navItems';
import { useRequestGetScheduleViewsQuery } from '../../api';
import type { MakeRequestState } from '../../state';

/** Where the task is done: only told, so the form does without what can't be had. */
export function usePlaces({ requestStaff, requestTask }: MakeRequestState) {
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const hasScheduleViews = useAppSelector(isScheduleViewsEnabled);
  const staffKey = requestStaff?.StaffMemberKey ?? '';
  const taskKey = requestTask?.Task.TaskKey ?? '';
  const skip = !staffKey || !taskKey;

  const locations = useLocationGetLocationsQuery({ companyKey, staffKey, taskKey }, { skip });
  const scheduleViews = useRequestGetScheduleViewsQuery(
    { companyKey, staffMemberKey: staffKey, taskKey },
    { skip: skip || !hasScheduleViews },
  );
  return {
    locations: locations.currentData?.items ?? [],
    scheduleViews: scheduleViews.currentData ?? [],
  };
}

export type Places = ReturnType<typeof usePlaces>;
