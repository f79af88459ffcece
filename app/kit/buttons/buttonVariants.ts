import type { Palette } from '../theme/palettes';
import { appTheme, type PaletteName } from '../theme/theme';

export type ButtonVariant =
  'solid' | 'outline' | 'ghost' | 'formControl' | 'contrastText' | 'formControlSolid';

export type ButtonLook = {
  text: string;
  background?: string;
  /** Without one a pressed button fades a little. */
  pressedBackground?: string;
  border?: string;
};

const { white, muted, strong, letters } = appTheme.colors;

/** Grey, whatever it was before: nobody takes it for one that can be pressed. */
export const BUSY_LOOK = { text: muted[900], background: muted[300] } satisfies ButtonLook;

/** Paler than the words of what is being sent. */
export const DISABLED_LOOK = { ...BUSY_LOOK, text: `${muted[900]}99` } satisfies ButtonLook;

export function buttonLook(variant: ButtonVariant, scheme: PaletteName): ButtonLook {
  const palette: Palette = appTheme.colors[scheme];
  switch (variant) {
    case 'solid':
      // No yellow is dark enough for white letters and still a yellow.
      if (scheme === 'warning') return { text: palette[900], background: palette[600] };
      return { text: white, background: strong[scheme] };
    case 'outline':
      return {
        text: letters[scheme],
        border: strong[scheme],
        pressedBackground: palette[100],
      };
    case 'ghost':
      return { text: letters[scheme], pressedBackground: palette[100] };
    case 'formControl':
      return { text: letters[scheme], border: palette[500], pressedBackground: palette[100] };
    case 'formControlSolid':
      return {
        text: letters[scheme],
        border: palette[500],
        background: palette[50],
        pressedBackground: palette[100],
      };
    case 'contrastText':
      return { text: palette[900], background: palette[500] };
  }
}
