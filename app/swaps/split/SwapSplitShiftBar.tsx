import { formatTime } from 'app/foundation/dates';
import { useAppSelector } from 'app/foundation/state';
import {
  appTheme,
  DozaraText,
  fadedPart,
  readableWidth,
  scheduleFormatters,
  TaskLabel,
} from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { StyleSheet, View } from 'react-native';
import type { SwappedEntry } from '../state';
import type { Half } from './splitWizard';

type SwapSplitShiftBarProps = {
  scheduleEntry: SwappedEntry;
  /** Of which the entry is one; a whole assignment has none. */
  half?: Half;
};

/** The assignment in one piece, or as a half beside the faded other one, above its times. */
export function SwapSplitShiftBar({ scheduleEntry, half }: SwapSplitShiftBarProps) {
  const { TimeFormat } = useAppSelector(getSelectedCompanyOrThrow);
  const { Task, StartDateTimeLocal, EndDateTimeLocal } = scheduleEntry;
  const format = scheduleFormatters.timeFormatOf(scheduleEntry, TimeFormat);
  const times = [StartDateTimeLocal, EndDateTimeLocal].map((time) => formatTime(time, format));

  return (
    <View style={styles.bar}>
      <View style={styles.chips}>
        <View
          {...fadedPart(half === 'second')}
          style={[styles.half, half === 'second' && styles.other]}
        >
          <TaskLabel style={[styles.chip, half && styles.cutAtRight]} task={Task} />
        </View>
        {half && (
          <>
            <View style={styles.cut} />
            <View
              {...fadedPart(half === 'first')}
              style={[styles.half, half === 'first' && styles.other]}
            >
              <TaskLabel style={[styles.chip, styles.cutAtLeft]} task={Task} />
            </View>
          </>
        )}
      </View>
      <View style={[styles.times, half && styles.timesOfHalf, half === 'second' && styles.atEnd]}>
        {times.map((time, index) => (
          <DozaraText key={index}>{time}</DozaraText>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { ...readableWidth, width: '95%', gap: 4, paddingVertical: 12 },
  chips: { flexDirection: 'row', justifyContent: 'center' },
  half: { flex: 1 },
  chip: { minHeight: 32 },
  cutAtRight: { borderTopRightRadius: 0, borderBottomRightRadius: 0 },
  cutAtLeft: { borderTopLeftRadius: 0, borderBottomLeftRadius: 0 },
  cut: {
    marginHorizontal: 3,
    borderLeftWidth: 2,
    borderStyle: 'dotted',
    borderColor: appTheme.colors.coolGray[500],
  },
  other: { opacity: 0.5 },
  times: { flexDirection: 'row', justifyContent: 'space-between' },
  /** So that the time of the cut stands below it. */
  timesOfHalf: { width: '55%' },
  atEnd: { alignSelf: 'flex-end' },
});
