/** On phones a list scrolls by itself, whatever the program does. */
export const CalmScrollView = undefined;
