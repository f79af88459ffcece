/** A preview may end within it. */
const SHIFTED = /<(sup|sub)\b[^<>]*>\s*([-−+\d]+)(?:\s*<\/\1>|(?=…|\.{3}|$))/gi;
const DIGITS = '+-−0123456789';
const RAISED = '⁺⁻⁻⁰¹²³⁴⁵⁶⁷⁸⁹';
const LOWERED = '₊₋₋₀₁₂₃₄₅₆₇₈₉';

/** As letters of their own: on the line, "10<sup>3</sup>" would be read as 103. */
export const raiseDigits = (html: string): string =>
  html.replace(SHIFTED, (_, tag: string, digits: string) => {
    const letters = tag.toLowerCase() === 'sup' ? RAISED : LOWERED;
    return digits.replace(/./g, (digit) => letters.charAt(DIGITS.indexOf(digit)));
  });
