import { Answered, type Query, useKeptFresh } from 'app/answers';
import { useThunkDispatch } from 'app/foundation/state';
import { Colors, DozaraFab, HeaderMenuRefreshButton, NavigationOptions } from 'app/kit';
import { navigate, type ScreenContext } from 'app/session/navigation';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

type RequestsPageProps<Answer> = { query: Query<Answer>; children: (answer: Answer) => ReactNode };

/** What the tabs of the Requests area have in common: their header, "Refresh" and "+". */
export function RequestsPage<Answer>({ query, children }: RequestsPageProps<Answer>) {
  const dispatch = useThunkDispatch();
  useKeptFresh(query);
  return (
    <View style={styles.page}>
      <Answered query={query}>{children}</Answered>
      <DozaraFab
        accessibilityLabel="Create Request"
        iconName="plus"
        onPress={() => dispatch(navigate('GuidedRequestCreate'))}
      />
    </View>
  );
}

export const requestsPageOptions = (context: ScreenContext) => ({
  ...NavigationOptions('Requests', 'calendar-plus-o')(context),
  headerRight: () => <HeaderMenuRefreshButton />,
});

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.White } });
