import { useAppSelector } from 'app/foundation/state';
import { HeaderMenuRefreshButton } from 'app/kit';
import type { ViewData } from 'app/schedule/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { isPhiBlockedByAuth } from 'app/session/navItems';
import type { ScreenContext } from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import { RevealHiddenData } from 'app/settings';
import { SitePage } from 'app/sitePages';
import { StyleSheet, View } from 'react-native';
import { namedScheduleOptions } from '../scheduleViewOptions';

type Params = { viewData: ViewData };

declare module 'app/session/place' {
  interface RouteParams {
    ScheduleWebView: Params;
  }
}

/** A schedule that the service's web site draws. */
export function ScheduleWebView({ route }: Pick<ScreenContext, 'route'>) {
  const { viewMode = '' } = getNavParameters<Params>(route).viewData ?? {};
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const isLocked = useAppSelector(isPhiBlockedByAuth);

  if (isLocked) return <RevealHiddenData preventBack />;
  const query = new URLSearchParams({
    companyKey,
    viewMode: String(viewMode),
    isMobileAppView: 'true',
  });
  return (
    <View style={styles.page} testID={`${viewMode}ScheduleWebView`}>
      <SitePage path={`Mobile/Schedule?${query}`} />
    </View>
  );
}

ScheduleWebView.navigationOptions = (context: ScreenContext) => ({
  ...namedScheduleOptions(context, getNavParameters<Params>(context.route).viewData?.name),
  headerRight: () => <HeaderMenuRefreshButton />,
});

const styles = StyleSheet.create({ page: { flex: 1 } });
