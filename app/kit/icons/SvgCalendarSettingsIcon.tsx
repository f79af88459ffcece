import { type StyleProp, View, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';

type SvgIconProps = { width?: number; height?: number; style?: StyleProp<ViewStyle> };

const DEFAULT_SIZE = 21;
const CALENDAR_PAGE =
  'M3 0h1.5v1.5h6V0H12v1.5h1.5A1.5 1.5 0 0 1 15 3v3.2H1.2v7.6H7V15H1.5A1.5 1.5 0 0 1 0 13.5V3a1.5 1.5 0 0 1 1.5-1.5H3V0Zm-1 3v1.6h11V3H2Z';
/** A wheel of six teeth around (12, 11.5), with a round hole. */
const GEAR = gearPath(12, 11.5);

export function SvgCalendarSettingsIcon({ width, height, style }: SvgIconProps) {
  return (
    <View aria-hidden style={style}>
      <Svg height={height || DEFAULT_SIZE} viewBox="0 0 17 16" width={width || DEFAULT_SIZE}>
        <Path d={CALENDAR_PAGE} fill="white" fillRule="evenodd" />
        <Path d={GEAR} fill="white" fillRule="evenodd" />
      </Svg>
    </View>
  );
}

function gearPath(x: number, y: number) {
  const toothAngles = [0, 60, 120, 180, 240, 300];
  const corner = (angle: number, radius: number) => {
    const radians = (angle * Math.PI) / 180;
    return `${(x + radius * Math.cos(radians)).toFixed(2)} ${(y + radius * Math.sin(radians)).toFixed(2)}`;
  };
  const rim = toothAngles.flatMap((angle) => [
    corner(angle - 20, 3.2),
    corner(angle - 13, 4.4),
    corner(angle + 13, 4.4),
    corner(angle + 20, 3.2),
  ]);
  return `M${rim.join('L')}Z M${x - 1.5} ${y}a1.5 1.5 0 1 0 3 0a1.5 1.5 0 1 0 -3 0Z`;
}
