import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { range } from '../theme/helpers';
import { Undrawable } from '../Undrawable';
import {
  componentsToTime,
  formatHour,
  formatMinute,
  type TimeComponents,
  timeToComponents,
} from './timeText';
import { Wheel } from './Wheel';

export type TimePickerProps = {
  /** Such as "7:05" or "19:30". */
  time: string;
  /** A wheel was moved: give the new time back as `time`. */
  onTimeChange: (time: string) => void;
  is24Hours?: boolean;
  /** The step of the minutes, 5 unless given. */
  increment?: number;
  style?: StyleProp<ViewStyle>;
};

const HOURS_24 = range(24);
const HOURS_12 = range(12).map((hour) => hour + 1);
const HALVES = ['AM', 'PM'] as const;

export function TimePicker({ time, is24Hours = false, ...props }: TimePickerProps) {
  let components: TimeComponents;
  try {
    components = timeToComponents(time, is24Hours);
  } catch (error) {
    return <Undrawable reason={error} />;
  }
  return <Wheels {...props} components={components} is24Hours={is24Hours} />;
}

type WheelsProps = Omit<TimePickerProps, 'time'> & { components: TimeComponents };

function Wheels({ components, onTimeChange, is24Hours = false, increment, style }: WheelsProps) {
  const { hour, minute, ampm } = components;
  const minutes = useMinuteRows(minute, increment || 5);
  const change = (changed: Partial<TimeComponents>) =>
    onTimeChange(componentsToTime({ ...components, ...changed }, is24Hours));

  return (
    <View style={[styles.wheels, style]}>
      <Wheel
        format={formatHour}
        name="Hour"
        onSelect={(value) => change({ hour: value })}
        rows={is24Hours ? HOURS_24 : HOURS_12}
        selected={hour}
        testID="timePickerHour"
      />
      <Wheel
        format={formatMinute}
        name="Minute"
        onSelect={(value) => change({ minute: value })}
        rows={minutes}
        selected={minute}
        testID="timePickerMinute"
      />
      {!is24Hours && (
        <Wheel
          name="AM or PM"
          onSelect={(value) => change({ ampm: value })}
          rows={HALVES}
          selected={ampm}
          testID="timePickerAmPm"
        />
      )}
    </View>
  );
}

/** A time off the step, such as 7:03, has a row of its own, and keeps it after a move to another row. */
function useMinuteRows(minute: number, step: number): number[] {
  const steps = range(Math.ceil(60 / step)).map((position) => position * step);
  const [given, setGiven] = useState(minute);
  if (given !== minute && !steps.includes(minute)) setGiven(minute);
  return steps.includes(given) ? steps : [...steps, given].sort((a, b) => a - b);
}

const styles = StyleSheet.create({
  wheels: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
  },
});
