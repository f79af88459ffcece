import { type StyleProp, View, type ViewStyle } from 'react-native';
import Svg, { Rect } from 'react-native-svg';
import { Colors } from '../theme/colors';

type SvgListIconProps = { width?: number; height?: number; style?: StyleProp<ViewStyle> };

const ROWS = [2.5, 9, 15.5];

export function SvgListIcon({ width = 21, height = 21, style }: SvgListIconProps) {
  return (
    <View aria-hidden style={style}>
      <Svg height={height} viewBox="0 0 21 21" width={width}>
        {ROWS.map((y) => (
          <Rect key={y} fill={Colors.White} height={3} rx={0.5} width={3} x={1} y={y} />
        ))}
        {ROWS.map((y) => (
          <Rect key={y} fill={Colors.White} height={3} rx={0.5} width={14} x={6} y={y} />
        ))}
      </Svg>
    </View>
  );
}
