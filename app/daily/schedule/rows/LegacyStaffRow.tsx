import { codeOf } from 'app/foundation/sharedTypes';
import {
  Colors,
  DozaraText,
  MAYBE_MORE,
  scheduleFormatters,
  TaskLabel,
  TouchButton,
  UnreadableRow,
} from 'app/kit';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { PublicationMark } from '../../marks';
import type { DailyEntry } from '../data/dailySchedule';
import type { RowProps } from './DailyRows';
import { describeWhen } from './describeWhen';
import { StaffPill } from './StaffPill';
import { staffColors } from './staffColors';

/** Where and with whom on the left, who and when on the right. */
export const LegacyStaffRow = memo(function LegacyStaffRow(props: RowProps) {
  const { row, timeFormat, onPressLine } = props;
  const { FirstName, LastName, Abbreviation } = row.staffMember;
  const colors = staffColors(row.staffMember);
  return (
    <View style={styles.row}>
      <View style={styles.line}>
        <View style={[styles.shifts, colors.times]}>
          <View style={styles.entries}>
            {row.entries.map((entry, index) => (
              <View key={index} style={[styles.entry, index > 0 && styles.topBorder]}>
                <TaskLabel
                  numberOfLines={5}
                  struck={entry.IsStruck}
                  task={{ ...entry.Task, Abbreviation: describeEntry(entry, timeFormat) }}
                />
              </View>
            ))}
          </View>
          <PublicationMark publication={row.publication} />
        </View>
        <View style={[styles.end, colors.name]}>
          <DozaraText style={[styles.name, { color: colors.text }]}>
            {[LastName, FirstName].filter(Boolean).join(', ')}
          </DozaraText>
          {Abbreviation ? (
            <DozaraText
              style={[styles.name, { color: colors.text }]}
            >{`(${Abbreviation})`}</DozaraText>
          ) : null}
        </View>
      </View>
      {row.lines.map((line) => (
        <TouchButton key={line.key} onPress={() => onPressLine(line, row)} style={styles.line}>
          <View style={[styles.where, styles.topBorder]}>
            <TaskLabel numberOfLines={5} task={line.room} />
            {line.names.map((name, index) => (
              <StaffPill key={index} line={line} name={name} />
            ))}
          </View>
          <View style={[styles.end, styles.when, styles.topBorder, colors.times]}>
            {line.isUnpublished && <PublicationMark publication="unpublished" />}
            <DozaraText style={styles.time}>{describeWhen(line, props)}</DozaraText>
          </View>
        </TouchButton>
      ))}
      {row.isIncomplete && <UnreadableRow text={`${MAYBE_MORE}.`} />}
    </View>
  );
});

function describeEntry(entry: DailyEntry, timeFormat: string): string {
  const { Task, DisplayName } = entry;
  const name = DisplayName || codeOf(Task);
  if (!(Task.ShowStartTime || Task.ShowEndTime)) return name;
  return `${name} ${scheduleFormatters.formatScheduleEntryTime(entry, '-', timeFormat)}`;
}

const styles = StyleSheet.create({
  row: { marginBottom: 8 },
  line: { flexDirection: 'row' },
  shifts: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingRight: 6 },
  entries: { flex: 1 },
  entry: { alignItems: 'flex-start', padding: 4 },
  topBorder: { borderTopWidth: 1, borderTopColor: Colors.BorderColorGrey },
  end: { width: '38%', minWidth: 150, padding: 6 },
  name: { fontWeight: 'bold' },
  when: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  time: { flexShrink: 1 },
  where: {
    flex: 1,
    minHeight: 44,
    alignItems: 'flex-end',
    justifyContent: 'center',
    gap: 4,
    padding: 6,
    backgroundColor: Colors.White,
  },
});
