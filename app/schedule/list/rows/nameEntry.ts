import {
  type CompanyDateConventions,
  DozaraDate,
  getLocalDateOnly,
  isDateText,
  listDays,
  writeDate,
} from 'app/foundation/dates';
import { type FullName, fullNameOf, RequestType } from 'app/foundation/sharedTypes';
import type { Task } from '../../data/listItem';

interface NamedEntry {
  Task?: Partial<Task> | null;
  Date: string;
  /** All of them, where it's about more than one. */
  days?: readonly string[];
  /** Of a request. */
  RequestType?: RequestType;
}

/** Such as "Emergency Night on June 10, 2026", or the "Removal from" it: "Request Approved" alone would promise a nurse. */
export function nameEntry(
  { Task: task, Date: day, days = [day], RequestType: type }: NamedEntry,
  company: CompanyDateConventions,
): string {
  const parts = [task?.Name || task?.Abbreviation, nameDays(days, company)];
  const name = parts.filter(Boolean).join(' on ');
  return name && type === RequestType.Delete ? `Removal from ${name}` : name;
}

/** The same with whose it is, such as "Emergency Night on June 10, 2026, Owen Parker". */
export const nameEntryOf = (
  { StaffMember: staff, ...entry }: NamedEntry & { StaffMember?: FullName | null },
  company: CompanyDateConventions,
): string => [nameEntry(entry, company), fullNameOf(staff ?? {})].filter(Boolean).join(', ');

/** "June 10, 2026 to June 12, 2026" where no day between them is missing, else "June 10, 2026 and 2 more". */
function nameDays(texts: readonly string[], company: CompanyDateConventions): string {
  const days = [...new Set(texts.filter(isDateText).map(getLocalDateOnly))].sort();
  const [first = '', last = first] = [days[0], days.at(-1)];
  const [from, to] = [first, last].map((day) =>
    writeDate(day, (it) => it.formatAsLongMonthDayAndYearForCompany(company)),
  );
  if (first === last) return from ?? '';
  const isWhole = listDays(new DozaraDate(first), new DozaraDate(last)).length === days.length;
  return isWhole ? `${from} to ${to}` : `${from} and ${days.length - 1} more`;
}
