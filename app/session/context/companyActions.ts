import type { Company } from 'app/session/companies';
import { Api } from 'app/session/server';

export const fetchMyCompanies = (signal?: AbortSignal) => ({
  type: 'FETCH_MY_COMPANIES',
  payload: Api._getJson<Company[]>('company', null, { expects: 'list', signal }),
});

/** For administrators, who may work in any company. */
export const fetchAllCompanies = (signal?: AbortSignal) => ({
  type: 'FETCH_ALL_COMPANIES',
  payload: Api._getJson<Company[]>('company', { IncludeAll: true }, { expects: 'list', signal }),
});
