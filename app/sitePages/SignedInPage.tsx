import { CenteredSpinner, Colors, FailedPage, openLink } from 'app/kit';
import { WebPage } from 'app/platform/screen/WebPage';
import type { ElementStyles, WebPageProps } from 'app/platform/screen/webPageProps';
import { EnhancedNavAction, useNavEvents } from 'app/session/navigation';
import { describeError } from 'app/session/server';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

export type Headers = Record<string, string>;

export interface SignedInPageProps {
  /** Undefined: it leads to where nobody who is signed in may be introduced. */
  address?: string;
  /** What introduces the person; none without a session. */
  fetchHeaders: () => Promise<Headers | undefined>;
  /** Opens in the page itself; anything else is handed to the phone. */
  isOwn: (target: string) => boolean;
  /** For elements of the page, by their ids. */
  elementStyles?: ElementStyles;
  onMessage?: WebPageProps['onMessage'];
  onMove?: WebPageProps['onMove'];
  ref?: WebPageProps['ref'];
}

/** A page of the web, opened for whoever is signed in. "Refresh" loads it again. */
export function SignedInPage({ address, ...visitProps }: SignedInPageProps) {
  const [visit, setVisit] = useState(1);
  const loadAgain = () => setVisit((latest) => latest + 1);
  useNavEvents({
    onNavigationButtonAction(name) {
      if (name === EnhancedNavAction.Refresh) loadAgain();
    },
  });
  if (!address) {
    return <FailedPage message={describeError({ status: 'LED_AWAY' })} onRetry={loadAgain} />;
  }
  return (
    <Visit {...visitProps} address={address} key={`${visit} ${address}`} onRetry={loadAgain} />
  );
}

type Progress =
  | { status: 'signingIn' }
  | { status: 'loading' | 'shown'; headers: Headers }
  | { status: 'failed'; error: { status: number | string } };

type VisitProps = SignedInPageProps & { address: string; onRetry: () => void };

const PATIENCE_MS = 60_000;

/** One load of the page, with headers of its own: those of the last may be too old. */
function Visit({ address, fetchHeaders, isOwn, onRetry, ...pageProps }: VisitProps) {
  const [progress, setProgress] = useState<Progress>({ status: 'signingIn' });
  const fail = (status: number | string) => setProgress({ status: 'failed', error: { status } });

  const signIn = useEffectEvent(() => {
    fetchHeaders().then(
      (headers) => (headers ? setProgress({ status: 'loading', headers }) : fail(401)),
      () => fail('FETCH_ERROR'),
    );
  });
  useEffect(function openForPerson() {
    signIn();
  }, []);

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
    if (isOwn(target)) return true;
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
          {...pageProps}
          address={address}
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

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.White } });
