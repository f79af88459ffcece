import { useRecordName } from 'app/answers';
import { Colors } from 'app/kit';
import { detailsOptions, type ScreenContext } from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import type { NotificationCenterItem } from '../types';

interface NoticeParams<Notice = NotificationCenterItem> {
  notificationCenterItem?: Notice;
  /** Notices tell both of whatever they open. These pages only show what there is to read. */
  notificationCenterItemType?: number;
  showActionButtons?: boolean;
}

export type NoticePageName =
  | 'NotificationCenterScheduleChangesNotificationDetails'
  | 'NotificationCenterRequestSubmissionRangesNotificationDetails'
  | 'SignOffWindowNotification'
  | 'SelfSchedulingNotification'
  | 'AutoClockOutNotification';

declare module 'app/session/place' {
  interface RouteParams extends Record<NoticePageName, NoticeParams> {}
}

/** A screen that shows one notice as it was when it was opened. */
export function noticePage<Notice extends NotificationCenterItem>(
  Content: ComponentType<{ notice: Notice }>,
  backTestProperty?: string,
) {
  function NoticePage({ route }: Pick<ScreenContext, 'route'>) {
    const { notificationCenterItem: notice } = getNavParameters<NoticeParams<Notice>>(route);
    useRecordName(notice?.Title);
    return (
      <View style={styles.page}>
        {/* A screen that is open for one notice is used again for the next. */}
        {notice && <Content key={notice.NotificationCenterItemKey} notice={notice} />}
      </View>
    );
  }

  NoticePage.navigationOptions = detailsOptions('Notification', backTestProperty);
  return NoticePage;
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.White } });
