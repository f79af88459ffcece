import { appTheme, Colors, DozaraText, PageScroll } from 'app/kit';
import { detailsOptions, type ScreenContext } from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import { StyleSheet } from 'react-native';
import type { NotificationCenterItem } from '../types';

interface SchedulerNotificationParams {
  notificationCenterItem?: NotificationCenterItem;
  navigationTitle?: string;
}

declare module 'app/session/place' {
  interface RouteParams {
    NotificationCenterSchedulerNotificationDetails: SchedulerNotificationParams;
  }
}

/** What a scheduler has written to their people. */
export function SchedulerNotification({ route }: Pick<ScreenContext, 'route'>) {
  const { notificationCenterItem: notice } = getNavParameters<SchedulerNotificationParams>(route);
  return (
    <PageScroll
      contentContainerStyle={styles.message}
      key={notice?.NotificationCenterItemKey}
      style={styles.page}
    >
      <DozaraText selectable style={styles.text}>
        {notice?.Body}
      </DozaraText>
    </PageScroll>
  );
}

SchedulerNotification.navigationOptions = (context: ScreenContext) => {
  const { navigationTitle } = getNavParameters<SchedulerNotificationParams>(context.route);
  return detailsOptions(navigationTitle ?? 'Scheduler Notification')(context);
};

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.White },
  message: { padding: 16 },
  text: { color: appTheme.colors.darkText, fontSize: 16, lineHeight: 24 },
});
