import { Dimensions } from 'react-native';
import { Colors } from './colors';
import { getFontSizeForScreenSize } from './fontScaling';
import { contrast } from './testContrast';
import { appTheme, themeColor } from './theme';

test.each([
  [320, 14, 12],
  [320, 10, 9],
  [321, 14, 14],
])('on a window %i wide the font size %i becomes %i', (width, size, expected) => {
  jest.spyOn(Dimensions, 'get').mockReturnValue({ width, height: 640, scale: 2, fontScale: 1 });
  expect(getFontSizeForScreenSize(size)).toBe(expected);
});

test.each([
  ['primary.500', '#1F7BB6'],
  ['white', '#FFFFFF'],
  ['#F19600', '#F19600'],
  ['primary.450', 'primary.450'],
])('the colour %s is %s', (token, expected) => {
  expect(themeColor(token)).toBe(expected);
});

test.each([
  ['white', '#FFFFFF'],
  ['an open tab', Colors.BannerBackgroundLightBlue],
  ['a conversation', Colors.LightBlueGray],
  ['a heading between rows', '#EEEEEE'],
  ['hidden patient data', Colors.PhiWarning],
])('the letters of the brand can be read on %s', (_, ground) => {
  const { primary, success, danger, warning } = appTheme.colors.letters;
  const letters = [primary, success, danger, warning];
  expect(letters.filter((color) => contrast(color, ground) < 4.5)).toEqual([]);
});
