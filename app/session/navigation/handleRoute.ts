import { DozaraConfig } from 'app/foundation/config';
import { isFeatureEnabled } from 'app/foundation/featureSwitches';
import { FeatureKey } from 'app/foundation/sharedTypes';
import type { RootState } from 'app/foundation/state';
import { callNumber, openLink } from 'app/kit';
import { companyApi, getSelectedCompanyOrThrow } from 'app/session/companies';
import { getUrlForPage, isScheduledUser, isSwapMarketEnabled } from 'app/session/navItems';

/**
 * Every navigation by name passes here: some names stand for others, some depend on the person, and
 * some lead out of the app. Those are opened at once and answer with nothing to navigate to.
 */
export function handleRoute(state: RootState, name: string): string | undefined {
  switch (name) {
    case 'SelectCompany':
      return 'NewSelectCompany';
    case 'Messages':
      return 'NotificationCenterMessages';
    case 'Home':
    case 'HomeNoSwapMarket': {
      const home = isScheduledUser(state) ? 'Home' : 'Schedule';
      return isSwapMarketEnabled(state) ? home : `${home}NoSwapMarket`;
    }
    case 'HelpCenter':
    case 'FullSite':
      openPage(getUrlForPage(state, name), DozaraConfig.siteUrl);
      return undefined;
    case 'CustomerPortal':
      openPage(getUrlForPage(state, name));
      return undefined;
    case 'CallSupportPhone':
      callNumber(supportPhoneNumber(state));
      return undefined;
    default:
      return name;
  }
}

function openPage(page: string | null, site = ''): void {
  if (page !== null) openLink(site + page, 'this page');
}

function supportPhoneNumber(state: RootState): string {
  const { CompanyKey: companyKey } = getSelectedCompanyOrThrow(state);
  const settings = companyApi.endpoints.companyGetMobileSupportMessagingSettingsForCompany.select({
    companyKey,
  })(state);
  const isCustomizable = isFeatureEnabled(
    state,
    FeatureKey.MobileCustomizableSupportContactInformation,
  );
  const companyNumber = isCustomizable && settings.data?.supportPhoneNumber;
  return companyNumber || DozaraConfig.supportPhoneNumber;
}
