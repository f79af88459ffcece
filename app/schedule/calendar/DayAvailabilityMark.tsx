import { RequestAvailabilityTypes } from 'app/foundation/sharedTypes';
import { Colors, DozaraIcon, FontAwesomeIconNames, IconType } from 'app/kit';
import { StyleSheet } from 'react-native';

/** How a day answers the request that is being made. */
export interface DayAvailability {
  AvailabilityType: RequestAvailabilityTypes;
  ConflictReasons: readonly { Message?: string | null }[];
}

const { Valid, Waitlist, Conflict, Invalid } = RequestAvailabilityTypes;

export const availabilityStyles = StyleSheet.create({
  [Valid]: {},
  [Waitlist]: { backgroundColor: Colors.RequestWarnConflict },
  [Conflict]: { backgroundColor: Colors.RequestBlocked },
  [Invalid]: { backgroundColor: Colors.LighterGrey },
});

/** Colours alone would leave out whoever can't tell red from yellow: each day has a mark as well. */
const MARKS = {
  [Valid]: undefined,
  [Waitlist]: { icon: FontAwesomeIconNames.HourglassHalf, word: 'waitlist' },
  [Conflict]: { icon: FontAwesomeIconNames.NoCreditBan, word: 'blocked' },
  [Invalid]: { icon: FontAwesomeIconNames.CancelX, word: 'unavailable' },
};

type DayAvailabilityMarkProps = {
  type: RequestAvailabilityTypes;
  /** Then it stands on the blue of a chosen day. */
  isPicked?: boolean;
};

export function DayAvailabilityMark({ type, isPicked }: DayAvailabilityMarkProps) {
  const icon = MARKS[type]?.icon;
  return icon ? (
    <DozaraIcon
      iconName={icon}
      iconSize="10px"
      iconType={IconType.FontAwesome5}
      overrideColor={isPicked ? Colors.White : Colors.DarkGrey}
    />
  ) : null;
}

/** Why the day can't be had, or not for certain; a line for each reason. */
export const reasonsOf = ({ ConflictReasons }: DayAvailability) =>
  ConflictReasons.map(({ Message }) => Message)
    .filter(Boolean)
    .join('\n');

/** As a screen reader says it. */
export function describeAvailability(day: DayAvailability): string {
  const word = MARKS[day.AvailabilityType]?.word;
  return [word, reasonsOf(day)].filter(Boolean).join(': ');
}
