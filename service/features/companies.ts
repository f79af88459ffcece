import { companyOrRefuse } from '../calls/access.ts';
import { type Endpoints, inCompany, signedIn } from '../calls/endpoint.ts';
import type { Company } from '../hospital/companies.ts';
import { companiesOf } from '../hospital/hospital.ts';
import { pascalCase } from '../schedule/records.ts';

export const companies: Endpoints = {
  'GET company': signedIn(({ account, world, optionalQuery }) => {
    const all = companiesOf(world.hospital, account);
    return (optionalQuery('IncludeAll') === 'true' ? all : all.filter(isAssigned(account))).map(
      olderRecord,
    );
  }),
  'GET company/companyByKey': signedIn(({ account, world, query }) =>
    olderRecord(companyOrRefuse(world, account, query('CompanyKey'))),
  ),
  'GET company/assigned': signedIn(({ account, world }) => ({
    items: companiesOf(world.hospital, account).filter(isAssigned(account)).map(newerRecord),
  })),
  'GET company/search': signedIn(({ account, world, query }) => {
    const text = query('SearchText').toLowerCase();
    const matches = companiesOf(world.hospital, account).filter(({ name }) =>
      name.toLowerCase().includes(text),
    );
    return { items: matches.map(newerRecord) };
  }),
  'GET company/find': signedIn(({ account, world, query }) =>
    newerRecord(companyOrRefuse(world, account, query('CompanyKey'))),
  ),
  'GET company/mobileSupportMessagingCompanySettings': inCompany(({ account, world, query }) => {
    const company = companyOrRefuse(world, account, query('CompanyKey'));
    return {
      supportPhoneNumber: company.supportPhoneNumber,
      isMobileScheduleTabHeaderEnabled: company.scheduleNotice !== '',
      scheduleTabHeaderLabel: 'Notice',
      scheduleTabHeaderContent: company.scheduleNotice,
    };
  }),
};

const isAssigned =
  ({ memberships }: { memberships: { companyKey: string }[] }) =>
  ({ companyKey }: Company) =>
    memberships.some((one) => one.companyKey === companyKey);

function newerRecord({ supportPhoneNumber: _, scheduleNotice: __, ...company }: Company) {
  return { ...company, timeFormatType: company.timeFormat === 'H:mm' ? 1 : 0 };
}

function olderRecord(company: Company) {
  const { timeFormatType, ...record } = newerRecord(company);
  return pascalCase({ ...record, timeFormatType: timeFormatType === 1 ? '24-Hour' : '12-Hour' });
}
