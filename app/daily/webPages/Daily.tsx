import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { HeaderMenuRefreshButton, IconType, NavigationOptions } from 'app/kit';
import { endExpiredSession, getHasEnhancedSecurity } from 'app/session/auth';
import { isPhiBlockedByAuth } from 'app/session/navItems';
import type { ScreenContext } from 'app/session/navigation';
import { RevealHiddenData } from 'app/settings';
import { MenuPage } from 'app/sitePages';

type Variant = Pick<Parameters<typeof MenuPage>[0], 'name' | 'title' | 'contentTop' | 'testID'>;

/** The operating day as the service's web site draws it. It shows patients, so it waits for the PIN. */
function Daily(variant: Variant) {
  const dispatch = useThunkDispatch();
  const isBlocked = useAppSelector(isPhiBlockedByAuth);
  // Whoever has no PIN isn't asked for one. As long as nobody knows, there may be one.
  const hasNoPin = useAppSelector(getHasEnhancedSecurity) === false;
  if (isBlocked && !hasNoPin) return <RevealHiddenData preventBack />;
  return <MenuPage {...variant} onSignedOut={() => dispatch(endExpiredSession())} />;
}

const optionsOf =
  ({ name, title }: Variant) =>
  (context: ScreenContext) => ({
    ...NavigationOptions(title, 'clipboard-text', IconType.MaterialCommunity)(context),
    headerRight: () => (
      <HeaderMenuRefreshButton
        iconType={IconType.MaterialCommunity}
        testProperty={`${name}:Refresh`}
      />
    ),
  });

const DAILY: Variant = { name: 'Daily', title: 'Daily', contentTop: 0, testID: 'dailyWebview' };
export const DailyHome = () => <Daily {...DAILY} />;
DailyHome.navigationOptions = optionsOf(DAILY);

const CAPACITY: Variant = {
  name: 'NewDaily',
  title: 'Capacity',
  contentTop: 45,
  testID: 'newDailyWebview',
};
export const NewDailyHome = () => <Daily {...CAPACITY} />;
NewDailyHome.navigationOptions = optionsOf(CAPACITY);
