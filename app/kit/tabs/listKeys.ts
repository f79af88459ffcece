/** Phones have no keys that lead from one to the next. */
export const LIST_KEYS: object = {};
