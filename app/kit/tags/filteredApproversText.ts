import { countOf } from 'app/foundation/countOf';
/** How many approvers the applied tags leave; without tags, how many there are. */
export function filteredApproversText<Key>(
  approvers: readonly { approverUserKey: Key }[],
  filteredUserKeys: readonly Key[] | null | undefined,
  appliedCount: number,
): string {
  if (appliedCount === 0) return countOf(approvers.length, 'Unfiltered Approver');
  const filteredKeys = new Set(filteredUserKeys);
  const left = approvers.map(({ approverUserKey }) => approverUserKey);
  return countOf(new Set(left.filter((key) => filteredKeys.has(key))).size, 'Filtered Approver');
}
