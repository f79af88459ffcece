import { type StyleProp, View, type ViewStyle } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';

type SvgIconProps = { width?: number; height?: number; style?: StyleProp<ViewStyle> };

/** A page with two rings and a line below its head, which leaves room for the person. */
const CALENDAR_PAGE =
  'M4 0h1.5v1.5h5V0H12v1.5h1.5A1.5 1.5 0 0 1 15 3v4.3a5.6 5.6 0 0 0-1.5-.3V5.5h-11v8h4.6q.2.8.6 1.5H2.5A1.5 1.5 0 0 1 1 13.5V3a1.5 1.5 0 0 1 1.5-1.5H4Z';
const SHOULDERS = 'M10.6 15.1a2.4 2.4 0 0 1 4.8 0a3.6 3.6 0 0 1-4.8 0Z';

/** For the header: a calendar with a person in its corner. */
export const SvgPersonWithScheduleIcon = ({ width = 22, height = 22, style }: SvgIconProps) => (
  <View aria-hidden style={style}>
    <Svg height={height} viewBox="0 0 18 18" width={width}>
      <Path d={CALENDAR_PAGE} fill="white" fillRule="evenodd" />
      <Circle cx={13} cy={13} fill="none" r={4.2} stroke="white" strokeWidth={1.2} />
      <Circle cx={13} cy={11.5} fill="white" r={1.3} />
      <Path d={SHOULDERS} fill="white" />
    </Svg>
  </View>
);
