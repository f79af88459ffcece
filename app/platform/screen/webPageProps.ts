import type { Ref } from 'react';

/** Such as `{ content: { 'padding-top': '37px' } }`. */
export type ElementStyles = Record<string, Record<string, string>>;

export interface WebPageHandle {
  /** To the page before, within the web page. */
  goBack: () => void;
}

export interface WebPageProps {
  ref?: Ref<WebPageHandle>;
  address: string;
  /** Sent with this address alone, not with the pages that it leads to. */
  headers: Record<string, string>;
  /** For elements of the page, by their ids: what makes room for the app's own header, for example. */
  elementStyles?: ElementStyles;
  /** Asked for every link and every other page; whoever says no opens the address elsewhere. */
  mayOpen: (address: string) => boolean;
  /** Told wherever the page has come to, also when the site itself sent it there. */
  onMove?: (address: string, canGoBack: boolean) => void;
  /** What a page tells the app, and the address of that page. */
  onMessage?: (posted: string, from: string) => void;
  /** There is something to see. */
  onShow: () => void;
  /** With the status of the answer, where there was one. */
  onFail: (failure: { status: number | 'FETCH_ERROR' }) => void;
}
