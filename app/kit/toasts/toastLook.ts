import type { ViewStyle } from 'react-native';
import type { IconName } from '../icons/glyphSource';
import { ColorScheme, themeColor } from '../theme/theme';
import type { ToastVariant } from './toastStore';

/** Names of Material icons. */
export const toastIcons: Partial<Record<ColorScheme, IconName>> = {
  [ColorScheme.Success]: 'check-circle',
  [ColorScheme.Warning]: 'warning',
  [ColorScheme.Danger]: 'error',
};

export function toastColors(variant: ToastVariant, scheme: ColorScheme) {
  if (variant !== 'solid') {
    return { text: themeColor('darkText'), accent: themeColor(`${scheme}.600`) };
  }
  // White on the warning yellow cannot be read.
  const text = themeColor(scheme === ColorScheme.Warning ? 'darkText' : 'white');
  return { text, accent: text };
}

export function variantStyle(variant: ToastVariant, scheme: ColorScheme): ViewStyle {
  const accent = themeColor(`${scheme}.600`);
  const tint = themeColor(`${scheme}.100`);
  switch (variant) {
    case 'left-accent':
      return { backgroundColor: tint, borderLeftWidth: 4, borderLeftColor: accent };
    case 'top-accent':
      return { backgroundColor: tint, borderTopWidth: 4, borderTopColor: accent };
    case 'subtle':
      return { backgroundColor: tint };
    case 'solid':
      return { backgroundColor: accent };
    case 'outline':
      return { backgroundColor: themeColor('white'), borderWidth: 1, borderColor: accent };
  }
}
