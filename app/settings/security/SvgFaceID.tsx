import Svg, { Path } from 'react-native-svg';

interface SvgFaceIDProps {
  color: string;
  size?: number;
}

/** Four corner brackets about a simple face. */
export function SvgFaceID({ color, size = 28 }: SvgFaceIDProps) {
  return (
    <Svg aria-hidden height={size} viewBox="0 0 28 28" width={size}>
      <Path
        d="M2 8V5a3 3 0 0 1 3-3h3M20 2h3a3 3 0 0 1 3 3v3M26 20v3a3 3 0 0 1-3 3h-3M8 26H5a3 3 0 0 1-3-3v-3M9 10v2.5M19 10v2.5M14.5 10v5.5H13M9.5 19.5a6.5 6.5 0 0 0 9 0"
        fill="none"
        stroke={color}
        strokeLinecap="round"
        strokeLinejoin="round"
        strokeWidth={1.6}
      />
    </Svg>
  );
}
