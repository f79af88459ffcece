import { Colors, DozaraText, TaskLabel, TaskLabelType } from 'app/kit';
import { Platform, StyleSheet, View } from 'react-native';
import { SelfSchedulingType } from '../state';
import type { DayLabel } from './dayLabels';
import { EventLabel, EventLabelType } from './EventLabel';
import { selfSchedulingFormatScheduleEntryTime } from './selfSchedulingFormatScheduleEntryTime';

type EntriesProps = {
  labels: readonly DayLabel[];
  /** How many more the day holds. */
  more: number;
  timeFormat: string;
};

/** In the cell of a day: what the person has there, and their private appointments. */
export const SelfSchedulingCalendarScheduleEntries = ({
  labels,
  more,
  timeFormat,
}: EntriesProps) => (
  <View style={styles.entries}>
    {labels.map((label, index) => renderLabels(label, index, timeFormat))}
    {more > 0 && <DozaraText style={styles.more}>+ {more}</DozaraText>}
  </View>
);

const MAX_LENGTH = 7;

function renderLabels(label: DayLabel, index: number, timeFormat: string) {
  const { StartDateTime: start, EndDateTime: end } = label;
  const time = selfSchedulingFormatScheduleEntryTime(start, end, timeFormat);
  return label.Type === SelfSchedulingType.DozaraEvent ? (
    <TaskLabel
      key={index}
      isPending={label.IsPending}
      maxLength={MAX_LENGTH}
      renderTimeBelow
      style={styles.task}
      task={label.Task}
      taskLabelType={TaskLabelType.NurseScheduling}
      textStyle={styles.taskText}
      time={time}
    />
  ) : (
    <EventLabel
      // What is repeated within a day has one id.
      key={index}
      color={label.Color}
      eventLabelType={EventLabelType.Calendar}
      maxLength={MAX_LENGTH}
      time={time}
      title={label.Title}
    />
  );
}

const styles = StyleSheet.create({
  entries: { gap: 2, paddingHorizontal: 1 },
  /** On a usual phone there is just room for "11a-11p". */
  task: { maxHeight: Platform.OS === 'ios' ? 32 : 36, paddingHorizontal: 2, overflow: 'hidden' },
  taskText: { fontSize: 12 },
  more: {
    alignSelf: 'flex-start',
    paddingHorizontal: 4,
    borderColor: Colors.Blue,
    borderRadius: 6,
    borderWidth: 1,
    color: Colors.Blue,
    fontSize: 10,
    lineHeight: 12,
  },
});
