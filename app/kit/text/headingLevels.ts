/** For the one text that names the whole screen; other headings stand a level below. Phones know no levels. */
export const SCREEN_TITLE: object = { role: 'heading', 'aria-level': 1 };
export const SECTION_TITLE: object = { 'aria-level': 2 };
