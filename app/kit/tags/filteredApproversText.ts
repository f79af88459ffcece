/** How many approvers the applied tags leave; without tags, how many there are. */
export function filteredApproversText<Key>(
  approvers: readonly { approverUserKey: Key }[],
  filteredUserKeys: readonly Key[] | null | undefined,
  appliedCount: number,
): string {
  if (appliedCount === 0) return count(approvers.length, 'Unfiltered Approver');
  const filteredKeys = new Set(filteredUserKeys);
  const left = approvers.map(({ approverUserKey }) => approverUserKey);
  return count(new Set(left.filter((key) => filteredKeys.has(key))).size, 'Filtered Approver');
}

function count(amount: number, noun: string) {
  return `${amount} ${noun}${amount === 1 ? '' : 's'}`;
}
