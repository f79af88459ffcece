import { type StyleProp, View, type ViewStyle } from 'react-native';
import Svg, { ClipPath, Defs, G, Path, Rect } from 'react-native-svg';
import { DOZARA_WARNING_TRIANGLE_COLOR } from './iconColors';

type SvgIconProps = { width?: number; height?: number; style?: StyleProp<ViewStyle> };

const DEFAULT_SIZE = 20;

/** Marks what still waits for an answer. */
export function SvgPendingIcon({ width, height, style }: SvgIconProps) {
  return (
    <View aria-hidden style={style}>
      <Svg height={height || DEFAULT_SIZE} viewBox="0 0 16 16" width={width || DEFAULT_SIZE}>
        <Defs>
          <ClipPath id="pendingIconArea">
            <Rect height={14} width={14} />
          </ClipPath>
        </Defs>
        <G clipPath="url(#pendingIconArea)">
          <Path
            d="M7 2 12.6 12H1.4Z"
            fill={DOZARA_WARNING_TRIANGLE_COLOR}
            stroke="black"
            strokeLinejoin="round"
            strokeWidth={1.6}
          />
        </G>
      </Svg>
    </View>
  );
}
