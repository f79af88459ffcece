/*
 * Draws the icons of the kit, font by font, followed by samples of sizes, colours and drawn icons.
 * The font part is driven by the glyph maps themselves: their keys become icon names, so a glyph
 * added to a map turns up here without a change to this code. The component holds no state.
 */
import {
  DozaraIcon,
  glyphs,
  IconColorType,
  type IconName,
  IconStyle,
  IconType,
  MINUS_HEXAGON,
  SvgCalendarSettingsIcon,
  SvgPendingIcon,
} from 'app/kit';
import { GalleryItem, GallerySection } from './GallerySection';

/**
 * `glyphs` supplies the names and `type` tells the icon which font to draw them with, so the two
 * must belong together. A wrong pair would look names up in another font.
 */
const FONTS = [
  { name: 'Solid', glyphs: glyphs['FontAwesome5Free-Solid'], type: IconType.FontAwesome5 },
  {
    name: 'Regular',
    glyphs: glyphs['FontAwesome5Free-Regular'],
    type: IconType.FontAwesome5Pro,
  },
  { name: 'Material', glyphs: glyphs['MaterialIcons-Regular'], type: IconType.Material },
  {
    name: 'Material Community',
    glyphs: glyphs.MaterialDesignIcons,
    type: IconType.MaterialCommunity,
  },
  { name: 'Entypo', glyphs: glyphs.Entypo, type: IconType.Entypo },
  { name: 'Ionicons', glyphs: glyphs.Ionicons, type: IconType.Ionicon },
  { name: 'Simple Line', glyphs: glyphs['simple-line-icons'], type: IconType.SimpleLine },
];
/**
 * `as const` keeps the literal types, so named sizes and the plain number 14 can share one list
 * and still satisfy `iconSize`.
 */
const SIZES = ['xs', 'sm', 'md', 'lg', 'xl', '2xl', 14] as const;

/**
 * Inside the font loop `glyphs` means the map of that one font and hides the import. The cast to
 * `IconName` is needed because `Object.keys` returns plain strings.
 */
export function Icons() {
  return (
    <GallerySection title="Icons">
      {FONTS.map(({ name, glyphs, type }) => (
        <GalleryItem inRow key={name} name={name}>
          {Object.keys(glyphs).map((glyph) => (
            <DozaraIcon
              iconColor={IconColorType.BLACK}
              iconName={glyph as IconName}
              iconType={type}
              key={glyph}
            />
          ))}
        </GalleryItem>
      ))}
      <GalleryItem inRow name="Sizes">
        {SIZES.map((size) => (
          <DozaraIcon
            iconColor={IconColorType.PRIMARY}
            iconName="calendar-alt"
            iconSize={size}
            key={size}
          />
        ))}
      </GalleryItem>
      <GalleryItem inRow name="Colour types" onBlue>
        {Object.values(IconColorType).map((color) => (
          <DozaraIcon fa5Style={IconStyle.Solid} iconColor={color} iconName="bell" key={color} />
        ))}
      </GalleryItem>
      <GalleryItem inRow name="Drawn">
        <DozaraIcon iconColor={IconColorType.DARK} iconName={MINUS_HEXAGON} />
        <SvgPendingIcon />
        <SvgPendingIcon height={40} width={40} />
      </GalleryItem>
      <GalleryItem inRow name="Calendar settings" onBlue>
        <SvgCalendarSettingsIcon />
        <SvgCalendarSettingsIcon height={64} width={68} />
      </GalleryItem>
    </GallerySection>
  );
}
