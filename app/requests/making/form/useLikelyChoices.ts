import { findOnly } from 'app/foundation/records';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { getLinkedStaffMember } from 'app/session/users';
import { useEffect } from 'react';
import { useRequestGetRequestableStaffQuery, useRequestGetTasksQuery } from '../../api';
import { getMakeRequestState, suggestRequest } from '../../state';

/** Most people ask for themselves, and some for one thing only: they needn't choose it. */
export function useLikelyChoices() {
  const dispatch = useThunkDispatch();
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const ownKey = useAppSelector(getLinkedStaffMember)?.StaffMemberKey;
  const { requestStaff, requestTask } = useAppSelector(getMakeRequestState);
  const staffMemberKey = requestStaff?.StaffMemberKey;

  const { data: staff } = useRequestGetRequestableStaffQuery({ companyKey });
  const likelyStaff =
    staff &&
    (findOnly(staff) ?? staff.items.find(({ StaffMemberKey }) => StaffMemberKey === ownKey));

  // Whoever goes on to choose a task finds the list there already.
  const { currentData: tasks } = useRequestGetTasksQuery(
    { companyKey, startDate: '', endDate: '', staffMemberKey },
    { skip: !staffMemberKey || requestTask !== undefined, refetchOnMountOrArgChange: true },
  );
  const onlyTask = tasks && staffMemberKey === ownKey ? findOnly(tasks) : undefined;

  useEffect(
    function suggestStaff() {
      if (likelyStaff) dispatch(suggestRequest({ requestStaff: likelyStaff }));
    },
    [likelyStaff, dispatch],
  );

  useEffect(
    function suggestTask() {
      if (!onlyTask || !ownKey) return;
      dispatch(suggestRequest({ requestTask: { of: ownKey, task: onlyTask } }));
    },
    [onlyTask, ownKey, dispatch],
  );
}
