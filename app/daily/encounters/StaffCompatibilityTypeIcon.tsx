import { Colors, NamedPicture } from 'app/kit';
import Svg, { Circle, Path, Rect } from 'react-native-svg';

enum StaffCompatibilityType {
  FirstPreference = 0,
  SecondPreference = 1,
  ThirdPreference = 2,
  Incompatible = 3,
}

const SIZE = 14;

type Preference = { name: string; color: string; numeral: string };

const PREFERENCES: Record<number, Preference | undefined> = {
  [StaffCompatibilityType.FirstPreference]: {
    name: 'First preference',
    color: Colors.FirstPreference,
    numeral: 'M5.6 5 7.4 3.9V10.2',
  },
  [StaffCompatibilityType.SecondPreference]: {
    name: 'Second preference',
    color: Colors.SecondPreference,
    numeral: 'M5 5.4C5.2 3.4 8.9 3.4 8.9 5.5 8.9 7 5.9 8.3 5 9.9H9.1',
  },
  [StaffCompatibilityType.ThirdPreference]: {
    name: 'Third preference',
    color: Colors.ThirdPreference,
    numeral: 'M5 4.1H8.8L6.7 6.4C9.6 6.3 9.7 9.9 6.8 9.9 6 9.9 5.3 9.6 4.9 9',
  },
};

/** How well two people work together. */
export function StaffCompatibilityTypeIcon({ type }: { type?: number }) {
  if (type === StaffCompatibilityType.Incompatible) {
    return (
      <NamedPicture name="Incompatible">
        <IncompatibleIcon />
      </NamedPicture>
    );
  }
  const preference = type === undefined ? undefined : PREFERENCES[type];
  return (
    preference && (
      <NamedPicture name={preference.name}>
        <PreferenceIcon {...preference} />
      </NamedPicture>
    )
  );
}

const PreferenceIcon = ({ color, numeral }: Preference) => (
  <Svg height={SIZE} viewBox="0 0 14 14" width={SIZE}>
    <Circle cx={7} cy={7} fill={color} r={6.5} stroke={Colors.White} />
    <Path
      d={numeral}
      fill="none"
      stroke={Colors.White}
      strokeLinecap="round"
      strokeLinejoin="round"
      strokeWidth={1.3}
    />
  </Svg>
);

const IncompatibleIcon = () => (
  <Svg height={SIZE} viewBox="0 0 576 512" width={SIZE}>
    <Path
      d="M168 32H408L544 256 408 480H168L32 256Z"
      fill={Colors.Incompatible}
      stroke={Colors.Incompatible}
      strokeLinejoin="round"
      strokeWidth={56}
    />
    <Rect fill={Colors.White} height={72} rx={20} width={288} x={144} y={220} />
  </Svg>
);
