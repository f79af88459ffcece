import { eventEmitter, NETWORK_UNREACHABLE_EVENT } from 'app/foundation/appEvents';
import { type NetworkState, watchNetwork } from 'app/platform/network/reachability';
import { SSLPinningStatus } from 'app/platform/protection/certificatePinning';
import { getApiUrl } from 'app/session/server';
import { useCallback, useEffect, useState } from 'react';

const CERTIFICATE_RETRY_MS = 5000;

export interface Connection {
  /** Unknown until the phone's first report. */
  network?: NetworkState;
  isSSLPinningValid: boolean;
}

/** Also tells everybody of each change. */
export function useConnection(): Connection {
  const [network, setNetwork] = useState<NetworkState>();
  // A record, so that each answer counts as a new one.
  const [certificate, setCertificate] = useState({ isValid: true });

  const checkCertificate = useCallback(async () => {
    setCertificate({ isValid: await SSLPinningStatus.getSSLPinningStatus(getApiUrl()) });
  }, []);

  useEffect(
    function watchConnection() {
      return watchNetwork(function tellEveryone(next) {
        setNetwork(next);
        eventEmitter.emit(NETWORK_UNREACHABLE_EVENT, next);
        checkCertificate();
      });
    },
    [checkCertificate],
  );

  useEffect(
    // The page on which a guest network asks for a login is somebody else's, but not for ever. And iPhones say the
    // same of a connection that merely broke.
    function askAgainWhileRefused() {
      if (certificate.isValid) return undefined;
      const timer = setTimeout(checkCertificate, CERTIFICATE_RETRY_MS);
      return () => clearTimeout(timer);
    },
    [certificate, checkCertificate],
  );

  return { network, isSSLPinningValid: certificate.isValid };
}
