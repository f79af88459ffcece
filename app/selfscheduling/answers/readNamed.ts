import { countGaps, type WithGaps } from 'app/foundation/records';
import type { SelfSchedulingTask, SelfSchedulingTasks } from '../state';

/** Rows name their task by its key. Without it nobody would know what a row is, so it counts as missing. */
export function readNamed<Row extends { taskKey: string }>(
  rows: readonly (Row | null)[] | undefined,
  tasks: SelfSchedulingTasks,
): WithGaps<Row & { task: SelfSchedulingTask }> {
  const { items, missing } = countGaps(rows);
  const named = items.flatMap((row) => {
    const task = tasks[row.taskKey];
    return task ? { ...row, task } : [];
  });
  return { items: named, missing: missing + items.length - named.length };
}
