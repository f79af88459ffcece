export * from './api';
export { companyDtoHelper } from './companyDtoHelper';
export * from './selectors';
export { type CompaniesState, companiesReducer } from './slice';
export type { Company, CompanyItem, CompanySupportSettings, SelectedCompany } from './types';
