import { useNavEvents } from 'app/foundation/navEvents';
import { useWait } from 'app/foundation/patience';
import type { WithGaps } from 'app/foundation/records';
import { useAppSelector, useThunkDispatch } from 'app/foundation/state';
import {
  type Company,
  type CompanyItem,
  companyApi,
  companyDtoHelper,
  populateCompanies,
  useCompanyGetAssignedQuery,
  useCompanySearchAllQuery,
} from 'app/session/companies';
import { getCurrentUser } from 'app/session/users';
import { useEffect, useMemo } from 'react';
import { type CompanySection, toSections } from './toSections';

export type CompanyList =
  | { status: 'loading' }
  | { status: 'failed'; error: unknown; tryAgain: () => void }
  | {
      status: 'loaded';
      companies: WithGaps<Company>;
      sections: CompanySection[];
      isUpToDate: boolean;
    };

/** The way into the app asks for the list before this page opens. */
const SECONDS_FRESH = 5;
const AFRESH = { refetchOnMountOrArgChange: SECONDS_FRESH };

/** The companies to choose from. What the service sends is kept in the store as well. */
export function useCompanyList(searchText: string): CompanyList {
  const dispatch = useThunkDispatch();
  const user = useAppSelector(getCurrentUser);
  const isAdmin = user?.IsDozaraAdmin ?? false;
  const isSearch = isAdmin && searchText !== '';

  const assignedQuery = useCompanyGetAssignedQuery({}, AFRESH);
  const searchQuery = useCompanySearchAllQuery({ searchText }, { ...AFRESH, skip: !isSearch });
  const { currentData, isFetching, isError, error, refetch } = isSearch
    ? searchQuery
    : assignedQuery;

  const companies = useCompanies(currentData);
  const assigned = useCompanies(assignedQuery.currentData);

  useWait(
    searchText === '' && !companies && isFetching,
    companyApi.util.getRunningQueryThunk('companyGetAssigned', {}),
    refetch,
  );

  useEffect(
    function keepInStore() {
      if (companies) dispatch(populateCompanies(companies.items));
    },
    [companies, dispatch],
  );

  useNavEvents({
    onNavigationDidFocus(at) {
      if ((assignedQuery.startedTimeStamp ?? 0) >= at) return;
      const secondsOld = (Date.now() - (assignedQuery.fulfilledTimeStamp ?? 0)) / 1000;
      if (secondsOld > SECONDS_FRESH) assignedQuery.refetch();
    },
  });

  const sections = useMemo(
    () =>
      toSections({
        companies: companies?.items ?? [],
        assigned: assigned?.items ?? [],
        searchText,
        isAdmin,
      }),
    [companies, assigned, searchText, isAdmin],
  );

  if (isError && !isFetching) return { status: 'failed', error, tryAgain: refetch };
  if (!user || !companies) return { status: 'loading' };
  return { status: 'loaded', companies, sections, isUpToDate: !isFetching };
}

const useCompanies = (answer: WithGaps<CompanyItem> | undefined): WithGaps<Company> | undefined =>
  useMemo(() => answer && { ...answer, items: companyDtoHelper(answer.items) }, [answer]);
