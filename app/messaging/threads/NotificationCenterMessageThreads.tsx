import { archivableListOptions } from 'app/answers';
import { useAppSelector } from 'app/foundation/state';
import { isMessagingEnabled } from 'app/session/navItems';
import { MessageThreadsList } from './MessageThreadsList';

/** Empty in a company without messages, until its tab bar has led on. */
export function NotificationCenterMessageThreads() {
  return useAppSelector(isMessagingEnabled) && <MessageThreadsList />;
}

NotificationCenterMessageThreads.navigationOptions = archivableListOptions('Select To Archive');
