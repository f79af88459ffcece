import { useThunkDispatch } from 'app/foundation/state';
import {
  HeaderMenuMoreButton,
  HeaderMenuMoreButtonItem,
  HeaderMenuMoreButtonRefreshItem,
  HeaderMenuMoreButtonSettingsItem,
  NavigationOptions,
} from 'app/kit';
import { navigate, type ScreenContext } from 'app/session/navigation';
import type { ReactNode } from 'react';

/** The header's menu begins it. */
export const SELECT_TO_ARCHIVE = 'SELECT_TO_ARCHIVE';

type ArchivableListMenuProps = {
  selectTitle: string;
  /** Further items, each a child of its own. */
  children?: ReactNode;
};

export function ArchivableListMenu({ selectTitle, children }: ArchivableListMenuProps) {
  return (
    <HeaderMenuMoreButton>
      <HeaderMenuMoreButtonRefreshItem />
      <HeaderMenuMoreButtonItem
        iconName="check-circle"
        title={selectTitle}
        triggerEventName={SELECT_TO_ARCHIVE}
      />
      {children}
      <SettingsItem />
    </HeaderMenuMoreButton>
  );
}

/** The header above an `ArchivableList`. */
export const archivableListOptions =
  (selectTitle: string, title = 'Messages') =>
  (context: ScreenContext) => ({
    ...NavigationOptions(title, 'comments')(context),
    headerRight: () => <ArchivableListMenu selectTitle={selectTitle} />,
  });

/** By which ways people hear of what is in the list. */
function SettingsItem() {
  const dispatch = useThunkDispatch();
  const open = () => dispatch(navigate('NotificationCenterPreferences'));
  return <HeaderMenuMoreButtonSettingsItem onPress={open} />;
}
