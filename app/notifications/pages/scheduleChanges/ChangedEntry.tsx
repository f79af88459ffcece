import { appTheme, DozaraText, scheduleFormatters, TaskLabel, UnreadableRow } from 'app/kit';
import { NoAssignmentsListItem } from 'app/schedule';
import type { Company } from 'app/session/companies';
import { StyleSheet, View } from 'react-native';
import type { ScheduleChangeEntry, ScheduleChangesNotificationEntries } from './api';
import { projectListItemTask } from './changedDays';

type ChangedEntryProps = {
  entry: ScheduleChangeEntry;
  tasks: ScheduleChangesNotificationEntries['tasks'];
  company: Company;
};

/** What a changed day holds now. */
export function ChangedEntry({ entry, tasks, company }: ChangedEntryProps) {
  if (!entry.taskKey) return <NoAssignmentsListItem />;
  const task = projectListItemTask(entry, tasks);
  if (!task) return <UnreadableRow />;
  const { top, bottom } = scheduleFormatters.formatStackedScheduleTime(
    { Task: task, StartDateTimeLocal: entry.startTime, EndDateTimeLocal: entry.endTime },
    '',
    company.TimeFormat || undefined,
  );
  return (
    <View style={styles.row}>
      <DozaraText style={styles.time}>{bottom ? `${top}\n${bottom}` : top}</DozaraText>
      <View style={styles.assignment}>
        <TaskLabel numberOfLines={2} task={task} />
        {entry.scheduleEntryNote ? (
          <DozaraText style={styles.note}>Note: {entry.scheduleEntryNote}</DozaraText>
        ) : null}
      </View>
    </View>
  );
}

const { coolGray, black } = appTheme.colors;

const styles = StyleSheet.create({
  row: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderTopWidth: 1,
    borderTopColor: coolGray[200],
  },
  time: { minWidth: 50, color: black, fontSize: 14, lineHeight: 18, textAlign: 'center' },
  assignment: { flex: 1, alignItems: 'flex-start', gap: 4 },
  note: { color: coolGray[600], fontSize: 14, fontStyle: 'italic' },
});
