import { DozaraConfig, environmentIsDev } from 'app/foundation/config';

/** The web site and the sign-in that it may ask for, never over a connection that others can read. */
export function isOfSite(address: string): boolean {
  const { protocol, origin } = new URL(address);
  const isPrivate = protocol === 'https:' || environmentIsDev();
  const { siteUrl, identityUrl } = DozaraConfig;
  return isPrivate && [siteUrl, identityUrl].some((own) => new URL(own).origin === origin);
}
