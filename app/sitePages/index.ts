export { CompanyPage } from './CompanyPage';
export { SitePage } from './SitePage';
