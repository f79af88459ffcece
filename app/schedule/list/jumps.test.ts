import { DozaraDate } from 'app/foundation/dates';
import { ScheduleDateUpdateSource as Source } from '../state/context';
import { countJumps, type Jumps } from './jumps';
import { buildScheduleRows } from './scheduleRows';

const may1 = new DozaraDate('2025-05-01');
const may9 = new DozaraDate('2025-05-09');

function schedule(startDay: DozaraDate) {
  return buildScheduleRows({
    entries: [],
    startDay,
    endDay: startDay.addDays(6),
    isLoaded: () => true,
    isIncomplete: () => false,
    isSearching: false,
    isRealTime: false,
  });
}

type Step = { day?: DozaraDate; source?: Source; from?: DozaraDate; jumps: number };

test.each<[string, Step[]]>([
  ['nothing that stays as it is', [{ jumps: 0 }]],
  ['a day that a picker selected', [{ day: may1.addDays(3), jumps: 1 }, { jumps: 1 }]],
  ['today, also when it was selected already', [{ day: may1.clone(), jumps: 1 }]],
  ['no day that the list reported', [{ day: may1.addDays(3), source: Source.ListView, jumps: 0 }]],
  [
    'a day as soon as it is loaded',
    [{ day: may9, jumps: 0 }, { jumps: 0 }, { from: may9, jumps: 1 }, { jumps: 1 }],
  ],
  [
    'no day that was given up for another',
    [{ day: may9, jumps: 0 }, { day: may1, source: Source.ListView, jumps: 0 }, { jumps: 0 }],
  ],
  ['the selected day in another window', [{ from: may1.subDays(2), jumps: 1 }]],
])('the list jumps to %s', (_what, steps) => {
  let state: Jumps = { count: 0, selectedDay: may1, startDay: may1, isAwaited: false };
  let source: Source = Source.HybridDatePickerChange;
  for (const step of steps) {
    source = step.source ?? source;
    const selectedDay = step.day ?? state.selectedDay;
    const startDay = step.from ?? state.startDay;
    const selection = { selectedDay, startDay, scheduleDateUpdateSource: source };
    state = countJumps(state, selection, schedule(startDay));
    expect(state.count).toBe(step.jumps);
  }
});
