export const IconType = {
  /** The version-4 set, with names such as "check-circle-o". */
  FontAwesome5: 'FontAwesome',
  /** Drawn from the free fonts; weights that they lack fall back to the nearest one. */
  FontAwesome5Pro: 'FontAwesome5Pro',
  Material: 'Material',
  MaterialCommunity: 'MaterialCommunity',
  Entypo: 'Entypo',
  Ionicon: 'Ionicon',
  Foundation: 'Foundation',
  SimpleLine: 'SimpleLine',
  /** Drawn by the drawer alone: not a font, and nothing that `DozaraIcon` knows. */
  SvgCalendarSettings: 'SvgCalendarSettings',
} as const;
export type IconType = (typeof IconType)[keyof typeof IconType];
export type IconFontType = Exclude<IconType, 'SvgCalendarSettings'>;

export const IconStyle = { Regular: 0, Light: 1, Solid: 2 } as const;
export type IconStyle = (typeof IconStyle)[keyof typeof IconStyle];

export const IconColorType = {
  LIGHT: 'light',
  DARK: 'dark',
  PRIMARY: 'primary',
  DISABLED: 'disabled',
  DANGER: 'danger',
  SUCCESS: 'success',
  CONFLICT: 'conflict',
  WARNING: 'warning',
  BLACK: 'black',
  FADED_BLUE: 'faded_blue',
  YELLOW: 'yellow',
  GRAY: 'gray',
  LIGHT_BLUE: 'light_blue',
  FILTER: 'filter',
} as const;
export type IconColorType = (typeof IconColorType)[keyof typeof IconColorType];

const NAMED_SIZES = {
  '2xs': 10,
  xs: 12,
  sm: 16,
  md: 20,
  lg: 24,
  xl: 28,
  '2xl': 32,
  '3xl': 40,
  '4xl': 48,
  '5xl': 64,
  '6xl': 96,
  /** The icons of the small and the medium floating button. */
  '3rem': 20,
  '4rem': 24,
} as const;

/** A step of the scale (4 points each), a named size, or points written as text ("14px"). */
export type IconSize = number | `${number}` | keyof typeof NAMED_SIZES | `${number}px`;

const POINTS_PER_STEP = 4;

export function iconSizeInPoints(size: IconSize): number {
  if (typeof size === 'number') return size * POINTS_PER_STEP;
  if (size in NAMED_SIZES) return NAMED_SIZES[size as keyof typeof NAMED_SIZES];
  const amount = Number.parseFloat(size);
  return size.endsWith('px') ? amount : amount * POINTS_PER_STEP;
}
