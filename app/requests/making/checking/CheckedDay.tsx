import { buildValidationMessageHtml, ConflictMessage, type ConflictSubjects } from 'app/conflicts';
import { buildFormattedTimespanAsParts } from 'app/foundation/dates';
import { Colors, DozaraText, TaskLabel } from 'app/kit';
import { StyleSheet, View } from 'react-native';
import type { SubmittedDay } from '../../state';

type CheckedDayProps = {
  day: SubmittedDay;
  subjects: ConflictSubjects;
  timeFormat: string;
  /** Whether any of the days has them, so that all chips stand in line. */
  hasTimes: boolean;
  isOdd: boolean;
};

/** What became of a request on one day, and why. */
export function CheckedDay({ day, subjects, timeFormat, hasTimes, isOdd }: CheckedDayProps) {
  const { Task, StartDateTimeLocal, EndDateTimeLocal, IsConflict, IsWaitlist, Error: error } = day;
  const { start, end } = buildFormattedTimespanAsParts(
    StartDateTimeLocal,
    EndDateTimeLocal,
    timeFormat,
  );
  const reasons = (IsConflict && day.ConflictData) || [];
  const { color, status } = statusOf(day);

  return (
    <View style={[styles.row, isOdd && styles.odd]}>
      <View style={[styles.strip, { backgroundColor: color }]} />
      {hasTimes && (
        <View style={styles.times}>
          {start !== '' && <DozaraText>{start}</DozaraText>}
          {end !== '' && <DozaraText>{end}</DozaraText>}
        </View>
      )}
      <View style={styles.result}>
        <View style={styles.heading}>
          <TaskLabel task={Task} />
          <DozaraText style={styles.status}>{status}</DozaraText>
        </View>
        {error && (reasons.length === 0 || IsWaitlist) ? <DozaraText>{error}</DozaraText> : null}
        {buildValidationMessageHtml(reasons, subjects).map((pieces, index) => (
          <ConflictMessage key={index} pieces={pieces} />
        ))}
      </View>
    </View>
  );
}

/** In words as well: not everybody tells the colours apart. */
function statusOf({ IsWaitlist, IsConflict }: SubmittedDay) {
  if (IsWaitlist) return { color: Colors.ConflictYellow, status: 'Waitlist' };
  if (IsConflict) return { color: Colors.ConflictRed, status: 'Conflict' };
  return { color: Colors.ConflictGreen };
}

const styles = StyleSheet.create({
  row: { minHeight: 60, flexDirection: 'row', gap: 12, backgroundColor: Colors.White },
  odd: { backgroundColor: Colors.GridOffWhite },
  strip: { width: 9 },
  times: { width: 70, justifyContent: 'center' },
  result: {
    flex: 1,
    alignItems: 'flex-start',
    justifyContent: 'center',
    gap: 4,
    paddingVertical: 10,
  },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  status: { color: Colors.DarkGrey, fontWeight: '600' },
});
