import { eventEmitter, NETWORK_UNREACHABLE_EVENT } from 'app/foundation/appEvents';
import { LocalStorageSections, retrieveDataInLocalStorage } from 'app/foundation/localStorage';
import { BasicButton, Colors, DozaraIcon, DozaraText } from 'app/kit';
import { checkNetworkNow, type NetworkState, watchNetwork } from 'app/platform/reachability';
import { useEffect, useRef, useState } from 'react';
import { Modal, Pressable, StyleSheet, View } from 'react-native';

const TAPS_TO_DIAGNOSTICS = 10;

interface NoConnectivityProps {
  /** Given while the app could not start, whatever the network says. */
  onTryAgain?: () => void;
}

/** Covers the app while the service can't be reached, and goes away by itself when it can. */
export function NoConnectivity({ onTryAgain }: NoConnectivityProps) {
  const network = useNetworkState();
  const [isShowingDiagnostics, setIsShowingDiagnostics] = useState(false);
  const taps = useRef(0);

  const isOffline = network?.isConnected === false || network?.isInternetReachable === false;

  function countTap() {
    taps.current += 1;
    if (taps.current % TAPS_TO_DIAGNOSTICS === 0) setIsShowingDiagnostics((isShown) => !isShown);
  }

  function tryAgain() {
    checkNetworkNow();
    onTryAgain?.();
  }

  return (
    <Modal
      accessibilityLabel="No Connection"
      animationType="fade"
      visible={isOffline || onTryAgain !== undefined}
    >
      <Pressable accessible={false} onPress={countTap} style={styles.page}>
        {isShowingDiagnostics ? (
          <ConnectivityDiagnostics network={network} />
        ) : (
          <>
            <DozaraIcon iconName="wifi" overrideColor={Colors.White} iconSize="3xl" />
            <DozaraText style={styles.title}>
              {isOffline ? 'No Connection' : 'Dozara Is Not Available'}
            </DozaraText>
            <DozaraText style={styles.subtitle}>
              {isOffline
                ? 'Please check your internet connection.'
                : 'Please try again in a moment.'}
            </DozaraText>
          </>
        )}
        <BasicButton title="Try Again" onPress={tryAgain} />
      </Pressable>
    </Modal>
  );
}

function ConnectivityDiagnostics({ network }: { network?: NetworkState }) {
  const [lastCrash, setLastCrash] = useState<string | null>(null);

  useEffect(function readLastCrash() {
    retrieveDataInLocalStorage(LocalStorageSections.LastCrash).then(setLastCrash, () => undefined);
  }, []);

  const rows = [
    ['Network connectivity (actual connectivity):', connectedOrNot(network?.isConnected)],
    ['Network connectivity (health check result):', connectedOrNot(network?.isInternetReachable)],
    ['Last crash date:', lastCrash ?? 'UNDEFINED'],
  ];
  return rows.map(([label, value]) => (
    <View key={label}>
      <DozaraText style={styles.subtitle}>{label}</DozaraText>
      <DozaraText style={styles.value}>{value}</DozaraText>
    </View>
  ));
}

function connectedOrNot(isConnected: boolean | null | undefined): string {
  return isConnected ? 'Connected' : 'Not Connected';
}

function useNetworkState(): NetworkState | undefined {
  const [network, setNetwork] = useState<NetworkState>();

  useEffect(
    () =>
      watchNetwork(function tellEveryone(next) {
        setNetwork(next);
        eventEmitter.emit(NETWORK_UNREACHABLE_EVENT, next);
      }),
    [],
  );
  return network;
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    padding: 24,
    backgroundColor: Colors.Blue,
  },
  title: { color: Colors.White, fontSize: 24, fontWeight: 'bold', textAlign: 'center' },
  subtitle: { color: Colors.White, fontSize: 16, textAlign: 'center' },
  value: { color: Colors.White, fontSize: 16, fontWeight: 'bold', textAlign: 'center' },
});
