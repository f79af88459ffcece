import { ArchivableListMenu } from 'app/answers';
import { useAppSelector } from 'app/foundation/state';
import { HeaderMenuMoreButtonItem, NavigationOptions } from 'app/kit';
import { MessageThreadsList } from 'app/messaging';
import { isMessagingEnabled } from 'app/session/navItems';
import { type ScreenContext, useNavEvents } from 'app/session/navigation';
import { useState } from 'react';
import { NotificationsList } from './NotificationsList';

const SHOW_NOTIFICATIONS = 'ARCHIVED_NOTIFICATIONS';
const SHOW_MESSAGES = 'ARCHIVED_MESSAGES';

/** Archived notices; or, as the header's menu says, archived conversations. */
export function NotificationCenterArchive({ route }: Pick<ScreenContext, 'route'>) {
  const hasMessages = useAppSelector(isMessagingEnabled);
  const [areMessagesShown, setAreMessagesShown] = useState(false);
  useNavEvents({
    onNavigationButtonAction(name) {
      if (name === SHOW_MESSAGES) setAreMessagesShown(true);
      if (name === SHOW_NOTIFICATIONS) setAreMessagesShown(false);
    },
  });
  return hasMessages && areMessagesShown ? (
    <MessageThreadsList isInArchive shouldShowComposeButton={false} />
  ) : (
    <NotificationsList archivedOnly route={route} />
  );
}

NotificationCenterArchive.navigationOptions = (context: ScreenContext) => ({
  ...NavigationOptions('Messages', 'comments')(context),
  headerRight: () => <ArchiveMenu />,
});

function ArchiveMenu() {
  const hasMessages = useAppSelector(isMessagingEnabled);
  return (
    <ArchivableListMenu selectTitle="Select To Unarchive">
      <HeaderMenuMoreButtonItem
        iconName="bell"
        title="Archived Notifications"
        triggerEventName={SHOW_NOTIFICATIONS}
      />
      {hasMessages && (
        <HeaderMenuMoreButtonItem
          iconName="comments"
          title="Archived Messages"
          triggerEventName={SHOW_MESSAGES}
        />
      )}
    </ArchivableListMenu>
  );
}
