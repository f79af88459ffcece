import { countOf } from 'app/foundation/countOf';
import type { TaskLabelProps } from 'app/kit';
import type { ClockAssignment, TimeTask } from '../state';

type LabelledTask = TaskLabelProps['task'] & { TaskKey?: string };

/** As `TaskLabel` shows it. */
export function projectTimeTaskFromDto(
  dto: Omit<TimeTask, 'taskKey'> & Partial<TimeTask & ClockAssignment>,
): LabelledTask {
  return {
    Abbreviation: dto.abbreviation,
    TaskKey: dto.taskKey,
    Name: dto.abbreviation,
    Style: { ColorForegroundHex: dto.textColor, ColorBackgroundHex: dto.backgroundColor },
  };
}

export const getSearchCountText = (noun: string, count: number): string => countOf(count, noun);
