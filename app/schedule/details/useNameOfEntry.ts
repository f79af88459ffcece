import { useRecordName } from 'app/answers';
import { useAppSelector } from 'app/foundation/state';
import { getSelectedCompanyOrThrow } from 'app/session/companies';
import { nameEntryOf } from '../list/rows/nameEntry';

/** `useRecordName` for every page about somebody's day: a shift, a request, a change. */
export function useNameOfEntry(entry: Parameters<typeof nameEntryOf>[0] | undefined): void {
  const company = useAppSelector(getSelectedCompanyOrThrow);
  useRecordName(entry && nameEntryOf(entry, company));
}
