import { getFontSizeForScreenSize } from '../theme/fontScaling';

/** Some buttons take any colours and others those of the theme: side by side they are one kind to everybody. */
export const buttonShape = { minHeight: 45, borderRadius: 6 } as const;

export const buttonTitle = {
  flexShrink: 1,
  fontSize: getFontSizeForScreenSize(16),
  fontWeight: '600',
  textAlign: 'center',
} as const;

/** Around a button of the theme. */
export const BUTTON_MARGIN = 5;

/** Around and between the buttons at the end of a page, whichever they are. */
export const buttonBarRoom = { gap: 10, paddingHorizontal: 15, paddingVertical: 9 } as const;
