import { type Choice, ChoicePage } from 'app/answers';
import { countOf } from 'app/foundation/countOf';
import { ASKED_ON_OPENING } from 'app/foundation/emptySplitApi';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { detailsOptions, push, type ScreenContext } from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import { useMemo } from 'react';
import { useRequestGetRequestFilterOptionsQuery } from '../../api';
import { getMakeRequestState, type RequestTask, selectRequestTask } from '../../state';
import type { TaskFilterParams } from '../taskFilter/FilterTaskTags';
import { filterTasks } from '../taskFilter/taskFilter';
import { useRequestableTasks } from '../taskFilter/useRequestableTasks';

/** What the request is for, such as vacation. */
export function SelectTask({ route }: Pick<ScreenContext, 'route'>) {
  const dispatch = useThunkDispatch();
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const { requestTask } = useAppSelector(getMakeRequestState);
  const { taskFilter } = getNavParameters<TaskFilterParams>(route) ?? {};
  const { currentData: options } = useRequestGetRequestFilterOptionsQuery(
    { companyKey },
    ASKED_ON_OPENING,
  );
  const query = useRequestableTasks(ASKED_ON_OPENING);
  const tasks = useMemo(
    // What can't be shown may be one of those left.
    () =>
      query.currentData && {
        ...query.currentData,
        items: filterTasks(query.currentData.items, taskFilter ?? []),
      },
    [query.currentData, taskFilter],
  );
  const count = tasks?.items.length ?? 0;

  return (
    <ChoicePage
      describe={describeTask}
      emptyText="No tasks available to request"
      filter={
        options?.length
          ? {
              isFiltered: Boolean(taskFilter?.length),
              appliedTagsCount: count,
              appliedTagsLabel: count === 1 ? 'Task' : 'Tasks',
              onPressFilter: () => dispatch(push('FilterTaskTags', { params: { taskFilter } })),
            }
          : undefined
      }
      getCountText={(found) => countOf(found, 'Task')}
      onSelect={(task) => dispatch(selectRequestTask(task))}
      query={{ ...query, currentData: tasks }}
      selectedKey={requestTask?.Task.TaskKey}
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
