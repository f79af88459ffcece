import { membershipOrRefuse } from './access.ts';
import { type Endpoints, inCompany } from './feature.ts';

export const credentialing: Endpoints = {
  'POST Credentialing/RecordMobileLogin': inCompany(({ account, query }) => {
    membershipOrRefuse(account, query('CompanyKey'));
  }),
};
