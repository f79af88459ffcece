import { archivableListOptions } from 'app/answers';
import { useThunkDispatch } from 'app/foundation/state';
import { HeaderMenuRefreshButton, NavigableTabBarTop } from 'app/kit';
import { navigate, type ScreenContext } from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import { StyleSheet, View } from 'react-native';
import { MessageThreadsList } from './MessageThreadsList';

const TABS = [
  { routeName: 'MESSAGES', title: 'Messages' },
  { routeName: 'ARCHIVED', title: 'Archived' },
];
const ROUTES = TABS.map(({ routeName: name }) => ({ name }));

type MessageThreadsParams = { tab?: string };

declare module 'app/session/place' {
  interface RouteParams {
    MessageThreads: MessageThreadsParams;
  }
}

/** A parameter of the route, because the header changes with it. */
const isArchive = (route: ScreenContext['route']) =>
  getNavParameters<MessageThreadsParams>(route).tab === 'ARCHIVED';

/** All conversations, on two tabs. */
export function MessageThreads({ route }: Pick<ScreenContext, 'route'>) {
  const dispatch = useThunkDispatch();
  const isInArchive = isArchive(route);
  return (
    <View style={styles.page}>
      <NavigableTabBarTop
        onChangeTab={({ routeName: tab }) =>
          dispatch(navigate('MessageThreads', { params: { tab } }))
        }
        state={{ index: Number(isInArchive), routes: ROUTES }}
        tabs={TABS}
      />
      <MessageThreadsList isInArchive={isInArchive} />
    </View>
  );
}

MessageThreads.navigationOptions = (context: ScreenContext) => ({
  ...archivableListOptions('Select To Archive', 'All Messages')(context),
  ...(isArchive(context.route) && { headerRight: () => <HeaderMenuRefreshButton /> }),
});

const styles = StyleSheet.create({ page: { flex: 1 } });
