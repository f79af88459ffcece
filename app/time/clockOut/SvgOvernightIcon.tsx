import { Colors, NamedPicture } from 'app/kit';
import type { StyleProp, ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';

type SvgOvernightIconProps = { width?: number; height?: number; style?: StyleProp<ViewStyle> };

/** A moon under an arrow that leads to the next day. */
export function SvgOvernightIcon({ width = 15, height = 13, style }: SvgOvernightIconProps) {
  return (
    <NamedPicture name="until another day" style={style}>
      <Svg height={height} viewBox="0 0 15 13" width={width}>
        <Path d="M1.2 7.5 A6.4 6.4 0 0 1 12.6 4.4" fill="none" stroke={Colors.Black} />
        <Path d="M13.9 1.6 L14 6.6 L9.6 5.4 Z" fill={Colors.Black} />
        <Path d="M7.2 4.6 A4.1 4.1 0 1 0 11.4 10.4 A4.4 4.4 0 0 1 7.2 4.6 Z" fill={Colors.Black} />
      </Svg>
    </NamedPicture>
  );
}
