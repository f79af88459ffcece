import { Colors } from 'app/kit';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';

type SvgPendingRejectedIconProps = {
  width?: number;
  height?: number;
  style?: StyleProp<ViewStyle>;
};

export function SvgPendingRejectedIcon({
  width = 14,
  height = 16,
  style,
}: SvgPendingRejectedIconProps) {
  return (
    <View aria-hidden style={style}>
      <Svg height={height} viewBox="0 0 14 16" width={width}>
        <Path d="M7 2 13 14H1Z" fill={Colors.Red} stroke={Colors.Red} strokeLinejoin="round" />
        <Path d="M4.5 10.2H9.5" stroke={Colors.White} strokeWidth={2} />
      </Svg>
    </View>
  );
}
