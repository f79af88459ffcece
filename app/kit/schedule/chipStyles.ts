import { Platform, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { labelStyles } from '../theme/labelStyles';
import { formatColor } from './scheduleFormatters';

export interface ColorPair {
  ColorForegroundHex?: string | null;
  ColorBackgroundHex?: string | null;
}

const backgrounds = new Map<string, ViewStyle>();
const foregrounds = new Map<string, TextStyle>();

/**
 * Chips are drawn by the hundred in a few colours. A style that stays the same object is worked out
 * only once.
 */
export function backgroundStyle(color: string | null | undefined, alphaSuffix?: string) {
  return color
    ? remember(backgrounds, color + (alphaSuffix ?? ''), () => ({
        backgroundColor: formatColor(color, alphaSuffix),
      }))
    : undefined;
}

export function foregroundStyle(color: string | null | undefined) {
  return color ? remember(foregrounds, color, () => ({ color: formatColor(color) })) : undefined;
}

function remember<Style extends ViewStyle | TextStyle>(
  styles: Map<string, Style>,
  key: string,
  make: () => Style,
): Style {
  const known = styles.get(key);
  if (known) return known;
  const { made } = StyleSheet.create({ made: make() });
  styles.set(key, made as Style);
  return made as Style;
}

const IOS_DASH_OFFSET = Platform.select({ ios: -1, default: 0 });

export const chipStyles = StyleSheet.create({
  /** The clipping rounds the corners of a text's background on iOS. */
  text: { ...StyleSheet.flatten(labelStyles.text), flexShrink: 1 },
  textChip: { padding: 5, borderRadius: 3, overflow: 'hidden', textAlign: 'center' },
  dashed: { borderStyle: 'dashed', marginTop: IOS_DASH_OFFSET, marginLeft: IOS_DASH_OFFSET },
});
