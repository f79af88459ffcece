import { type Choice, ChoicePage } from 'app/answers';
import { countGaps } from 'app/foundation/records';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { detailsOptions, type ScreenContext } from 'app/session/navigation';
import { getNavParameters } from 'app/session/place';
import {
  type PhoneServiceProvider,
  setMobileServiceProvider,
  setPagerServiceProvider,
} from '../state';
import { PhoneServiceProviderTypeDetails, ServiceProviderType } from './phoneServiceProviders';

type Params = { serviceProviderType: ServiceProviderType };

declare module 'app/session/place' {
  interface RouteParams {
    ContactInformationServiceProvider: Params;
  }
}

/** Which company carries the calls of a phone, or the pages of a pager. */
export function SelectServiceProviderPage({ route }: Pick<ScreenContext, 'route'>) {
  const dispatch = useThunkDispatch();
  const { serviceProviderType } = getNavParameters<Params>(route);
  const { CompanyKey: companyKey } = useAppSelector(getSelectedCompanyOrThrow);
  const isMobile = serviceProviderType === ServiceProviderType.Mobile;
  const choose = isMobile ? setMobileServiceProvider : setPagerServiceProvider;
  return (
    <ChoicePage
      describe={describeProvider}
      emptyText="No service providers available"
      getCountText={(count) => `${count} Service Provider(s)`}
      onSelect={(provider) => dispatch(choose(companyKey, provider))}
      query={ALL_PROVIDERS}
    />
  );
}

SelectServiceProviderPage.navigationOptions = detailsOptions('Select Service Provider');

/** The app knows them without asking. */
const ALL_PROVIDERS = {
  currentData: countGaps(
    [...PhoneServiceProviderTypeDetails].sort((one, other) => (one.name < other.name ? -1 : 1)),
  ),
  isError: false,
  isFetching: false,
  refetch() {},
};

const describeProvider = ({ value, name }: PhoneServiceProvider): Choice => ({
  key: String(value),
  abbreviation: name,
  name,
  testId: `Select:serviceProvider:${name}`,
});
