import type { ScheduleEntryConflictDto, SwappedEntry } from '../state';
import { alertOfRow } from './alertOfRow';

const own = { ScheduleKey: 'own', DisplayName: 'Night B', Task: { TaskKey: 'night' } };
const about = (TaskKey: string) => ({ ConflictType: 7, MessageData: { TaskKey } });

test.each([
  ['nothing', [], undefined],
  ['the task that is given away', [about('night'), about('day')], ['own', 1]],
  ['another task', [about('day')], [undefined, 0]],
])('what a row says of a trade when its conflict is about %s', (_what, reasons, expected) => {
  const row = { AssignmentConflictReasons: reasons } as unknown as ScheduleEntryConflictDto;
  const alert = alertOfRow(row, own as unknown as SwappedEntry);
  expect(alert && [alert.scheduleEntryKey, alert.extraConflictCount]).toEqual(expected);
  if (alert) expect(alert.conflictScheduleEntryDisplayNames).toEqual({ own: 'Night B' });
});
