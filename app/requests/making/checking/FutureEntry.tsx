import { codeOf } from 'app/foundation/sharedTypes';
import { Colors, DozaraIcon, DozaraText, IconType, scheduleFormatters } from 'app/kit';
import { StyleSheet, View } from 'react-native';
import type { FutureScheduleEntry } from '../../state';

const { formatColor, formatScheduleEntryTime } = scheduleFormatters;

type FutureEntryProps = { entry: FutureScheduleEntry; timeFormat: string };

/** A shift as it would be, and what it has to do with the split. */
export function FutureEntry({ entry, timeFormat }: FutureEntryProps) {
  const { Task, StartTime, EndTime, RequestTriggeringSplit, RequestFromSplit } = entry;
  const color = formatColor(Task.Style?.ColorForegroundHex) ?? Colors.Black;
  const time = formatScheduleEntryTime(
    { Task, StartDateTimeLocal: StartTime, EndDateTimeLocal: EndTime },
    '',
    timeFormat,
  );
  return (
    <View style={styles.row}>
      {(RequestTriggeringSplit || RequestFromSplit) && (
        <View style={styles.marker}>
          <DozaraIcon
            iconName={RequestTriggeringSplit ? 'arrows-v' : 'scissors'}
            iconSize="14px"
            iconType={IconType.FontAwesome5}
            overrideColor={Colors.ConflictGreen}
          />
        </View>
      )}
      <View style={[styles.chip, { backgroundColor: formatColor(Task.Style?.ColorBackgroundHex) }]}>
        <DozaraText style={[styles.task, { color }]}>{codeOf(Task)}</DozaraText>
        <DozaraText style={{ color }}>{time}</DozaraText>
        {entry.NewPendingRequest && (
          <DozaraIcon
            iconName="warning"
            iconSize="14px"
            iconType={IconType.FontAwesome5}
            overrideColor={Colors.ConflictYellow}
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 44,
    flexDirection: 'row',
    borderBottomWidth: 1,
    borderBottomColor: Colors.White,
  },
  marker: {
    width: 32,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.White,
  },
  chip: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 12 },
  task: { flex: 1, fontWeight: '600' },
});
