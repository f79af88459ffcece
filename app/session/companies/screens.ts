export { NewSelectCompany } from './NewSelectCompany';
