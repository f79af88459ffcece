import { useAppSelector } from 'app/foundation/state';
import { DozaraText, lineBelow } from 'app/kit';
import { nameEntryOf } from 'app/schedule';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { StyleSheet } from 'react-native';
import { useBundle } from './useBundle';

/** Such as "Vacation on March 18, 2026 to March 20, 2026, Owen Parker". */
export function useBundleName(requestBundleKey: string): string | undefined {
  const company = useAppSelector(getSelectedCompanyOrThrow);
  const { requests = [] } = useBundle(requestBundleKey).currentData ?? {};
  const days = requests.map((request) => request.Date);
  return requests[0] && nameEntryOf({ ...requests[0], days }, company);
}

/** At the top of all pages about a bundle: whose it is, and what becomes of which days. */
export function BundleName({ requestBundleKey }: { requestBundleKey: string }) {
  const name = useBundleName(requestBundleKey);
  return name ? <DozaraText style={styles.name}>{name}</DozaraText> : null;
}

const styles = StyleSheet.create({
  name: { paddingHorizontal: 15, paddingVertical: 8, lineHeight: 18, ...lineBelow },
});
