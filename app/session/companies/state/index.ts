export * from './api';
export { companyDtoHelper } from './companyDtoHelper';
export { CompanyHeaderName, inCompany } from './companyHeader';
export * from './selectors';
export { companiesReducer } from './slice';
export type { Company, CompanyItem, SelectedCompany } from './types';
