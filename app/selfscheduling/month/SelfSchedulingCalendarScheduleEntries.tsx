import { appTheme, Colors, countLines, DozaraText, TaskLabel, TaskLabelType } from 'app/kit';
import { Platform, StyleSheet, useWindowDimensions, View } from 'react-native';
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
}: EntriesProps) => {
  const room = useWindowDimensions().width / DAYS_OF_WEEK - FRAMES;
  return (
    <View style={styles.entries}>
      {labels.map((label, index) => renderLabels(label, index, timeFormat, room))}
      {more > 0 && <DozaraText style={styles.more}>+ {more}</DozaraText>}
    </View>
  );
};

const MAX_LENGTH = 7;
const FONT_SIZE = 12;
const DAYS_OF_WEEK = 7;
/** Of the day and of the label. */
const FRAMES = 9;

/** Without its end where that has no room: of "9a-10:30a" a cut would leave "9a-10:3". */
const fitTime = (time: string | undefined, room: number) =>
  time && countLines(time, FONT_SIZE, room) > 1 ? time.split('-')[0] : time;

function renderLabels(label: DayLabel, index: number, timeFormat: string, room: number) {
  const { StartDateTime: start, EndDateTime: end } = label;
  const time = fitTime(selfSchedulingFormatScheduleEntryTime(start, end, timeFormat), room);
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
  taskText: { fontSize: FONT_SIZE },
  more: {
    alignSelf: 'flex-start',
    paddingHorizontal: 4,
    borderColor: Colors.Blue,
    borderRadius: 6,
    borderWidth: 1,
    color: appTheme.colors.letters.primary,
    fontSize: 10,
    lineHeight: 12,
  },
});
