import { type AppThunk, useThunkDispatch } from 'app/foundation/state';
import { buildCompanyHeader, fetchAuthHeader } from 'app/session/server';
import { type Headers, SignedInPage, type SignedInPageProps } from './SignedInPage';
import { isOfSite, siteAddress } from './siteAddress';

interface SitePageProps extends Pick<SignedInPageProps, 'elementStyles'> {
  /** What follows the address of the site. */
  path: string;
}

/** A page of the service's web site, in the company that the person works in. */
export function SitePage({ path, elementStyles }: SitePageProps) {
  const dispatch = useThunkDispatch();
  return (
    <SignedInPage
      address={siteAddress(path)}
      elementStyles={elementStyles}
      fetchHeaders={() => dispatch(fetchSiteHeaders())}
      isOwn={isOfSite}
    />
  );
}

const fetchSiteHeaders =
  (): AppThunk<Promise<Headers | undefined>> => async (_dispatch, getState) => {
    const company = buildCompanyHeader(getState());
    const authorization = await fetchAuthHeader();
    return authorization && { ...company, ...authorization };
  };
