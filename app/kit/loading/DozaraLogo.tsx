import { LOGO_VIEW_BOX, logoStrokes } from 'app/images/logo';
import { Colors } from 'app/kit/theme/colors';
import Svg, { Path } from 'react-native-svg';

/** Fits itself into the box around it. */
export function DozaraLogo() {
  return (
    <Svg
      accessibilityLabel="Dozara"
      accessibilityRole="image"
      height="100%"
      viewBox={LOGO_VIEW_BOX}
      width="100%"
    >
      {logoStrokes.map(({ path, width }) => (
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
