import type { Company } from 'app/session/companies';
import { Api } from 'app/session/server';

/** Nobody chooses from them: a company is looked up among them. */
const BY_KEY = { expects: 'list', keepsGaps: false } as const;

export const fetchMyCompanies = (signal?: AbortSignal) => ({
  type: 'FETCH_MY_COMPANIES',
  payload: Api._getJson<Company[]>('company', null, { ...BY_KEY, signal }),
});

/** For administrators, who may work in any company. */
export const fetchAllCompanies = (signal?: AbortSignal) => ({
  type: 'FETCH_ALL_COMPANIES',
  payload: Api._getJson<Company[]>('company', { IncludeAll: true }, { ...BY_KEY, signal }),
});
