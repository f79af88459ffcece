const wordsOf = (text: string) => text.split(' ');

/** Those that editors write into messages. */
const TAGS = [
  ...wordsOf('a b br code del div em font i img ins p s small span strike strong sub sup u'),
  ...wordsOf('blockquote h1 h2 h3 h4 hr li ol pre table tbody td th thead tr ul'),
];
const ATTRIBUTES = wordsOf('class color dir face href id rel size style target');
/** Without "lt" and "gt": whoever types "rt&lt" means the left one. */
const CHARACTERS = wordsOf('amp apos nbsp quot #39 #160');

/** They change only how letters look, and a preview has one look. */
const LOOKS = /<(?:b|i|u|s|em|strong|small|del|ins|strike|sub|sup)>/g;
const ELLIPSIS = /(?:…|\.\.\.)$/;

/**
 * The service may end a preview anywhere: within a tag, or between the two tags of a look. Neither is a part of what was
 * written, but the end of "if a<b" is.
 */
export function withoutCutTags(preview: string): string {
  const ellipsis = ELLIPSIS.exec(preview)?.[0] ?? '';
  const text = ellipsis ? preview.slice(0, -ellipsis.length) : preview;
  const start = text.lastIndexOf('<');
  const isCut = start >= 0 && isBegunTag(text.slice(start), text.charAt(start - 1));
  return withoutCutCharacter(isCut ? text.slice(0, start) : text).replace(LOOKS, '') + ellipsis;
}

function isBegunTag(end: string, before: string): boolean {
  const [, slash, name = '', rest = ''] = /^<(\/?)([a-z]*[1-6]?)([^>]*)$/i.exec(end) ?? [];
  if (slash === undefined) return false;
  if (rest) return TAGS.includes(name.toLowerCase()) && isBegunAttribute(rest);
  if (!slash && name.length < 2 && /[^\s>]/.test(before)) return false;
  return beginsOneOf(TAGS, name);
}

const isBegunAttribute = (rest: string): boolean =>
  /^\s+[\w-]+=|^[\s/]*$/.test(rest) || beginsOneOf(ATTRIBUTES, rest.trim());

/** In capitals it's typed, as in "PM&AM". */
const withoutCutCharacter = (text: string): string =>
  text.replace(/&(#\w+|\w{2,})$/, (written, name) =>
    CHARACTERS.some((character) => character.startsWith(name)) ? '' : written,
  );

const beginsOneOf = (words: string[], letters: string): boolean =>
  words.some((word) => word.startsWith(letters.toLowerCase()));
