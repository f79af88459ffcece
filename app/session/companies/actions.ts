import { Api } from 'app/session/server';
import type { Company } from './state';

export const fetchMyCompanies = (signal?: AbortSignal) => ({
  type: 'FETCH_MY_COMPANIES',
  payload: Api._getJson<Company[]>('company', null, { expects: 'list', signal }),
});

/** For administrators, who may work in any company. */
export const fetchAllCompanies = (signal?: AbortSignal) => ({
  type: 'FETCH_ALL_COMPANIES',
  payload: Api._getJson<Company[]>('company', { IncludeAll: true }, { expects: 'list', signal }),
});

/** Selects the company as well, without a look at whether the person may enter it. */
export const fetchCompanyByKey = (CompanyKey: string) => ({
  type: 'FETCH_COMPANY_BY_KEY',
  payload: Api._getJson<Company>('company/companyByKey', { CompanyKey }),
});

export const populateCompanies = (companies: Company[]) => ({
  type: 'POPULATE_COMPANIES',
  payload: companies,
});

/** From here on every call names this company. */
export const selectMyCompany = (company: Pick<Company, 'CompanyKey'>) => ({
  type: 'SELECT_MY_COMPANY',
  payload: company,
});

export const setIsSwitchingCompanies = (isSwitching: boolean) => ({
  type: 'SET_IS_SWITCHING_COMPANIES',
  payload: isSwitching,
});
