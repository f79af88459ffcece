import { fetchAuthHeader } from 'app/session/server';
import { SignedInPage } from './SignedInPage';
import { isOfSite, isSameSite, privateAddress } from './siteAddress';

/** A page with an address of its own, which the company names. It learns who the person is, and no more. */
export function CompanyPage({ address }: { address: string }) {
  return (
    <SignedInPage
      address={privateAddress(address)}
      fetchHeaders={fetchAuthHeader}
      isOwn={(target) => isSameSite(target, address) || isOfSite(target)}
    />
  );
}
