export * from './api';
export { populateCompanies, selectMyCompany, setIsSwitchingCompanies } from './choice';
export { companyClocks } from './companyClocks';
export { companyDtoHelper } from './companyDtoHelper';
export { CompanyHeaderName, inCompany } from './companyHeader';
export { companyUserPreferencesReducer, setWeekDisplayType } from './companyUserPreferences';
export * from './selectors';
export { companiesReducer } from './slice';
export type { Company, CompanyItem, OfCompany, SelectedCompany } from './types';
