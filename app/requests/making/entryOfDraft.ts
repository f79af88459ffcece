import type { MakeRequestState } from '../state';

/** What a request for these days is called by, as `nameEntryOf` takes it. Nothing until there are any. */
export function entryOfDraft(
  { requestStaff, requestTask }: MakeRequestState,
  days: readonly string[],
) {
  const [first] = days;
  if (!requestStaff || !first) return undefined;
  return { Task: requestTask?.Task, Date: first, days, StaffMember: requestStaff };
}
