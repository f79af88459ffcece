import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { CalendarDay } from '../calendarDays';

export type DayButtonProps = {
  day: CalendarDay;
  onPress: (dayKey: string) => void;
  isToday: boolean;
  isSelected?: boolean;
  /** The Tab key of a browser enters the calendar here. */
  isTabStop: boolean;
  /** What the day holds, spoken after its date. */
  content?: string;
  testID?: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

export function spokenName({ day, isToday, content }: DayButtonProps): string {
  return `${isToday ? 'Today, ' : ''}${day.name}${content ? `, ${content}` : ''}`;
}
