import { DozaraConfig } from 'app/foundation/config';
import { Log } from 'app/foundation/log';
import { type AppLink, UniversalLinkType, universalLinkRoutes } from './linkTable';

const LOG_OPTIONS = { logTag: 'Links' };

/** Nothing for a link that isn't ours, or that shows nothing of the app. */
export function parseLink(text: string): AppLink | undefined {
  const url = readOwnUrl(text);
  if (!url) return undefined;

  if (url.pathname.startsWith('/UniversalLinks')) {
    for (const { type, pattern } of universalLinkRoutes) {
      const match = pattern.exec(url.pathname);
      if (match) return { type, companyKey: decode(match[1]), recordKey: decode(match[2]) };
    }
    Log.warn('No routes matched universal deep link', LOG_OPTIONS);
    return undefined;
  }

  if (url.pathname.endsWith('/Time')) {
    const companyKey = url.searchParams.get('companyKey');
    if (companyKey) return { type: UniversalLinkType.Time, companyKey };
    Log.warn('Could not parse company key while deep linking to TimeClockHome', LOG_OPTIONS);
  }
  return undefined;
}

/** A page of the service's site, an address of the app's own scheme, or a bare path of ours. */
function readOwnUrl(text: string): URL | undefined {
  const site = DozaraConfig.siteUrl ?? 'https://site.invalid';
  const ownScheme = `${DozaraConfig.scheme}://`;
  const isOwnScheme = text.toLowerCase().startsWith(ownScheme.toLowerCase());
  const address = isOwnScheme ? `/${text.slice(ownScheme.length).replace(/^\/+/, '')}` : text;
  try {
    const url = new URL(address, site);
    return url.host === new URL(site).host ? url : undefined;
  } catch {
    return undefined;
  }
}

function decode(segment: string | undefined): string | undefined {
  if (segment === undefined) return undefined;
  try {
    return decodeURIComponent(segment);
  } catch {
    return segment;
  }
}
