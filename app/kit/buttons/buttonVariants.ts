import type { Palette } from 'app/kit/theme/palettes';
import { appTheme, type PaletteName } from 'app/kit/theme/theme';

export type ButtonVariant =
  'solid' | 'outline' | 'ghost' | 'formControl' | 'contrastText' | 'formControlSolid';

export type ButtonLook = {
  text: string;
  background: string;
  pressedBackground: string;
  border?: string;
};

export const DISABLED_LOOK: ButtonLook = {
  text: appTheme.colors.muted[900],
  background: appTheme.colors.muted[300],
  pressedBackground: appTheme.colors.muted[300],
};

/** Reads only the shades that every palette holds a real colour in: 50, 100, 500, 600, 700, 900. */
export function buttonLook(variant: ButtonVariant, scheme: PaletteName): ButtonLook {
  const palette: Palette = appTheme.colors[scheme];
  switch (variant) {
    case 'solid':
      return {
        text: readableOn(palette[600], palette),
        background: palette[600],
        pressedBackground: palette[700],
      };
    case 'outline':
      return {
        text: palette[700],
        background: 'transparent',
        pressedBackground: palette[100],
        border: palette[700],
      };
    case 'formControl':
      return {
        text: palette[500],
        background: 'transparent',
        pressedBackground: palette[100],
        border: palette[500],
      };
    case 'ghost':
      return { text: palette[700], background: 'transparent', pressedBackground: palette[100] };
    case 'contrastText':
      return { text: palette[900], background: palette[500], pressedBackground: palette[600] };
    case 'formControlSolid':
      return {
        text: palette[500],
        background: palette[50],
        pressedBackground: palette[100],
        border: palette[500],
      };
  }
}

const MIN_CONTRAST = 4.5;

function readableOn(background: string, palette: Palette): string {
  const { white } = appTheme.colors;
  return contrast(background, white) >= MIN_CONTRAST ? white : palette[900];
}

export function contrast(a: string, b: string): number {
  const [darker = 0, lighter = 0] = [luminance(a), luminance(b)].sort((x, y) => x - y);
  return (lighter + 0.05) / (darker + 0.05);
}

function luminance(hex: string): number {
  const [red = 0, green = 0, blue = 0] = [1, 3, 5].map((start) => {
    const channel = Number.parseInt(hex.slice(start, start + 2), 16) / 255;
    return channel <= 0.04045 ? channel / 12.92 : ((channel + 0.055) / 1.055) ** 2.4;
  });
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}
