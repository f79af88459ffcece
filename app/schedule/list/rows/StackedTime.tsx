import { appTheme, DozaraText } from 'app/kit';
import { StyleSheet } from 'react-native';
import type { ScheduleListItem } from '../../data/listItem';
import { getStackedTime, MIN_TIME_WIDTH } from './entryLayout';

type StackedTimeProps = {
  entry: ScheduleListItem;
  /** The company's, for entries that don't say. */
  timeFormat?: string;
  /** In points, the same for all rows of a list. */
  width?: number;
};

/** The start of an entry above its end. */
export function StackedTime({ entry, timeFormat, width = MIN_TIME_WIDTH }: StackedTimeProps) {
  const { top, bottom } = getStackedTime(entry, timeFormat);
  const isStruck = entry.IsStruck && top !== '-';
  return (
    <DozaraText
      style={[
        styles.time,
        isStruck && styles.struck,
        width > MIN_TIME_WIDTH && { minWidth: width },
      ]}
    >
      {bottom ? `${top}\n${bottom}` : top}
    </DozaraText>
  );
}

const styles = StyleSheet.create({
  time: {
    minWidth: MIN_TIME_WIDTH,
    color: appTheme.colors.black,
    fontSize: 14,
    fontVariant: ['tabular-nums'],
    lineHeight: 18,
    textAlign: 'center',
  },
  struck: { textDecorationLine: 'line-through' },
});
