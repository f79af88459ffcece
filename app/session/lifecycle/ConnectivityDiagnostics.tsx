import { LocalStorageSections, retrieveDataInLocalStorage } from 'app/foundation/localStorage';
import { Colors, DozaraText } from 'app/kit';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

interface ConnectivityDiagnosticsProps {
  isSSLPinningValid: boolean;
  isConnected: boolean;
  isHealthCheckPassing: boolean;
}

/** What a person reads out to the support. */
export function ConnectivityDiagnostics({
  isSSLPinningValid,
  isConnected,
  isHealthCheckPassing,
}: ConnectivityDiagnosticsProps) {
  const [lastCrashDate, setLastCrashDate] = useState<string | null>(null);

  useEffect(function readLastCrash() {
    retrieveDataInLocalStorage(LocalStorageSections.LastCrash).then(setLastCrashDate);
  }, []);

  const rows = [
    ['SSL pinning: ', isSSLPinningValid ? 'Valid' : 'Invalid'],
    ['Network connectivity (actual connectivity):', connectedOrNot(isConnected)],
    ['Network connectivity (health check result):', connectedOrNot(isHealthCheckPassing)],
    ['Last crash date:', lastCrashDate ?? 'UNDEFINED'],
  ];
  return rows.map(([label, value]) => (
    <View key={label}>
      <DozaraText style={styles.text}>{label}</DozaraText>
      <DozaraText style={[styles.text, styles.value]}>{value}</DozaraText>
    </View>
  ));
}

const connectedOrNot = (isConnected: boolean) => (isConnected ? 'Connected' : 'Not Connected');

const styles = StyleSheet.create({
  text: { color: Colors.White, fontSize: 16, textAlign: 'center' },
  value: { fontWeight: 'bold' },
});
