import { environmentIsProd } from 'app/foundation/config';
import { isFeatureEnabled } from 'app/foundation/featureSwitches';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { keepWhileEqual, type RootState } from 'app/foundation/state';
import { isEnhancedSecurityAndResetSecurityPinEnabled } from 'app/session/auth';
import {
  companyApi,
  getSelectedCompany,
  getSelectedCompanyOrThrow,
  hasSeveralCompanies,
} from 'app/session/companies';
import { getCurrentUser } from 'app/session/users';
import { memoize } from 'es-toolkit/function';
import { getNavItemsInfo } from './navItemsInfo';
import { isScheduledUserAndContactInformationEnabled } from './rights';

const selectSupportOf = memoize((companyKey: string) =>
  companyApi.endpoints.companyGetMobileSupportMessagingSettingsForCompany.select({ companyKey }),
);

/** What the drawer offers, from top to bottom. Null before the selected company's answer. */
export const getRouteNamesToShow = keepWhileEqual(function getRouteNamesToShow(
  state: RootState,
): string[] | null {
  const { CompanyKey: companyKey } = getSelectedCompanyOrThrow(state);
  const info = getNavItemsInfo(state);
  if (!info) return null;

  const hasSwapMarket = info.IsSwapMarketEnabled === true;
  const hasCustomerPortal = isFeatureEnabled(state, FeatureKey.CustomerPortalLink);
  const hasSchedulingPeriod = state.schedules.appState.selfSchedulingPeriods.length > 0;
  const hasSupportPhone = Boolean(selectSupportOf(companyKey)(state).data?.supportPhoneNumber);
  const hasUserSettings =
    isFeatureEnabled(state, FeatureKey.MobileCalendarWeekDisplay) ||
    isEnhancedSecurityAndResetSecurityPinEnabled(state) ||
    isScheduledUserAndContactInformationEnabled(state);

  const offers: [name: string, isOffered: boolean | undefined][] = [
    ['NewSelectCompany', true],
    ['ProfileSwitching', info.IsProfileSwitchingEnabled],
    [hasSwapMarket ? 'Home' : 'HomeNoSwapMarket', info.IsScheduledUser],
    ['NotificationCenter', true],
    ['Request', info.IsRequestEnabled],
    ['Swap', info.IsSwapEnabled],
    ['Daily', info.IsDailyEnabled],
    ['NewDaily', info.IsNewDailyEnabled],
    ['TimeClock', info.IsTimeClockEnabled],
    ['Credentialing', info.IsCredentialingEnabled],
    [hasSwapMarket ? 'Schedule' : 'ScheduleNoSwapMarket', info.IsViewEnabled],
    [
      info.IsSelfSchedulingEnabled && hasSchedulingPeriod ? 'CalendarSettings' : 'CalendarSync',
      info.IsCalendarSyncEnabled,
    ],
    ['FullSite', true],
    ['DeveloperOptions', !environmentIsProd()],
    [hasCustomerPortal ? 'CustomerPortal' : 'HelpCenter', true],
    ['CallSupportPhone', !hasCustomerPortal || hasSupportPhone],
    ['UserSettings', hasUserSettings],
    ['SignOut', true],
  ];
  return offers.filter(([, isOffered]) => isOffered).map(([name]) => name);
});

/** Drawer routes that lead to a further choice. */
export const getRouteNamesWithCaret = keepWhileEqual(function getRouteNamesWithCaret(
  state: RootState,
): string[] {
  const info = getNavItemsInfo(state);
  if (!info || !getSelectedCompany(state)) return [];
  const canChooseCompany = getCurrentUser(state)?.IsDozaraAdmin || hasSeveralCompanies(state);
  return [
    ...(canChooseCompany ? ['NewSelectCompany'] : []),
    ...(info.IsProfileSwitchingEnabled ? ['ProfileSwitching'] : []),
  ];
});
