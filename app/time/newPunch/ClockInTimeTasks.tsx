import type { Choice } from 'app/answers';
import { TaskLabel } from 'app/kit';
import { clockPageOptions } from '../pages/clockPageOptions';
import { projectTimeTaskFromDto } from '../pages/timeClockHelpers';
import type { TimePunchClockInData, TimeTask } from '../state';
import { ClockPicker, type ClockPickerRoute } from './ClockPicker';

/** What somebody clocks in for. */
export function ClockInPageTimeTasksPage({ route }: ClockPickerRoute) {
  return (
    <ClockPicker
      describe={describeTask}
      field="selectedTaskKey"
      listItems={listTasks}
      noun="Task"
      renderContent={renderTask}
      route={route}
      title="ALL TIME TASKS"
    />
  );
}

ClockInPageTimeTasksPage.navigationOptions = clockPageOptions('Select Time Task');

const listTasks = ({ timeTasks }: TimePunchClockInData) => timeTasks;

const describeTask = ({ taskKey, abbreviation }: TimeTask): Choice => ({
  key: taskKey,
  abbreviation,
  name: abbreviation,
  testId: `TimeClock:Task:${abbreviation}`,
});

const renderTask = (task: TimeTask) => <TaskLabel task={projectTimeTaskFromDto(task)} />;
