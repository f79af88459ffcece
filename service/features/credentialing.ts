import { membershipOrRefuse } from '../calls/access.ts';
import { type Endpoints, inCompany } from '../calls/endpoint.ts';

export const credentialing: Endpoints = {
  'POST Credentialing/RecordMobileLogin': inCompany(({ account, query }) => {
    membershipOrRefuse(account, query('CompanyKey'));
  }),
};
