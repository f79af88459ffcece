import { useAppSelector } from 'app/foundation/state';
import { CenteredSpinner, Colors } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { getNavItemsInfo, getUrlForPage } from 'app/session/navItems';
import { StyleSheet, View } from 'react-native';
import { NoSuchPage } from './NoSuchPage';
import { SitePage, type SitePageProps } from './SitePage';

interface MenuPageProps extends Omit<SitePageProps, 'path' | 'elementStyles'> {
  name: 'Daily' | 'NewDaily' | 'TimeClock' | 'CalendarSync';
  /** As the menu has it. */
  title: string;
  /** Room that the page needs above its content, in points, where it has a header of the site. */
  contentTop?: number;
  testID: string;
}

/** A page of the web site that has an item of its own in the menu, under the header of the app. */
export function MenuPage({ name, title, contentTop, testID, ...siteProps }: MenuPageProps) {
  const { CompanyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const isKnown = useAppSelector(getNavItemsInfo) !== undefined;
  const pageUrl = useAppSelector((state) => getUrlForPage(state, name));

  return (
    <View style={styles.page} testID={testID}>
      {pageUrl ? (
        <SitePage
          {...siteProps}
          elementStyles={
            contentTop === undefined
              ? undefined
              : {
                  'kv-header-nav': { display: 'none' },
                  content: { 'padding-top': `${contentTop}px` },
                }
          }
          // Companies may share the address: what was opened for one must not stay for the next.
          key={CompanyKey}
          path={pageUrl}
        />
      ) : isKnown ? (
        <NoSuchPage title={title} />
      ) : (
        <CenteredSpinner backgroundColor={Colors.White} color={Colors.Blue} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.White },
});
