import { DozaraConfig, environmentIsDev } from 'app/foundation/config';

/**
 * Where a page of the web site is. Undefined when the path, which the service names, leads to another
 * host: whoever is signed in must never be introduced there.
 */
export function siteAddress(path: string): string | undefined {
  const { siteUrl } = DozaraConfig;
  try {
    const address = new URL(siteUrl + path);
    return isPrivate(address) && address.origin === new URL(siteUrl).origin
      ? address.href
      : undefined;
  } catch {
    return undefined;
  }
}

/** The web site and the sign-in that it may ask for, never over a connection that others can read. */
export function isOfSite(address: string): boolean {
  const target = new URL(address);
  const { siteUrl, identityUrl } = DozaraConfig;
  return (
    isPrivate(target) && [siteUrl, identityUrl].some((own) => new URL(own).origin === target.origin)
  );
}

/** A report may have the word in its query, and other sites have sign-ins of their own. */
export const isLoginPage = (address: string): boolean =>
  /^https?:/.test(address) && isOfSite(address) && new URL(address).pathname.includes('login');

/** A full address as it is; undefined for one over which others could read who is signed in. */
export function privateAddress(address: string): string | undefined {
  try {
    return isPrivate(new URL(address)) ? address : undefined;
  } catch {
    return undefined;
  }
}

export const isSameSite = (target: string, address: string): boolean =>
  isPrivate(new URL(target)) && new URL(target).origin === new URL(address).origin;

const isPrivate = ({ protocol }: URL) => protocol === 'https:' || environmentIsDev();
