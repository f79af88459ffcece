import { memo } from 'react';
import { Platform, type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { identifiedBy } from '../theme/identifiedBy';
import { appTheme } from '../theme/theme';
import { Undrawable } from '../Undrawable';
import './fontFaces';
import {
  type GlyphSource,
  getIconComponentFromType,
  type IconName,
  MINUS_HEXAGON,
} from './glyphSource';
import { iconColorForType } from './iconColors';
import {
  type IconColorType,
  type IconSize,
  type IconStyle,
  IconType,
  iconSizeInPoints,
} from './iconTypes';
import { SvgMinusHexagonIcon } from './SvgMinusHexagonIcon';

type DozaraIconProps = {
  iconName?: IconName;
  iconType?: IconType;
  iconSize?: IconSize;
  iconColor?: IconColorType;
  /** Wins over `iconColor`. */
  overrideColor?: string;
  fa5Style?: IconStyle;
  overrideStyle?: StyleProp<TextStyle>;
  /** Without one the icon is an ornament that screen readers pass over. */
  testId?: string;
};

export const DozaraIcon = memo(function DozaraIcon({
  iconName,
  iconType,
  iconSize = 5,
  iconColor,
  overrideColor,
  fa5Style,
  overrideStyle,
  testId,
}: DozaraIconProps) {
  let source: GlyphSource;
  try {
    source = getIconComponentFromType(iconType ?? IconType.FontAwesome5Pro);
  } catch (error) {
    return <Undrawable reason={error} />;
  }

  const fixedStyle = fixedStyleOf(iconName, iconType, iconSize);
  const fontSize = fixedStyle?.fontSize ?? iconSizeInPoints(iconSize);
  const color = overrideColor || iconColorForType(appTheme.colors, iconColor);
  if (iconName === MINUS_HEXAGON) return <SvgMinusHexagonIcon color={color} size={fontSize} />;

  const glyph = iconName && source(iconName, fa5Style);
  return (
    <Text
      {...(testId ? { ...identifiedBy(testId), accessibilityRole: 'image' } : HIDDEN_FROM_SPEECH)}
      allowFontScaling={false}
      selectable={false}
      style={[
        styles.glyph,
        { color, fontSize, lineHeight: fontSize, minWidth: fontSize },
        glyph && { fontFamily: glyph.fontFamily },
        overrideStyle,
        fixedStyle,
      ]}
    >
      {iconName && (glyph?.character ?? PLACEHOLDER)}
    </Text>
  );
});

const HIDDEN_FROM_SPEECH = { 'aria-hidden': true } as const;
const PLACEHOLDER = '?';

type FixedStyle = { fontSize?: number; width?: '100%' };

/** Glyphs that look too large, too small or cut beside their neighbours. */
function fixedStyleOf(
  name: IconName | undefined,
  type: IconType | undefined,
  size: IconSize,
): FixedStyle | undefined {
  if (name === 'user-lock') return { width: '100%' };
  switch (`${type} ${name} ${typeof size} ${size}`) {
    case 'FontAwesome5Pro minus-hexagon number 4':
    case 'FontAwesome5Pro exclamation-triangle number 4':
    case 'FontAwesome hourglass-half number 4':
      return { fontSize: 13 };
    case 'FontAwesome5Pro exclamation-triangle string xs':
      return { fontSize: 14 };
    case 'FontAwesome wifi number 40':
      return { fontSize: 100 };
    default:
      return undefined;
  }
}

const styles = StyleSheet.create({
  glyph: {
    textAlign: 'center',
    fontWeight: 'normal',
    fontStyle: 'normal',
    ...Platform.select({ android: { includeFontPadding: false } }),
  },
});
