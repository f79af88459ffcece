/** Nobody types these, and some have no end. */
const MERE_TAGS =
  'blockquote|br|col|colgroup|d[dlt]|div|h[1-6]|hr|html|li|o:p|ol|p|span|t[dhr]|tbody|tfoot|thead|ul';
const WORDS = [
  'a|abbr|article|b|base|big|body|button|caption|center|cite|code|del|em|embed|figcaption|figure|font|footer|form|head',
  'header|i|iframe|img|input|ins|link|math|meta|nav|object|option|pre|s|script|section|select|small|strike|strong|style',
  'sub|sup|svg|table|template|text|textarea|title|u|video',
].join('|');

/** Words behind the name of a tag are typed, as in "<a few hours>": attributes have values. */
const TYPED_LESS_THAN = new RegExp(
  `<(?!!--|!doctype\\s|\\?xml|/?(?:${MERE_TAGS}|${WORDS})(?:[\\s/][^<>=]*=[^<>]*|[\\s/]*)>)`,
  'gi',
);

const BEGINNING = new RegExp(`<(!--|(?:${WORDS})(?=[\\s/]*>))`, 'gi');

/** What has no end is typed as well, as in "press <Select>": as a tag it would hide all that follows. */
function keepWithoutEnd(html: string): string {
  const ends = new Map([['!--', html.lastIndexOf('-->')]]);
  for (const { 1: name = '', index } of html.matchAll(/<\/(\w+)/g)) {
    ends.set(name.toLowerCase(), index);
  }
  return html.replace(BEGINNING, (beginning, name: string, index: number) =>
    (ends.get(name.toLowerCase()) ?? -1) > index ? beginning : `&lt;${name}`,
  );
}

/** Those that editors write. HTML has 2,000 more, also "&lat;", and takes "&LT" for one without its ";". */
const CHARACTERS = [
  '#\\d+|#[xX][\\dA-Fa-f]+|amp|lt|gt|quot|apos|nbsp|e[nm]sp|thinsp|shy|zwn?j|[nm]dash|[lr][ds]quo|[lr]s?aquo|sbquo|bdquo',
  'hellip|bull|middot|deg|plusmn|minus|times|divide|frac[13][24]|sup[123]|ord[fm]|le|ge|ne|asymp|micro|[lrudh]arr',
  'copy|reg|trade|euro|pound|szlig|[A-Za-z]{1,2}(?:acute|caron|cedil|circ|grave|lig|ring|slash|tilde|uml)',
  '[Aa]lpha|[Bb]eta|[Gg]amma|[Dd]elta|[Ee]psilon|[Kk]appa|[Ll]ambda|mu|[Ss]igma|[Oo]mega',
].join('|');
const TYPED_AMPERSAND = new RegExp(`&(?!(?:${CHARACTERS});)`, 'g');

/**
 * For a text that may be HTML, or just as well have been typed: what is no tag and no character of HTML stays
 * as it was typed, as in "K<3.5" and "RT&LT wrist".
 */
export const keepTyped = (html: string): string =>
  keepWithoutEnd(html.replace(TYPED_AMPERSAND, '&amp;')).replace(TYPED_LESS_THAN, '&lt;');
