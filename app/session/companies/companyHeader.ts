export const CompanyHeaderName = 'X-Dozara-CompanyKey';

/** For what is asked about a company before it is the selected one. */
export const inCompany = (companyKey: string) => ({ [CompanyHeaderName]: companyKey });
