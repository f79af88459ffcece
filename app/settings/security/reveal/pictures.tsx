import logo from 'app/images/logo.json';
import { Colors } from 'app/kit';
import Svg, { Circle, Path } from 'react-native-svg';

export function SvgDozaraBranding() {
  return (
    <Svg
      accessibilityLabel="Dozara"
      accessibilityRole="image"
      height={70}
      viewBox={logo.viewBox}
      width={293}
    >
      {[...logo.mark, ...logo.restOfName].map(({ path, width }) => (
        <Path
          d={path}
          fill="none"
          key={path}
          stroke={Colors.BlueGrey}
          strokeLinecap="round"
          strokeLinejoin="round"
          strokeWidth={width}
        />
      ))}
    </Svg>
  );
}

export function SvgPinDots() {
  return (
    <Svg aria-hidden height={12} viewBox="0 0 54 12" width={54}>
      {[6, 20, 34, 48].map((x) => (
        <Circle cx={x} cy={6} fill="none" key={x} r={5} stroke={Colors.Blue} strokeWidth={2} />
      ))}
    </Svg>
  );
}
