import type { UnknownAction } from '@reduxjs/toolkit';
import { PromiseStateType } from 'app/foundation/sharedTypes';
import type { Company } from './types';

declare module 'app/foundation/state' {
  interface RootState {
    companies: ReturnType<typeof companiesReducer>;
  }
}

interface CompaniesState {
  appState: {
    fetchMyCompaniesStatus: PromiseStateType;
    fetchAllCompaniesStatus: PromiseStateType;
    isSwitchingCompanies: boolean;
    selectedCompanyKey?: string;
    /** So many more couldn't be shown in the latest list. */
    missing: number;
  };
  /** Every company met so far, by its key. */
  entities: Record<string, Company>;
}

const initialState: CompaniesState = {
  appState: {
    fetchMyCompaniesStatus: PromiseStateType.Inactive,
    fetchAllCompaniesStatus: PromiseStateType.Inactive,
    isSwitchingCompanies: false,
    missing: 0,
  },
  entities: {},
};

// biome-ignore lint/suspicious/noExplicitAny: each action type has its own payload
type CompaniesAction = UnknownAction & { payload?: any; missing?: number };

export function companiesReducer(
  state: CompaniesState = initialState,
  { type, payload, missing = 0 }: CompaniesAction,
): CompaniesState {
  const { Pending, Fulfilled, Rejected } = PromiseStateType;

  function withAppState(changes: Partial<CompaniesState['appState']>): CompaniesState {
    return { ...state, appState: { ...state.appState, ...changes } };
  }

  switch (type) {
    case 'FETCH_MY_COMPANIES_PENDING':
      return withAppState({ fetchMyCompaniesStatus: Pending });
    case 'FETCH_MY_COMPANIES_REJECTED':
      return withAppState({ fetchMyCompaniesStatus: Rejected });
    case 'FETCH_MY_COMPANIES_FULFILLED':
      return {
        ...withAppState({ fetchMyCompaniesStatus: Fulfilled }),
        entities: withCompanies(state.entities, payload),
      };

    case 'FETCH_ALL_COMPANIES_PENDING':
      return withAppState({ fetchAllCompaniesStatus: Pending });
    case 'FETCH_ALL_COMPANIES_REJECTED':
      return withAppState({ fetchAllCompaniesStatus: Rejected });
    case 'FETCH_ALL_COMPANIES_FULFILLED':
      return {
        ...withAppState({ fetchAllCompaniesStatus: Fulfilled }),
        entities: withCompanies(state.entities, payload),
      };

    case 'POPULATE_COMPANIES':
      return { ...withAppState({ missing }), entities: withCompanies(state.entities, payload) };
    case 'SELECT_MY_COMPANY':
      return withAppState({ selectedCompanyKey: payload.CompanyKey });
    case 'SET_IS_SWITCHING_COMPANIES':
      return withAppState({ isSwitchingCompanies: payload });

    default:
      return state;
  }
}

/** The service may answer with nothing at all. */
function withCompanies(
  entities: CompaniesState['entities'],
  companies: Company[] | null | undefined,
): CompaniesState['entities'] {
  if (!companies?.length) return entities;
  const met = companies.map((company) => [company.CompanyKey, company]);
  return { ...entities, ...Object.fromEntries(met) };
}
