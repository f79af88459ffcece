import { glyphs } from './glyphs';
import { type IconFontType, IconStyle, IconType } from './iconTypes';

type FontName = keyof typeof glyphs;
type GlyphNamesOf<Font> = Font extends FontName ? keyof (typeof glyphs)[Font] : never;

export const MINUS_HEXAGON = 'minus-hexagon';
/** A name that is missing here: see scripts/iconFonts.mts. */
export type IconName = GlyphNamesOf<FontName> | typeof MINUS_HEXAGON;

type Glyph = { fontFamily: FontName; character: string };
export type GlyphSource = (name: string, weight?: IconStyle) => Glyph | undefined;

const SOLID = 'FontAwesome5Free-Solid';
const REGULAR = 'FontAwesome5Free-Regular';
const ALL_FONTS = Object.keys(glyphs) as FontName[];

const fontsOfType: Record<IconFontType, (weight?: IconStyle) => FontName[]> = {
  [IconType.FontAwesome5]: () => [SOLID],
  // The free set has no light weight, and a regular one for some glyphs only.
  [IconType.FontAwesome5Pro]: (weight) => (weight === IconStyle.Solid ? [SOLID] : [REGULAR, SOLID]),
  [IconType.Material]: () => ['MaterialIcons-Regular'],
  [IconType.MaterialCommunity]: () => ['MaterialDesignIcons'],
  [IconType.Entypo]: () => ['Entypo'],
  [IconType.Ionicon]: () => ['Ionicons'],
  [IconType.Foundation]: () => [],
  [IconType.SimpleLine]: () => ['simple-line-icons'],
};

const sources = Object.fromEntries(
  Object.entries(fontsOfType).map(([type, fontsFor]): [string, GlyphSource] => [
    type,
    (name, weight) => findGlyph(name, [...fontsFor(weight), ...ALL_FONTS]),
  ]),
);

/** Where a family lacks a name, the source gives the glyph that another family has for it. */
export function getIconComponentFromType(type: string): GlyphSource {
  const source = sources[type];
  if (!source) throw new Error(`Icon not found for type: ${type}`);
  return source;
}

function findGlyph(name: string, fonts: FontName[]): Glyph | undefined {
  for (const fontFamily of fonts) {
    const font: Record<string, number> = glyphs[fontFamily];
    if (Object.hasOwn(font, name)) {
      return { fontFamily, character: String.fromCodePoint(font[name] as number) };
    }
  }
  return undefined;
}
