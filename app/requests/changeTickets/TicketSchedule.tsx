import { codeOf } from 'app/foundation/sharedTypes';
import { useAppSelector } from 'app/foundation/state';
import {
  appTheme,
  Colors,
  DismissibleAlert,
  DozaraText,
  getFontSizeForScreenSize,
  Pressable,
  scheduleFormatters,
  TaskLabel,
} from 'app/kit';
import { formatNote } from 'app/notes';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { StyleSheet, View } from 'react-native';
import type { ChangeLogRequest, ChangeLogScheduleItem } from '../state';

/** Somebody's day as it is, and as it would be. */
export function TicketSchedule({ ticket }: { ticket: ChangeLogRequest }) {
  return (
    <View style={styles.columns}>
      <Day schedule={ticket.ExistingSchedule} title="Existing" />
      <View style={styles.line} />
      <Day schedule={ticket.NewSchedule} title="New" />
    </View>
  );
}

type DayProps = { title: string; schedule: readonly ChangeLogScheduleItem[] };

function Day({ title, schedule }: DayProps) {
  return (
    <View style={styles.day}>
      <DozaraText>
        <DozaraText style={styles.title}>
          {schedule.length ? `${title} (${schedule.length})` : title}
        </DozaraText>
        {!schedule.length && <DozaraText style={styles.none}> No Task</DozaraText>}
      </DozaraText>
      {schedule.map((item, position) => (
        <Assignment item={item} key={position} />
      ))}
    </View>
  );
}

function Assignment({ item }: { item: ChangeLogScheduleItem }) {
  const time = useTime(item);
  const notes = formatNote(item.Notes);
  const name = [codeOf(item.Task), time].filter(Boolean).join(' ');
  const content = (
    <>
      <TaskLabel iconSize={14} showNoteIcon={item.HasNote} task={item.Task} />
      {time !== '' && <DozaraText style={styles.time}>{time}</DozaraText>}
    </>
  );
  if (!notes) return <View style={styles.assignment}>{content}</View>;
  return (
    <Pressable
      accessibilityLabel={`${name}, notes`}
      accessibilityRole="button"
      onPress={() => DismissibleAlert.alert(name, notes, { showOk: false })}
      style={styles.assignment}
    >
      {content}
    </Pressable>
  );
}

function useTime(item: ChangeLogScheduleItem): string {
  const { TimeFormat } = useAppSelector(getSelectedCompanyOrThrow);
  return scheduleFormatters.formatScheduleEntryTime(item, '', TimeFormat);
}

const styles = StyleSheet.create({
  columns: { flexDirection: 'row', paddingVertical: 10 },
  line: { width: 1, backgroundColor: Colors.LightGrey },
  day: { flex: 1, gap: 8, paddingHorizontal: 15 },
  title: { fontWeight: 'bold' },
  none: { color: appTheme.colors.coolGray[600], fontStyle: 'italic' },
  assignment: { alignItems: 'flex-start', gap: 2 },
  time: { color: appTheme.colors.coolGray[600], fontSize: getFontSizeForScreenSize(14) },
});
