import {
  HeaderMenuMoreButton,
  HeaderMenuMoreButtonItem,
  HeaderMenuMoreButtonRefreshItem,
  HeaderMenuMoreButtonSettingsItem,
  NavigationOptions,
} from 'app/kit';
import type { ScreenContext } from 'app/session/navigation';

export const NoticeAction = { Select: 'SELECT_TO_ARCHIVE', Settings: 'SETTINGS' } as const;

/** The header above either list. */
export const noticeOptions = (selectTitle: string) => (context: ScreenContext) => ({
  ...NavigationOptions('Messages', 'comments')(context),
  headerRight: () => (
    <HeaderMenuMoreButton>
      <HeaderMenuMoreButtonRefreshItem />
      <HeaderMenuMoreButtonItem
        iconName="check-circle"
        title={selectTitle}
        triggerEventName={NoticeAction.Select}
      />
      <HeaderMenuMoreButtonSettingsItem />
    </HeaderMenuMoreButton>
  ),
});
