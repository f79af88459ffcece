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

const singleColors = {
  white: '#FFFFFF',
  black: '#000000',
  darkText: '#18181B',
  lightText: '#FAFAF9',
} as const;

export const appTheme = {
  colors: { ...defaultPalettes, ...ThemeColors, ...singleColors },
} as const;

export type ThemePalettes = typeof appTheme.colors;
export type PaletteName = {
  [Name in keyof ThemePalettes]: ThemePalettes[Name] extends string ? never : Name;
}[keyof ThemePalettes];
export type ColorToken =
  Exclude<keyof ThemePalettes, PaletteName> | `${PaletteName}.${keyof Palette}`;

/** Resolves a token such as "primary.500" or "white"; any other colour text is returned as it is. */
export function themeColor(token: ColorToken | (string & {})): string {
  const [name = '', shade] = token.split('.');
  const entry = (appTheme.colors as Record<string, string | Record<string, string>>)[name];
  if (typeof entry === 'string') return entry;
  return (shade !== undefined && entry?.[shade]) || token;
}
