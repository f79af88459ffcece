import { Platform } from 'react-native';

/** In thousandths of the size of the font; those of the usual ones differ by a few percent. */
const LETTERS_BY_WIDTH: Record<number, string> = {
  191: "'",
  222: 'ijl',
  278: ' !,./:;I[\\]ft|',
  333: '"()-`r{}',
  389: '*',
  500: 'Jcksvxyz',
  556: '#$0123456789?L_abdeghnopqu',
  584: '+<=>~',
  611: 'FTZ',
  667: '&ABEKPSVXY',
  722: 'CDHNRUw',
  778: 'GOQ',
  833: 'Mm',
  944: '%@W',
};
const OTHER_LETTER = 600;
/** As wide as high are those of Asia. */
const isSquare = (code: number) => code >= 0x2e80 && code < 0xd800;

const widths: number[] = [];
for (const [width, letters] of Object.entries(LETTERS_BY_WIDTH)) {
  for (const letter of letters) widths[letter.charCodeAt(0)] = Number(width);
}

/** An iPhone's letters are wider than the usual ones. */
const SHARE_OF_ROOM = Platform.select({ ios: 0.94, default: 1 });

const SPACE = 32;
const LINE_FEED = 10;

/** How many lines a text takes, as far as that can be told without drawing it. */
export function countLines(text: string, fontSize: number, width: number): number {
  const room = (width / fontSize) * 1000 * SHARE_OF_ROOM;
  let lines = 1;
  let line = 0;
  let word = 0;
  for (let index = 0; index < text.length; index++) {
    const code = text.charCodeAt(index);
    if (code === LINE_FEED) {
      lines++;
      line = 0;
      word = 0;
      continue;
    }
    const letter = widths[code] ?? (isSquare(code) ? 1000 : OTHER_LETTER);
    line += letter;
    word = code === SPACE ? 0 : word + letter;
    // Spaces at the end of a line take no room.
    if (line <= room || code === SPACE) continue;
    lines++;
    // A word that is longer than a line breaks anywhere.
    if (word > room) word = letter;
    line = word;
  }
  return lines;
}
