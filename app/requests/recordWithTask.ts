import { convertCamelCaseObjectToPascalCase } from 'app/foundation/records';

type TaskAnswer = { IsPrintStart?: boolean; IsPrintEnd?: boolean };

/** A record that holds a task. Calls differ in how they say whether a chip of the task has its times. */
export function projectRecordWithTask<Result extends { Task: object }>(answer: object): Result {
  const { Task = {}, ...rest } = convertCamelCaseObjectToPascalCase<{ Task?: TaskAnswer }>(
    answer,
    3,
  );
  const { IsPrintStart, IsPrintEnd, ...task } = Task;
  const withTimes = { ShowStartTime: IsPrintStart, ShowEndTime: IsPrintEnd, ...task };
  return { ...rest, Task: withTimes } as unknown as Result;
}
