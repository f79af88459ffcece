export type LogoStroke = { path: string; width: number };

/** A "D" that is the face of a clock, its hands a tick. Drawn with round ends on 64 by 64. */
export const markStrokes: readonly LogoStroke[] = [
  { path: 'M16 12H30a20 20 0 0 1 0 40H16a4 4 0 0 1-4-4V16a4 4 0 0 1 4-4Z', width: 7 },
  { path: 'M21.5 31.5 28 38 38.5 25', width: 5 },
];

/** The mark, followed by the rest of the name. */
export const logoStrokes: readonly LogoStroke[] = [
  ...markStrokes,
  { path: 'M62 38.5a13.5 13.5 0 1 0 27 0a13.5 13.5 0 1 0-27 0Z', width: 6.5 },
  { path: 'M99 25H119L99 52H119', width: 6.5 },
  { path: 'M129 38.5a13.5 13.5 0 1 0 27 0a13.5 13.5 0 1 0-27 0ZM156 25V52', width: 6.5 },
  { path: 'M169 25V52M169 38.5a13.5 13.5 0 0 1 13.5-13.5', width: 6.5 },
  { path: 'M192 38.5a13.5 13.5 0 1 0 27 0a13.5 13.5 0 1 0-27 0ZM219 25V52', width: 6.5 },
];
export const LOGO_VIEW_BOX = '8 8 215 48';
