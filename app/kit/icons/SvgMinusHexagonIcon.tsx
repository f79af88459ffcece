import Svg, { Path } from 'react-native-svg';

type SvgMinusHexagonIconProps = { size: number; color: string };

export function SvgMinusHexagonIcon({ size, color }: SvgMinusHexagonIconProps) {
  return (
    <Svg aria-hidden height={size} viewBox="0 0 24 24" width={size}>
      <Path
        d="M7.2 2h9.6c.7 0 1.4.4 1.7 1l4.8 8c.4.6.4 1.4 0 2l-4.8 8c-.3.6-1 1-1.7 1H7.2c-.7 0-1.4-.4-1.7-1L.7 13a2 2 0 0 1 0-2l4.8-8c.3-.6 1-1 1.7-1Zm-.7 8.5c-.3 0-.5.2-.5.5v2c0 .3.2.5.5.5h11c.3 0 .5-.2.5-.5v-2c0-.3-.2-.5-.5-.5h-11Z"
        fill={color}
        fillRule="evenodd"
      />
    </Svg>
  );
}
