import logo from 'app/images/logo.json';
import Svg, { Path } from 'react-native-svg';
import { Colors } from '../theme/colors';

/** A "D" that is the face of a clock, its hands a tick. Fits itself into the box around it. */
export function DozaraLogo() {
  return (
    <Svg
      accessibilityLabel="Dozara"
      accessibilityRole="image"
      height="100%"
      viewBox={logo.viewBox}
      width="100%"
    >
      {[...logo.mark, ...logo.restOfName].map(({ path, width }) => (
        <Path
          d={path}
          fill="none"
          key={path}
          stroke={Colors.White}
          strokeLinecap="round"
          strokeLinejoin="round"
          strokeWidth={width}
        />
      ))}
    </Svg>
  );
}
