import { countOf } from 'app/foundation/countOf';
import { UnreadableRow } from './UnreadableRow';

/** Above a list, or in its place: without it a gap looks like nothing to see. `name` is that of one row. */
export const missingRows = (count: number, name: string) =>
  count > 0 ? <UnreadableRow text={`${countOf(count, name)} can't be shown.`} /> : undefined;
