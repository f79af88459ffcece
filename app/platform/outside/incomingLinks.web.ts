const LINK_EVENT = 'dozara-link';

/** The page's own address without its host: the app stands in for the site that links lead to. */
export async function readLaunchLink(): Promise<string | null> {
  const { pathname, search } = window.location;
  return pathname === '/' ? null : pathname + search;
}

/**
 * A browser opens links by loading the page. To try one while the app runs:
 *   dispatchEvent(new CustomEvent('dozara-link', { detail: '/UniversalLinks/…' }))
 */
export function watchLinks(onLink: (url: string) => void): () => void {
  const listener = (event: Event) => onLink((event as CustomEvent<string>).detail);
  window.addEventListener(LINK_EVENT, listener);
  return () => window.removeEventListener(LINK_EVENT, listener);
}
