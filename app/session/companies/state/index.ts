export * from './api';
export { companyDtoHelper } from './companyDtoHelper';
export { CompanyHeaderName, inCompany } from './companyHeader';
export * from './selectors';
export { type CompaniesState, companiesReducer } from './slice';
export type { Company, CompanyItem, CompanySupportSettings, SelectedCompany } from './types';
