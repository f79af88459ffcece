import { Answered } from 'app/answers';
import { useAppSelector } from 'app/foundation/state';
import { Colors, LongList, lineBelow } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import type { ScreenContext } from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import { StyleSheet, View } from 'react-native';
import { useRequestFormsFetchNotifyStaffForRequestBundleFormFieldQuery } from '../api';
import { RequestFormStaffMember } from '../fields/RequestFormStaffMember';
import { formScreenOptions } from '../formScreenOptions';

export interface SelectedStaffParams {
  requestBundleKey: string;
  requestFieldKey: string;
  fieldName: string;
}

declare module 'app/session/place' {
  interface RouteParams {
    [name: `${string}RequestBundleFormSelectedNotifyStaffPage`]: SelectedStaffParams;
  }
}

/** Everybody whom a request was told to. */
export function RequestBundleFormSelectedNotifyStaffPage({ route }: Pick<ScreenContext, 'route'>) {
  const { requestBundleKey, requestFieldKey } = getNavParameters<SelectedStaffParams>(
    route,
  ) as SelectedStaffParams;
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const query = useRequestFormsFetchNotifyStaffForRequestBundleFormFieldQuery({
    companyKey,
    requestBundleKey,
    requestFieldKey,
  });
  return (
    <View style={styles.page}>
      <Answered query={query}>
        {(staff) => (
          <LongList
            data={staff}
            keyExtractor={({ staffKey }) => staffKey}
            renderItem={({ item }) => (
              <View style={styles.row}>
                <RequestFormStaffMember staff={item} />
              </View>
            )}
          />
        )}
      </Answered>
    </View>
  );
}

RequestBundleFormSelectedNotifyStaffPage.navigationOptions = formScreenOptions(
  'RequestBundleFormSelectedNotifyStaffPage',
  'Notify Staff',
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.White },
  row: {
    minHeight: 48,
    justifyContent: 'center',
    paddingHorizontal: 20,
    ...lineBelow,
  },
});
