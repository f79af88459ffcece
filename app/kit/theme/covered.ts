/** Out of reach of fingers, keys and speech. The browser alone knows `inert`. */
export const COVERED: object = { 'aria-hidden': true, inert: true, pointerEvents: 'none' };
