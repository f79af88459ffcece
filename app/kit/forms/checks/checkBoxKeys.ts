/** Phones press what has the focus by themselves. */
export const CHECK_BOX_KEYS: object = {};
