import { Colors } from 'app/kit';
import type { ScreenContext } from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import { StyleSheet, View } from 'react-native';
import { openLinkedSchedule } from './opening/openSchedule';
import { namedScheduleOptions } from './scheduleViewOptions';
import type { ScheduleSection } from './sections/buildSections';
import { ScheduleSections } from './sections/ScheduleSections';

type Params = { viewData: ScheduleSection };

declare module 'app/session/place' {
  interface RouteParams {
    ScheduleQuickLinkList: Params;
  }
}

/** The links of one collection, where collections have pages of their own. */
export function QuickLinkList({ route }: Pick<ScreenContext, 'route'>) {
  const { linkList = [], missing } = getNavParameters<Params>(route).viewData ?? {};
  return (
    <View style={styles.page}>
      <ScheduleSections
        opening={openLinkedSchedule}
        sections={[{ key: 'links', title: '', data: linkList, missing }]}
      />
    </View>
  );
}

QuickLinkList.navigationOptions = (context: ScreenContext) =>
  namedScheduleOptions(context, getNavParameters<Params>(context.route).viewData?.title);

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.White } });
