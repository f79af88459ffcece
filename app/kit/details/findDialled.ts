const NUMBERS = /[+*#]?\d[\d+*#,;().\p{Pd}\p{Z}\p{Cf}]*/gu;
const NOT_DIALLED = /[^\d+*#,;]/g;
/** Not that of a ward, as in "3 West: 4131". */
const HAS_THREE_DIGITS = /(\d\D*){3}/;
/** As in "+44 (0)20 7946 0958": only those who call from within the country dial it. */
const ONLY_WITHIN_COUNTRY = /(?<=^(?:\+|00)[^(]*)\(0\)/;

/** As in "212-555-CARE". */
const LAST_FOUR =
  /^(?:\+?1[\p{Pd}\p{Z}.]?\(?)?\d{3}\)?[\p{Pd}\p{Z}.]?\d{3}[\p{Pd}.][A-Z]{4}(?![A-Z])/u;
/** As in "1-800-FLOWERS". */
const LAST_SEVEN = /^\+?1[\p{Pd}\p{Z}.]\(?\d{3}\)?[\p{Pd}\p{Z}.](?:[\dA-Z][\p{Pd}\p{Z}.]?){7}/u;
const KEYS_OF_LETTERS = '22233344455566677778889999';

/**
 * What a phone is to dial. Only the first of several numbers: with the digits of the next it would reach a stranger.
 * So it would with those of a name, as in "4131 SURGERY": letters count only where they make a number whole.
 */
export function findDialled(text: string): string {
  const numbers = [...text.matchAll(NUMBERS)];
  const first = numbers.find(([number]) => HAS_THREE_DIGITS.test(number)) ?? numbers[0];
  const { 0: number = '', index = 0 } = first ?? {};
  const rest = text.slice(index);
  const [spelled = ''] = rest.match(LAST_FOUR) ?? rest.match(LAST_SEVEN) ?? [];
  const digits = /[A-Z]/.test(spelled) ? spelled.replace(/[A-Z]/g, toDigit) : number;
  return digits.replace(ONLY_WITHIN_COUNTRY, '').replace(NOT_DIALLED, '').replaceAll('#', '%23');
}

const toDigit = (letter: string) => KEYS_OF_LETTERS.charAt(letter.charCodeAt(0) - 65);
