import { DozaraConfig } from 'app/foundation/config';
import { type AppThunk, useThunkDispatch } from 'app/foundation/state';
import { buildCompanyHeader, fetchAuthHeader } from 'app/session/server';
import { useRef, useState } from 'react';
import { type Headers, SignedInPage, type SignedInPageProps } from './SignedInPage';
import { isLoginPage, isOfSite, isSameSite, siteAddress } from './siteAddress';

export interface SitePageProps extends Pick<SignedInPageProps, 'elementStyles' | 'ref'> {
  /** What follows the address of the site. */
  path: string;
  /** The site asks for a sign-in, even with a new token. */
  onSignedOut?: () => void;
  /** What a page of the site tells the app; others aren't heard. */
  onMessage?: (posted: string) => void;
  /** Whether there is a page before the one that is shown now. */
  onHistory?: (canGoBack: boolean) => void;
}

/** A new token that is refused as well is refused at once. Later, the site has just forgotten the person again. */
const REFUSAL_MS = 60_000;

/** A page of the service's web site, in the company that the person works in. */
export function SitePage({ path, onSignedOut, onMessage, onHistory, ...pageProps }: SitePageProps) {
  const dispatch = useThunkDispatch();
  const sent = useRef<Headers>(undefined);
  const [refusal, setRefusal] = useState<{ at: number; token?: string }>();

  /** Whoever left the page open for long is still signed in to the app. */
  function signInAgain() {
    if (refusal && Date.now() - refusal.at < REFUSAL_MS) onSignedOut?.();
    else setRefusal({ at: Date.now(), token: sent.current?.Authorization });
  }

  return (
    <SignedInPage
      {...pageProps}
      address={siteAddress(path)}
      fetchHeaders={async () => {
        sent.current = await dispatch(fetchSiteHeaders(refusal?.token));
        return sent.current;
      }}
      isOwn={isOfSite}
      key={refusal?.at}
      onMessage={
        onMessage &&
        ((posted, from) => {
          if (isSameSite(from, DozaraConfig.siteUrl)) onMessage(posted);
        })
      }
      onMove={(address, canGoBack) => {
        onHistory?.(canGoBack);
        if (isLoginPage(address)) signInAgain();
      }}
    />
  );
}

const fetchSiteHeaders =
  (refused?: string): AppThunk<Promise<Headers | undefined>> =>
  async (_dispatch, getState) => {
    const company = buildCompanyHeader(getState());
    const authorization = await fetchAuthHeader(refused);
    return authorization && { ...company, ...authorization };
  };
