import { Answered, useKeptFresh, useRecordName } from 'app/answers';
import { Colors } from 'app/kit';
import type { ScreenContext } from 'app/session/navigation';
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { useNewsForRequestLists } from '../../lists/useNewsForRequestLists';
import { BundleName, useBundleName } from '../BundleName';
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
  useRecordName(useBundleName(params.requestBundleKey));
  return (
    <View style={styles.page}>
      <BundleName requestBundleKey={params.requestBundleKey} />
      <Answered query={query}>
        {/* A summary that is open for one bundle is used again for the next. */}
        {(bundle) => <Content bundle={bundle} key={params.requestBundleKey} params={params} />}
      </Answered>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.White } });
