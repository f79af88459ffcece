import type { ReactNode } from 'react';
import { DamageGuard } from '../notices/DamageGuard';
import { UnreadableRow } from './UnreadableRow';

type RowGuardProps = {
  /** The row's record: another one is tried anew. */
  of: unknown;
  children: ReactNode;
};

const drawUnreadable = () => <UnreadableRow />;

/** One row that can't be drawn leaves the others. The rows of a `LongList` have it by themselves. */
export const RowGuard = ({ of, children }: RowGuardProps) => (
  <DamageGuard instead={drawUnreadable} of={of}>
    {children}
  </DamageGuard>
);
