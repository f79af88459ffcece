import { CONNECTION_NOTICE_GONE_EVENT, eventEmitter } from 'app/foundation/appEvents';
import { useOverdueWait } from 'app/foundation/patience';
import { useOneAtATime } from 'app/foundation/useOneAtATime';
import { BasicButton, Colors, DozaraIcon, DozaraText, DozaraToast, Pressable } from 'app/kit';
import { checkNetworkNow } from 'app/platform/network/reachability';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { ConnectivityDiagnostics } from './ConnectivityDiagnostics';
import { NoticeWindow } from './NoticeWindow';
import { type Connection, useConnection } from './useConnection';

const TAPS_TO_DIAGNOSTICS = 10;
/** Not every phone tells when a window has faded away. */
const FADE_MS = 400;

interface NoConnectivityProps {
  /** Given while the app could not start, whatever the network says. Settles when the new try has ended. */
  onTryAgain?: () => Promise<void>;
}

/** Covers the app while the service can't be reached, and goes away by itself when it can. */
export function NoConnectivity({ onTryAgain }: NoConnectivityProps) {
  const { network, isSSLPinningValid } = useConnection();
  const [isShowingDiagnostics, setIsShowingDiagnostics] = useState(false);
  const taps = useRef(0);
  const notice = noticeFor({
    network,
    isSSLPinningValid,
    hasFailedToStart: onTryAgain !== undefined,
  });

  const isOpen = notice !== undefined;
  useEffect(
    function coverUntilGone() {
      if (!isOpen) return undefined;
      const uncoverToasts = DozaraToast.cover();
      return () => {
        uncoverToasts();
        setTimeout(() => eventEmitter.emit(CONNECTION_NOTICE_GONE_EVENT), FADE_MS);
      };
    },
    [isOpen],
  );

  function countTap() {
    taps.current += 1;
    if (taps.current % TAPS_TO_DIAGNOSTICS === 0) setIsShowingDiagnostics((isShown) => !isShown);
  }

  return (
    <NoticeWindow isOpen={isOpen} name={notice?.title}>
      <Pressable accessible={false} onPress={countTap} style={styles.page}>
        {isShowingDiagnostics ? (
          <ConnectivityDiagnostics
            isConnected={network?.isConnected ?? false}
            isHealthCheckPassing={network?.isInternetReachable ?? false}
            isSSLPinningValid={isSSLPinningValid}
          />
        ) : (
          <>
            <DozaraIcon iconName="wifi" iconSize="3xl" overrideColor={Colors.White} />
            <DozaraText role="heading" style={styles.title}>
              {notice?.title}
            </DozaraText>
            <DozaraText style={styles.subtitle}>{notice?.subtitle}</DozaraText>
          </>
        )}
        {onTryAgain && <RetryButton onTryAgain={onTryAgain} />}
      </Pressable>
    </NoticeWindow>
  );
}

/** Shows that a try is under way. One that takes long can be given up for another. */
function RetryButton({ onTryAgain }: Required<NoConnectivityProps>) {
  const { isBusy, run } = useOneAtATime();
  const beginAnew = useOverdueWait()?.tryAgain;

  function tryAgain() {
    checkNetworkNow();
    if (beginAnew) beginAnew();
    else run(onTryAgain);
  }

  return (
    <BasicButton
      onPress={tryAgain}
      showLoadingSpinner={isBusy && !beginAnew}
      style={styles.button}
      title="Retry"
    />
  );
}

function noticeFor({
  network,
  isSSLPinningValid,
  hasFailedToStart,
}: Connection & { hasFailedToStart: boolean }) {
  if (!isSSLPinningValid) {
    return {
      title: 'Unverified Connection',
      subtitle: 'The authenticity of the connection could not be verified.',
    };
  }
  if (network?.isConnected === false || network?.isInternetReachable === false) {
    return { title: 'No Connection', subtitle: 'Please check your internet connection.' };
  }
  if (hasFailedToStart) {
    return { title: 'Dozara Is Not Available', subtitle: 'Please try again in a moment.' };
  }
  return undefined;
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    padding: 24,
    backgroundColor: Colors.Blue,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  title: { color: Colors.White, fontSize: 24, fontWeight: 'bold', textAlign: 'center' },
  subtitle: { color: Colors.White, fontSize: 16, textAlign: 'center' },
  button: { minWidth: 160 },
});
