import { Colors, NamedPicture } from 'app/kit';
import type { StyleProp, ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';

type SvgEndsNextDayIconProps = { width?: number; height?: number; style?: StyleProp<ViewStyle> };

/** A moon below an arrow that turns clockwise. */
export const SvgEndsNextDayIcon = ({ width = 14, height = 13, style }: SvgEndsNextDayIconProps) => (
  <NamedPicture name="Overnight" style={style}>
    <Svg height={height} viewBox="0 0 14 13" width={width}>
      <Path
        d="M6.6 4.6a4.2 4.2 0 1 0 4.2 5.3A3.5 3.5 0 0 1 6.6 4.6ZM1.1 6.2A6 6 0 0 1 11 2.3l1-1V5H8.3l1.6-1.6A4.5 4.5 0 0 0 2.5 6.4Z"
        fill={Colors.Black}
      />
    </Svg>
  </NamedPicture>
);
