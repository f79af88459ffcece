import { type StyleProp, View, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';

type SvgReturnedIconProps = { width?: number; height?: number; style?: StyleProp<ViewStyle> };

/** A road sign that turns back: the request is with its sender again. */
export function SvgReturnedIcon({ width = 20, height = 20, style }: SvgReturnedIconProps) {
  return (
    <View aria-hidden style={style}>
      <Svg height={height} viewBox="0 0 20 20" width={width}>
        <Path
          d="M10 1.8 18.2 10 10 18.2 1.8 10Z"
          fill="#FFB800"
          stroke="black"
          strokeLinejoin="round"
          strokeWidth={1.6}
        />
        <Path
          d="M12.6 13.4V9.6a1.4 1.4 0 0 0-1.4-1.4H7.6M9.4 6.1 7.2 8.2l2.2 2.1"
          fill="none"
          stroke="black"
          strokeLinecap="round"
          strokeLinejoin="round"
          strokeWidth={1.5}
        />
      </Svg>
    </View>
  );
}
