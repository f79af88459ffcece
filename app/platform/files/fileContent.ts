/** How many bytes `isAnswerInPlaceOfFile` looks at. */
export const BEGINNING_LENGTH = 100;

/** Texts may begin with anything, and old programs save letters and tables as web pages. */
const MAY_BE_TEXT = /\.(txt|rtf|doc|xls)$/i;

const PAGE_OR_JSON = /^\s*([<{[]|null\s*$)/;

/** Failing services and proxies say "200 OK" as well: what they sent must not lie there as "report.pdf". */
export function isAnswerInPlaceOfFile(name: string, beginning: string): boolean {
  return !MAY_BE_TEXT.test(name) && PAGE_OR_JSON.test(beginning);
}
