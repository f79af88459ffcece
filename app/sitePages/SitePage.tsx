import { DozaraConfig } from 'app/foundation/config';
import { type AppThunk, useThunkDispatch } from 'app/foundation/state';
import { buildCompanyHeader, fetchAuthHeader } from 'app/session/server';
import { type Headers, SignedInPage, type SignedInPageProps } from './SignedInPage';
import { isLoginPage, isOfSite, isSameSite, siteAddress } from './siteAddress';

export interface SitePageProps extends Pick<SignedInPageProps, 'elementStyles' | 'ref'> {
  /** What follows the address of the site. */
  path: string;
  /** The site asks for a sign-in: it doesn't take the person's token any more. */
  onSignedOut?: () => void;
  /** What a page of the site tells the app; others aren't heard. */
  onMessage?: (posted: string) => void;
  /** Whether there is a page before the one that is shown now. */
  onHistory?: (canGoBack: boolean) => void;
}

/** A page of the service's web site, in the company that the person works in. */
export function SitePage({ path, onSignedOut, onMessage, onHistory, ...pageProps }: SitePageProps) {
  const dispatch = useThunkDispatch();
  return (
    <SignedInPage
      {...pageProps}
      address={siteAddress(path)}
      fetchHeaders={() => dispatch(fetchSiteHeaders())}
      isOwn={isOfSite}
      onMessage={
        onMessage &&
        ((posted, from) => {
          if (isSameSite(from, DozaraConfig.siteUrl)) onMessage(posted);
        })
      }
      onMove={(address, canGoBack) => {
        onHistory?.(canGoBack);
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
