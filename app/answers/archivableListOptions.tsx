import {
  HeaderMenuMoreButton,
  HeaderMenuMoreButtonItem,
  HeaderMenuMoreButtonRefreshItem,
  HeaderMenuMoreButtonSettingsItem,
  NavigationOptions,
} from 'app/kit';
import type { ScreenContext } from 'app/session/navigation';
import type { ReactNode } from 'react';

/** The header's menu begins it. */
export const SELECT_TO_ARCHIVE = 'SELECT_TO_ARCHIVE';

/** The header above an `ArchivableList`. */
export const archivableListOptions =
  (selectTitle: string, moreItems?: ReactNode) => (context: ScreenContext) => ({
    ...NavigationOptions('Messages', 'comments')(context),
    headerRight: () => (
      <HeaderMenuMoreButton>
        <HeaderMenuMoreButtonRefreshItem />
        <HeaderMenuMoreButtonItem
          iconName="check-circle"
          title={selectTitle}
          triggerEventName={SELECT_TO_ARCHIVE}
        />
        {moreItems}
        <HeaderMenuMoreButtonSettingsItem />
      </HeaderMenuMoreButton>
    ),
  });
