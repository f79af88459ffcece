import type { Company } from 'app/session/companies';

export interface CompanySection {
  key: string;
  title: string;
  emptyMessage?: string;
  data: Company[];
}

interface Listed {
  companies: Company[];
  assigned: Company[];
  searchText: string;
  /** Searches among all companies; everyone else among their own. */
  isAdmin: boolean;
}

/** None at all when there is nothing to list, or the search found nothing. */
export function toSections({ companies, assigned, searchText, isAdmin }: Listed): CompanySection[] {
  const text = searchText.toLowerCase();
  const matches = companies.filter(({ Name }) => (Name ?? '').toLowerCase().includes(text));
  if (!matches.length) return [];
  if (!searchText) return [{ key: '1', title: 'My Companies', data: matches }];

  const assignedKeys = new Set(assigned.map(({ CompanyKey }) => CompanyKey));
  const isMine = ({ CompanyKey }: Company) => assignedKeys.has(CompanyKey);
  const mine: CompanySection = {
    key: '1',
    title: 'My Companies',
    emptyMessage: 'No companies matched your search.',
    data: matches.filter(isMine),
  };
  const others: CompanySection = {
    key: '2',
    title: 'All Companies',
    emptyMessage: 'No additional companies matched your search.',
    data: matches.filter((company) => !isMine(company)),
  };
  return isAdmin ? [mine, others] : [mine];
}
