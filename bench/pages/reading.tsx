import { DozaraDate } from 'app/foundation/dates';
import { buildScheduleRows, readScheduleAnswer } from 'app/schedule';
import type { ScheduleListAnswer } from 'app/schedule/state';

/** From the service's answer to the rows that the list shows. */
function readSchedule(answer: ScheduleListAnswer, firstDay: string, lastDay: string) {
  const { entriesByDay } = readScheduleAnswer(answer, { TimeFormat: 'h:mm a' });
  return buildScheduleRows({
    entries: [...entriesByDay.values()].flat(),
    startDay: new DozaraDate(firstDay),
    endDay: new DozaraDate(lastDay),
    isLoaded: () => true,
    isIncomplete: () => false,
    isSearching: false,
    isRealTime: false,
  });
}

Object.assign(globalThis, { readSchedule });
