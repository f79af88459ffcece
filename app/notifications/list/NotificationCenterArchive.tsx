import type { ScreenContext } from 'app/session/navigation';
import { NotificationsList } from './NotificationsList';
import { noticeOptions } from './noticeOptions';

export function NotificationCenterArchive({ route }: Pick<ScreenContext, 'route'>) {
  return <NotificationsList archivedOnly route={route} />;
}

NotificationCenterArchive.navigationOptions = noticeOptions('Select To Unarchive');
