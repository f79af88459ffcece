import { Colors, QUATER_PERCENT_OPACITY, scheduleFormatters } from 'app/kit';
import type { StaffMember } from 'app/schedule/state';

/** What is somebody's has their colour: their name on all of it, their times on a quarter. */
export function staffColors({ Style }: StaffMember) {
  const { formatColor } = scheduleFormatters;
  const background = Style?.ColorBackgroundHex || Colors.MediumLightGrey;
  return {
    name: { backgroundColor: formatColor(background) },
    text: formatColor(Style?.ColorForegroundHex) || Colors.Black,
    times: { backgroundColor: formatColor(background, QUATER_PERCENT_OPACITY) },
  };
}
