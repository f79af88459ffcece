import { type Choice, ChoicePage } from 'app/answers';
import { ASKED_ON_OPENING } from 'app/foundation/emptySplitApi';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { detailsOptions, type ScreenContext } from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import type { PunchEditing } from '../../state';
import {
  selectTimePunchTask,
  type TimePunchTask,
  useManageTimePunchesGetTasksQuery,
} from './punchEditorChoices';

type Params = { date: string; editing: PunchEditing };

declare module 'app/session/place' {
  interface RouteParams {
    SelectTask: Params;
  }
}

/** What a punch that is put right was for. The day decides what there is. */
export function SelectTask({ route }: Pick<ScreenContext, 'route'>) {
  const dispatch = useThunkDispatch();
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const { date: clockInDateLocal, editing } = getNavParameters<Params>(route) as Params;
  return (
    <ChoicePage
      describe={describeTask}
      emptyText="No tasks available to request"
      onSelect={(task) => dispatch(selectTimePunchTask(editing, task))}
      query={useManageTimePunchesGetTasksQuery({ companyKey, clockInDateLocal }, ASKED_ON_OPENING)}
    />
  );
}

SelectTask.navigationOptions = (context: ScreenContext) => ({
  ...detailsOptions('Edit Time Punch')(context),
  title: 'Select Task',
});

const describeTask = ({ TaskKey, Abbreviation, Style }: TimePunchTask): Choice => ({
  key: TaskKey,
  abbreviation: Abbreviation,
  name: Abbreviation,
  style: Style,
  testId: `Select:tasks:${Abbreviation}`,
});
