interface TextPart {
  text: string;
  link?: string;
}

const ADDRESS =
  /(?<![\w@.-])(?:(?:https?:\/\/|www\.)[^\s<>"]+|(?:[a-z0-9-]{1,63}\.){1,5}(?:com|edu|gov|health|net|org)(?![\w@.-]*@)(?![\w-]|\.\w)(?:\/[^\s<>"]*)?)/gi;
const ENDS_SENTENCE = /[.,;:!?'’”)\]}]/;

/** Tells the web addresses in a text from the rest of it. Mail addresses are part of the rest. */
export function findLinks(text: string): TextPart[] {
  const parts: TextPart[] = [];
  let end = 0;
  for (const { 0: match, index } of text.matchAll(ADDRESS)) {
    const address = withoutEndOfSentence(match);
    if (index > end) parts.push({ text: text.slice(end, index) });
    const link = /^https?:/i.test(address) ? address : `https://${address}`;
    parts.push({ text: address, link });
    end = index + address.length;
  }
  if (end < text.length) parts.push({ text: text.slice(end) });
  return parts;
}

function withoutEndOfSentence(match: string): string {
  let end = match.length;
  while (ENDS_SENTENCE.test(match.charAt(end - 1))) {
    // A bracket that was opened within the address belongs to it.
    if (match[end - 1] === ')' && match.slice(0, end).includes('(')) break;
    end--;
  }
  return match.slice(0, end);
}
