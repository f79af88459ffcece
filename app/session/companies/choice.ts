import type { Company } from './types';

export const populateCompanies = (companies: Company[], missing = 0) => ({
  type: 'POPULATE_COMPANIES',
  payload: companies,
  missing,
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
