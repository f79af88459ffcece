import { type StyleProp, View, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';

export enum CalendarSettingsOptionType {
  CalendarSync = 'CalendarSync',
  CalendarAccounts = 'PersonalCalendarAccounts',
}

type SvgCalendarOptionsIconProps = {
  type: CalendarSettingsOptionType;
  style?: StyleProp<ViewStyle>;
};

const FILL = '#1F7BB6';

/** Two rings, a head, and a gap in one side through which the arrow passes. */
const SHEET_OPEN_AT_RIGHT =
  'M4 1h2v2h6V1h2v2h1.5A1.5 1.5 0 0 1 17 4.5V10h-2V9H3v12h12v-1h2v1.5A1.5 1.5 0 0 1 15.5 23h-13A1.5 1.5 0 0 1 1 21.5v-17A1.5 1.5 0 0 1 2.5 3H4Z';
const SHEET_OPEN_AT_LEFT =
  'M10 1h2v2h6V1h2v2h1.5A1.5 1.5 0 0 1 23 4.5v17a1.5 1.5 0 0 1-1.5 1.5h-13A1.5 1.5 0 0 1 7 21.5V20h2v1h12V9H9v1H7V4.5A1.5 1.5 0 0 1 8.5 3H10Z';

/** Points to the right, from its left end. */
const arrowFrom = (x: number) => `M${x} 14h9v-3.5l5 4.5l-5 4.5V16h-9Z`;

/** The schedule leaves for another calendar, or other calendars come in. */
export function SvgCalendarOptionsIcon({ type, style }: SvgCalendarOptionsIconProps) {
  const isLeaving = type === CalendarSettingsOptionType.CalendarSync;
  return (
    <View aria-hidden style={style}>
      <Svg height={isLeaving ? 25 : 24} viewBox="0 0 24 24" width={24}>
        <Path d={isLeaving ? SHEET_OPEN_AT_RIGHT : SHEET_OPEN_AT_LEFT} fill={FILL} />
        <Path d={arrowFrom(isLeaving ? 9 : 1)} fill={FILL} />
      </Svg>
    </View>
  );
}
