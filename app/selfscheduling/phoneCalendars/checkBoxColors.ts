import { appTheme, type PaletteName, themeColor } from 'app/kit';

/** Those of the phone's calendars, in the order in which they are given out. */
export enum CheckBoxColors {
  Green = 'green.800:alpha',
  DarkBlue = 'darkBlue.700:alpha',
  LightBlue = 'lightBlue.600:alpha',
  Danger = 'danger.500:alpha',
  Pink = 'pink.400:alpha',
  Purple = 'purple.800:alpha',
  LightPurple = 'purple.500:alpha',
  Orange = 'orange.400:alpha',
  Muted = 'gray.900:alpha',
  Gray = 'muted.500:alpha',
}

export const CHECK_BOX_COLORS = Object.values(CheckBoxColors);

const ALPHA_MARK = ':alpha';

/** For drawing, of a calendar's colour such as "green.800:alpha". */
export const shadeOf = (color: string): string => themeColor(color.slice(0, -ALPHA_MARK.length));

/** Its letters: an appointment in pale orange couldn't be read. */
export const lettersOf = (color: string): string =>
  appTheme.colors.letters[color.split('.')[0] as PaletteName];
