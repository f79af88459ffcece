/** Phones draw an input as high as its text by themselves. */
export const useHeightOfText = (_text: string) => ({});
