import { Answered, useKeptFresh } from 'app/answers';
import { Colors } from 'app/kit';
import { useNameOfEntry } from 'app/schedule';
import type { ScreenContext } from 'app/session/navigation';
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { useNewsForRequestLists } from '../../lists/useNewsForRequestLists';
import { getRequestBundleNavParams, type RequestBundleNavParams } from '../bundleParams';
import type { RequestBundleDetails } from '../bundleRecords';
import { useBundle } from '../useBundle';

export type BundleTabProps = { bundle: RequestBundleDetails; params: RequestBundleNavParams };

type Props = Pick<ScreenContext, 'route'> & { content: ComponentType<BundleTabProps> };

/** A tab that shows the bundle as it is now: somebody else may have decided meanwhile. */
export function BundleTab({ route, content: Content }: Props) {
  const params = getRequestBundleNavParams(route);
  const query = useBundle(params.requestBundleKey);
  useKeptFresh(query);
  useNewsForRequestLists({ key: params.requestBundleKey, status: query.currentData?.status });
  const requests = query.currentData?.requests ?? [];
  useNameOfEntry(requests[0] && { ...requests[0], days: requests.map((one) => one.Date) });
  return (
    <View style={styles.page}>
      <Answered query={query}>
        {/* A summary that is open for one bundle is used again for the next. */}
        {(bundle) => <Content bundle={bundle} key={params.requestBundleKey} params={params} />}
      </Answered>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.White } });
