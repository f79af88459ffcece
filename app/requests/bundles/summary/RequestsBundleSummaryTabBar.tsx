import { skipToken } from '@reduxjs/toolkit/query';
import { isFeatureEnabled } from 'app/foundation/featureSwitches';
import { FeatureKey } from 'app/foundation/sharedTypes';
import { useAppSelector } from 'app/foundation/state';
import type { NavigableTabBarTopProps } from 'app/kit';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { ScreenTabBar } from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import { useRequestGetRequestBundleDetailsQuery } from '../api';
import type { RequestBundleNavParams } from '../bundleParams';

type TabsState = NavigableTabBarTopProps['state'] & { routes: readonly { params?: object }[] };

export function RequestsBundleSummaryTabBar({ state }: { state: TabsState }) {
  const { requestBundleKey } = getNavParameters<RequestBundleNavParams>(state.routes[0]);
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const hasForms = useAppSelector((store) => isFeatureEnabled(store, FeatureKey.MobileRequestForm));
  const { currentData: bundle } = useRequestGetRequestBundleDetailsQuery(
    hasForms && requestBundleKey ? { companyKey, requestBundleKey } : skipToken,
  );
  return (
    <ScreenTabBar
      state={state}
      tabs={[
        { title: 'Assignments', routeName: 'RequestAssignments' },
        { title: 'Form', routeName: 'RequestFormSummary', isDisabled: !bundle?.requestFormKey },
        { title: 'Log', routeName: 'RequestLogs' },
      ]}
    />
  );
}
