export const hitSlop = { left: 15, right: 15, top: 15, bottom: 15 } as const;
export const ENCOUNTER_DEFAULT_ROOM_ASSIGNMENT_PREFIX = 'No';
/** Two hex digits of alpha, to append to a six-digit colour. */
export const QUATER_PERCENT_OPACITY = '3F';
export const ACCESSORY_KEYBOARD_ITEM_CLICK_EVENT = 'ACCESSORY_KEYBOARD_ITEM_CLICK_EVENT';
/** The smallest side of anything that a finger has to hit. */
export const MIN_TOUCH_SIZE = 44;
