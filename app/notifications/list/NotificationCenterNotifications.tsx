import { archivableListOptions } from 'app/answers';
import type { ScreenContext } from 'app/session/navigation';
import { NotificationsList } from './NotificationsList';

/** What the company has to tell this person. A link to one of the notices opens it from here. */
export function NotificationCenterNotifications({ route }: Pick<ScreenContext, 'route'>) {
  return <NotificationsList route={route} />;
}

NotificationCenterNotifications.navigationOptions = archivableListOptions('Select To Archive');
