import { defaultPalettes, type Palette, ThemeColors } from './palettes';

export const ColorScheme = {
  Primary: 'primary',
  Danger: 'danger',
  Success: 'success',
  Pink: 'pink',
  Purple: 'purple',
  Dark: 'dark',
  Info: 'info',
  Muted: 'muted',
  Warning: 'warning',
  Yellow: 'yellow',
} as const;
export type ColorScheme = (typeof ColorScheme)[keyof typeof ColorScheme];

const palettes = { ...defaultPalettes, ...ThemeColors } as const;
export type PaletteName = keyof typeof palettes;

const singleColors = {
  white: '#FFFFFF',
  black: '#000000',
  darkText: '#18181B',
  lightText: '#FAFAF9',
} as const;

const defaultStrong = Object.fromEntries(
  Object.entries(palettes).map(([name, palette]) => [name, palette[700]]),
) as Record<PaletteName, string>;

/** Of each palette the colour that white letters can be read on. */
const strong: Record<PaletteName, string> = {
  ...defaultStrong,
  primary: palettes.primary[600],
  success: '#418252',
  warning: '#856404',
  dark: palettes.dark[100],
};

/** Of each palette the colour for letters, on white and on what is tinted, such as the tab that is open. */
const letters: Record<PaletteName, string> = {
  ...strong,
  primary: palettes.primary[700],
  success: '#35693F',
  danger: '#A94442',
};

export const appTheme = { colors: { ...palettes, ...singleColors, strong, letters } } as const;

export type ThemePalettes = typeof appTheme.colors;
type ColorToken = keyof typeof singleColors | `${PaletteName}.${keyof Palette}`;

/** Resolves a token such as "primary.500" or "white"; any other colour text is returned as it is. */
export function themeColor(token: ColorToken | (string & {})): string {
  const [name = '', shade] = token.split('.');
  const entry = (appTheme.colors as Record<string, string | Record<string, string>>)[name];
  if (typeof entry === 'string') return entry;
  return (shade !== undefined && entry?.[shade]) || token;
}
