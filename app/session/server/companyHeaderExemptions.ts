/** Older paths, as their callers write them, that must not name the selected company. */
export const legacyEndpointsWithoutCompanyKeyHeader: readonly string[] = [
  'features',
  'appInfo/version',
  'LoginWithIdToken',
  'user',
  'company',
];

/** Query endpoints with ways of their own. */
const newApi: readonly { label: string; sendWithoutCompanyHeader: boolean }[] = [
  { label: 'companyGetAssigned', sendWithoutCompanyHeader: true },
  { label: 'companySearchAll', sendWithoutCompanyHeader: true },
];

/** Whether a query is the same in every company. */
export function isAskedWithoutCompany(endpoint = ''): boolean {
  return newApi.some(
    ({ label, sendWithoutCompanyHeader }) => label === endpoint && sendWithoutCompanyHeader,
  );
}
