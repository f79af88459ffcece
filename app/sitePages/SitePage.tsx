import { type AppThunk, useThunkDispatch } from 'app/foundation/state';
import { buildCompanyHeader, fetchAuthHeader } from 'app/session/server';
import { type Headers, SignedInPage, type SignedInPageProps } from './SignedInPage';
import { isLoginPage, isOfSite, siteAddress } from './siteAddress';

interface SitePageProps extends Pick<SignedInPageProps, 'elementStyles'> {
  /** What follows the address of the site. */
  path: string;
  /** The site asks for a sign-in: it doesn't take the person's token any more. */
  onSignedOut?: () => void;
}

/** A page of the service's web site, in the company that the person works in. */
export function SitePage({ path, elementStyles, onSignedOut }: SitePageProps) {
  const dispatch = useThunkDispatch();
  return (
    <SignedInPage
      address={siteAddress(path)}
      elementStyles={elementStyles}
      fetchHeaders={() => dispatch(fetchSiteHeaders())}
      isOwn={isOfSite}
      onMove={(address) => {
        if (isLoginPage(address)) onSignedOut?.();
      }}
    />
  );
}

const fetchSiteHeaders =
  (): AppThunk<Promise<Headers | undefined>> => async (_dispatch, getState) => {
    const company = buildCompanyHeader(getState());
    const authorization = await fetchAuthHeader();
    return authorization && { ...company, ...authorization };
  };
