const TAGS = [
  'a|abbr|acronym|address|area|article|aside|audio|b|base|bdi|bdo|big|blockquote|body|br|button|canvas|caption|center|cite',
  'code|col|colgroup|data|datalist|dd|del|details|dfn|dialog|div|dl|dt|em|embed|fieldset|figcaption|figure|font|footer|form',
  'h[1-6]|head|header|hgroup|hr|html|i|iframe|img|input|ins|kbd|label|legend|li|link|main|map|mark|math|menu|meta|meter|nav',
  'nobr|noscript|o:p|object|ol|optgroup|option|output|p|param|picture|pre|progress|q|rp|rt|ruby|s|samp|script|search|section',
  'select|small|source|span|strike|strong|style|sub|summary|sup|svg|table|tbody|td|template|text|textarea|tfoot|th|thead',
  'time|title|tr|track|tt|u|ul|var|video|wbr',
].join('|');

/** Words behind the name of a tag are typed, as in "<a few hours>": attributes have values. */
const TYPED_LESS_THAN = new RegExp(
  `<(?!!--|!doctype\\s[^<>]*>|\\?xml\\s[^<>]*>|/?(?:${TAGS})(?:[\\s/][^<>=]*=[^<>]*|[\\s/]*)>)`,
  'gi',
);

const BEGINNING = new RegExp(`<(!--|(?:${TAGS})(?=[\\s/>]))([^<>]*=["'])?`, 'gi');

/** Nobody types these, and some have no end. In capitals they are typed, as in "<HR> over 120". */
const MERE_TAG =
  /^(BR|blockquote|br|col|colgroup|d[dlt]|div|h[1-6]|hr|html|img|li|o:p|ol|p|span|t[dhr]|tbody|tfoot|thead|ul|wbr)$/;

/** What has no end is typed as well, as in "press <Select>": as a tag it would hide all that follows. */
function keepWithoutEnd(html: string): string {
  const ends = new Map([['!--', html.lastIndexOf('-->')]]);
  for (const { 1: name = '', index } of html.matchAll(/<\/(\w+)/g)) {
    ends.set(name.toLowerCase(), index);
  }
  return html.replace(BEGINNING, (beginning, name: string, attribute: string, index: number) => {
    const hasEnd = (ends.get(name.toLowerCase()) ?? -1) > index;
    const isTag = hasEnd || (attribute && name !== '!--') || MERE_TAG.test(name);
    return isTag ? beginning : `&lt;${beginning.slice(1)}`;
  });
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
