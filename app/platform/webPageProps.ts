/** Such as `{ content: { 'padding-top': '37px' } }`. */
export type ElementStyles = Record<string, Record<string, string>>;

export interface WebPageProps {
  address: string;
  /** Sent with this address alone, not with the pages that it leads to. */
  headers: Record<string, string>;
  /** For elements of the page, by their ids: what makes room for the app's own header, for example. */
  elementStyles?: ElementStyles;
  /** Asked for every link and every other page; whoever says no opens the address elsewhere. */
  mayOpen: (address: string) => boolean;
  /** Told wherever the page has come to, also when the site itself sent it there. */
  onMove?: (address: string) => void;
  /** There is something to see. */
  onShow: () => void;
  /** With the status of the answer, where there was one. */
  onFail: (failure: { status: number | 'FETCH_ERROR' }) => void;
}
