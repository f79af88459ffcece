import { Colors } from './colors';

/** Parts a row of a list or a form from the next one. */
export const lineBelow = { borderBottomWidth: 1, borderBottomColor: Colors.LightGrey } as const;
