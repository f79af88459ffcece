import { type StyleProp, View, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';

type SvgIconProps = { width?: number; height?: number; style?: StyleProp<ViewStyle> };

/** In the corner of a day on which every shift is taken. */
export function SvgRedTriangleIcon({ width = 20, height = 20, style }: SvgIconProps) {
  return (
    <View aria-hidden style={style}>
      <Svg height={height} viewBox="0 0 16 16" width={width}>
        <Path d="M0 0H16V16Z" fill="#D9534F" />
      </Svg>
    </View>
  );
}
