import { type AppThunk, useThunkDispatch } from 'app/foundation/state';
import { CenteredSpinner, Colors, FailedPage, openLink } from 'app/kit';
import { WebPage } from 'app/platform/WebPage';
import type { ElementStyles } from 'app/platform/webPageProps';
import { EnhancedNavAction, useNavEvents } from 'app/session/navigation';
import { buildCompanyHeader, describeError, fetchAuthHeader } from 'app/session/server';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isOfSite, siteAddress } from './siteAddress';

interface SitePageProps {
  /** What follows the address of the site. */
  path: string;
  /** For elements of the page, by their ids. */
  elementStyles?: ElementStyles;
}

/** A page of the service's web site, opened for whoever is signed in. "Refresh" loads it again. */
export function SitePage({ path, elementStyles }: SitePageProps) {
  const [visit, setVisit] = useState(1);
  const loadAgain = () => setVisit((latest) => latest + 1);
  useNavEvents({
    onNavigationButtonAction(name) {
      if (name === EnhancedNavAction.Refresh) loadAgain();
    },
  });
  const address = siteAddress(path);
  if (!address) {
    return <FailedPage message={describeError({ status: 'LED_AWAY' })} onRetry={loadAgain} />;
  }
  return (
    <Visit
      address={address}
      elementStyles={elementStyles}
      key={`${visit} ${path}`}
      onRetry={loadAgain}
    />
  );
}

type Headers = Record<string, string>;

type Progress =
  | { status: 'signingIn' }
  | { status: 'loading' | 'shown'; headers: Headers }
  | { status: 'failed'; error: { status: number | string } };

type VisitProps = Pick<SitePageProps, 'elementStyles'> & { address: string; onRetry: () => void };

const PATIENCE_MS = 60_000;

/** One load of the page, with headers of its own: those of the last may be too old. */
function Visit({ address, elementStyles, onRetry }: VisitProps) {
  const dispatch = useThunkDispatch();
  const [progress, setProgress] = useState<Progress>({ status: 'signingIn' });
  const fail = (status: number | string) => setProgress({ status: 'failed', error: { status } });

  useEffect(
    function signIn() {
      dispatch(fetchHeaders()).then(
        (headers) => (headers ? setProgress({ status: 'loading', headers }) : fail(401)),
        () => fail('FETCH_ERROR'),
      );
    },
    [dispatch],
  );

  const isWaiting = progress.status === 'signingIn' || progress.status === 'loading';
  useEffect(
    function endLongWait() {
      if (!isWaiting) return undefined;
      const timer = setTimeout(() => fail('TIMEOUT_ERROR'), PATIENCE_MS);
      return () => clearTimeout(timer);
    },
    [isWaiting],
  );

  function mayOpen(target: string): boolean {
    if (isOfSite(target)) return true;
    // Whoever is sent on before there is anything to press hasn't asked for it.
    if (isWaiting) fail('LED_AWAY');
    else openLink(target);
    return false;
  }

  return (
    <View style={styles.page}>
      {progress.status === 'failed' && (
        <FailedPage message={describeError(progress.error)} onRetry={onRetry} />
      )}
      {'headers' in progress && (
        <WebPage
          address={address}
          elementStyles={elementStyles}
          headers={progress.headers}
          mayOpen={mayOpen}
          onFail={({ status }) => fail(status)}
          onShow={() => setProgress(markShown)}
        />
      )}
      {isWaiting && (
        <View style={StyleSheet.absoluteFill}>
          <CenteredSpinner backgroundColor={Colors.White} color={Colors.Blue} />
        </View>
      )}
    </View>
  );
}

const markShown = (progress: Progress): Progress =>
  progress.status === 'loading' ? { ...progress, status: 'shown' } : progress;

const fetchHeaders = (): AppThunk<Promise<Headers | undefined>> => async (_, getState) => {
  const company = buildCompanyHeader(getState());
  const authorization = await fetchAuthHeader();
  return authorization && { ...company, ...authorization };
};

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.White } });
