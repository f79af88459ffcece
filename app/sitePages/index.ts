export { CompanyPage } from './CompanyPage';
export { MenuPage } from './MenuPage';
export { NoSuchPage } from './NoSuchPage';
export { SitePage } from './SitePage';
