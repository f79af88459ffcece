export { CompanyPage } from './CompanyPage';
export { MenuPage } from './MenuPage';
export { SitePage } from './SitePage';
