import { useAppSelector } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { useRequestGetTasksQuery } from '../../api';
import { getMakeRequestState, getTaskDateRange } from '../../state';

/** What can be asked for: by the person that the request is for, and on its days where there are any. */
export function useRequestableTasks(options?: { refetchOnMountOrArgChange: boolean }) {
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const draft = useAppSelector(getMakeRequestState);
  const staffMemberKey = draft.requestStaff?.StaffMemberKey;
  return useRequestGetTasksQuery(
    { companyKey, ...getTaskDateRange(draft), staffMemberKey },
    options,
  );
}
