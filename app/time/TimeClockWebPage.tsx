import { useAppSelector } from 'app/foundation/state';
import { CenteredSpinner, Colors, DozaraText, NavigationOptions } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { getNavItemsInfo, getUrlForPage } from 'app/session/navItems';
import { SitePage } from 'app/sitePages';
import { StyleSheet, View } from 'react-native';

/** The time clock of the service's web site. */
export function TimeClockWebPage() {
  const { CompanyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const isKnown = useAppSelector(getNavItemsInfo) !== undefined;
  const pageUrl = useAppSelector((state) => getUrlForPage(state, 'TimeClock'));

  return (
    <View style={styles.page} testID="timeWebview">
      {pageUrl ? (
        // Companies may share the address: what was opened for one must not stay for the next.
        <SitePage elementStyles={WITHOUT_SITE_HEADER} key={CompanyKey} path={pageUrl} />
      ) : isKnown ? (
        <DozaraText accessibilityRole="alert" style={styles.nothing}>
          Your company has no Time page. Please contact your administrator.
        </DozaraText>
      ) : (
        <CenteredSpinner backgroundColor={Colors.White} color={Colors.Blue} />
      )}
    </View>
  );
}

TimeClockWebPage.navigationOptions = NavigationOptions('Time', 'clock-o');

/** The app has a header of its own. */
const WITHOUT_SITE_HEADER = {
  'kv-header-nav': { display: 'none' },
  content: { 'padding-top': '37px' },
};

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.White },
  nothing: { margin: 'auto', padding: 24, fontSize: 16, textAlign: 'center' },
});
