import { Platform } from 'react-native';

const STANDARD_HEADER_HEIGHT = Platform.select({ ios: 44, default: 56 });

export const hitSlop = { left: 15, right: 15, top: 15, bottom: 15 } as const;
/** Header height on devices with a notch. */
export const NAVIGATION_HEADER_HEIGHT = STANDARD_HEADER_HEIGHT + 10;
export const ENCOUNTER_DEFAULT_ROOM_ASSIGNMENT_PREFIX = 'No';
/** Two hex digits of alpha, to append to a six-digit colour. */
export const QUATER_PERCENT_OPACITY = '3F';
export const TWENTY_PERCENT_OPACITY = '33';
export const ACCESSORY_KEYBOARD_ITEM_CLICK_EVENT = 'ACCESSORY_KEYBOARD_ITEM_CLICK_EVENT';
/** The smallest side of anything that a finger has to hit. */
export const MIN_TOUCH_SIZE = 44;
