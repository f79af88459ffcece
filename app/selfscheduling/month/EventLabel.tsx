import { appTheme, DozaraText } from 'app/kit';
import { memo } from 'react';
import { Platform, StyleSheet, useWindowDimensions, View } from 'react-native';
import { lettersOf, shadeOf } from '../phoneCalendars/checkBoxColors';

export enum EventLabelType {
  /** In a day of the month: the title over the time. */
  Calendar = 'Calendar',
  /** In a row of the day's own page. */
  SelectAssignment = 'SelectAssignment',
}

type EventLabelProps = {
  title: string;
  /** Of the event's calendar, such as "green.800:alpha". */
  color?: string;
  time?: string;
  /** In characters, of the title. */
  maxLength?: number;
  eventLabelType: EventLabelType;
  fontSize?: number;
};

/** An event of the phone's own calendars. */
export const EventLabel = memo(function EventLabel({
  title,
  color,
  time,
  maxLength,
  eventLabelType,
  fontSize = 12,
}: EventLabelProps) {
  const { width } = useWindowDimensions();
  const { darkText } = appTheme.colors;
  const isInMonth = eventLabelType === EventLabelType.Calendar;
  const textStyle = [
    styles.text,
    { color: color ? lettersOf(color) : darkText, fontSize },
    isInMonth && styles.lowText,
  ];
  return (
    <View
      style={[
        styles.label,
        { borderColor: color ? shadeOf(color) : darkText },
        !isInMonth && [styles.row, { maxWidth: Platform.OS === 'ios' ? '100%' : width * 0.67 }],
      ]}
    >
      <DozaraText ellipsizeMode="clip" numberOfLines={1} style={textStyle}>
        {/* Letter by letter: half an emoji is none. */}
        {maxLength ? [...title].slice(0, maxLength).join('') : title}
      </DozaraText>
      {time && (
        <DozaraText ellipsizeMode="clip" numberOfLines={1} style={textStyle}>
          {time}
        </DozaraText>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  label: { borderRadius: 3, borderWidth: 1, paddingHorizontal: 3 },
  row: { height: 25, flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: 6 },
  text: { flexShrink: 1, fontStyle: 'italic' },
  lowText: { lineHeight: 12 },
});
