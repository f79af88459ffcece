import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { detailsOptions } from 'app/session/navigation';
import { useRequestGetTasksQuery } from '../../api';
import {
  getMakeRequestState,
  getTaskDateRange,
  type RequestTask,
  selectRequestTask,
} from '../../state';
import { ChoicePage } from './ChoicePage';
import type { Choice } from './ChoiceRow';

/** What the request is for, such as vacation. */
export function SelectTask() {
  const dispatch = useThunkDispatch();
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const draft = useAppSelector(getMakeRequestState);
  const question = {
    companyKey,
    ...getTaskDateRange(draft),
    staffMemberKey: draft.requestStaff?.StaffMemberKey,
  };
  return (
    <ChoicePage
      describe={describeTask}
      emptyText="No tasks available to request"
      getCountText={(count) => `${count} ${count === 1 ? 'Task' : 'Tasks'}`}
      onSelect={(task) => dispatch(selectRequestTask(task))}
      query={useRequestGetTasksQuery(question, { refetchOnMountOrArgChange: true })}
      selectedKey={draft.requestTask?.Task.TaskKey}
    />
  );
}

SelectTask.navigationOptions = detailsOptions('Select Task');

const describeTask = ({ Task, TimeDisplay }: RequestTask): Choice => ({
  key: Task.TaskKey,
  abbreviation: Task.Abbreviation,
  name: Task.Name,
  details: TimeDisplay,
  style: Task.Style,
  testId: `Select:tasks:${Task.Abbreviation}`,
});
