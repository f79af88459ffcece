import { Dimensions } from 'react-native';

const SMALL_SCREEN_WIDTH = 320;
const SMALL_SCREEN_FONT_FACTOR = 0.85;

export function isSmallWidthScreen(): boolean {
  return Dimensions.get('window').width <= SMALL_SCREEN_WIDTH;
}

export function getFontSizeForScreenSize(size: number): number {
  return isSmallWidthScreen() ? Math.round(size * SMALL_SCREEN_FONT_FACTOR) : size;
}
