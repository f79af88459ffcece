/** State of one load; every slice keeps one beside each piece of fetched data. */
export enum PromiseStateType {
  Inactive = 'Inactive',
  Pending = 'Pending',
  Fulfilled = 'Fulfilled',
  Rejected = 'Rejected',
}
