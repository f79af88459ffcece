import { type StyleProp, View, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';

type SvgApproveAndNotifyIconProps = {
  width?: number;
  height?: number;
  color?: string;
  style?: StyleProp<ViewStyle>;
};

/** An open envelope with a letter: others are told as well. */
export function SvgApproveAndNotifyIcon({
  width = 14,
  height = 14,
  color = 'black',
  style,
}: SvgApproveAndNotifyIconProps) {
  return (
    <View aria-hidden style={style}>
      <Svg height={height} viewBox="0 0 14 14" width={width}>
        <Path
          d="M3 1h8a.8.8 0 0 1 .8.8v4.3L7 9 2.2 6.1V1.8A.8.8 0 0 1 3 1Zm1.2 1.9v.9h5.6v-.9Zm0 2v.9h5.6v-.9Z"
          fill={color}
          fillRule="evenodd"
        />
        <Path
          d="M1.4 4.6v1.6L7 9.7l5.6-3.500V4.6l1 .8v6.800a.8.8 0 0 1-.8.8H1.200a.8.8 0 0 1-.8-.8V5.400Z"
          fill={color}
        />
      </Svg>
    </View>
  );
}
