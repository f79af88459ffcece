import type { TextProps } from 'react-native';

export const firstLineProps = (tell: (line: string) => void): TextProps => ({
  onLayout: ({ nativeEvent }) => {
    const { target } = nativeEvent as unknown as { target: HTMLElement };
    if (target.firstChild instanceof Text) tell(readFirstLine(target.firstChild));
  },
});

/** Browsers only tell how many lines a part of the text takes. */
function readFirstLine(text: Text): string {
  const range = document.createRange();
  let fitting = 0;
  let tooLong = text.length + 1;
  while (tooLong - fitting > 1) {
    const end = Math.floor((fitting + tooLong) / 2);
    range.setStart(text, 0);
    range.setEnd(text, end);
    if (range.getClientRects().length > 1) tooLong = end;
    else fitting = end;
  }
  return text.data.slice(0, fitting);
}
