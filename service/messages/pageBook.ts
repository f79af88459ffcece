import type { Rota } from '../hospital/hospital.ts';

type Page = { recipient: string; number: string };

const books = new WeakMap<Rota, Page[]>();

/** All that was sent to the pagers of a company, the latest last. */
export function pagesOf(rota: Rota): Page[] {
  const pages = books.get(rota) ?? [];
  books.set(rota, pages);
  return pages;
}
