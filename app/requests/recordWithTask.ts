import { convertCamelCaseObjectToPascalCase } from 'app/foundation/records';

type TaskAnswer = { IsPrintStart?: boolean; IsPrintEnd?: boolean };

/**
 * A record that holds a task. Calls differ in how they say whether a chip of the task has its times. One that
 * lacks its task is left as it is: its own row tells, and the others are still there.
 */
export function projectRecordWithTask<Result extends { Task: object }>(answer: object): Result {
  const record = convertCamelCaseObjectToPascalCase<{ Task?: TaskAnswer | null }>(answer, 3);
  if (!record.Task) return record as Result;
  const { IsPrintStart, IsPrintEnd, ...task } = record.Task;
  const withTimes = { ShowStartTime: IsPrintStart, ShowEndTime: IsPrintEnd, ...task };
  return { ...record, Task: withTimes } as unknown as Result;
}
