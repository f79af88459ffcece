/**
 * For `overrideProps`. By itself a list draws its first rows in pairs and measures the page after each:
 * this draws a screen of them at once.
 */
export const FIRST_ROWS_AT_ONCE = { initialDrawBatchSize: 12 };
