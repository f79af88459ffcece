import { archivableListOptions } from 'app/answers';
import type { ScreenContext } from 'app/session/navigation';
import { NotificationsList } from './NotificationsList';

export function NotificationCenterArchive({ route }: Pick<ScreenContext, 'route'>) {
  return <NotificationsList archivedOnly route={route} />;
}

NotificationCenterArchive.navigationOptions = archivableListOptions('Select To Unarchive');
