import { type ReactNode, Suspense } from 'react';

const NEVER = new Promise<never>(() => {});

interface KeepWhileWaitingProps {
  isWaiting: boolean;
  placeholder: ReactNode;
  children: ReactNode;
}

/**
 * Shows the placeholder alone, and keeps what was drawn before: hidden, with all its state, and not
 * drawn again until the wait is over. Screens may therefore rely on what is being waited for.
 */
export function KeepWhileWaiting({ isWaiting, placeholder, children }: KeepWhileWaitingProps) {
  return (
    <Suspense fallback={placeholder}>
      <Wait isWaiting={isWaiting}>{children}</Wait>
    </Suspense>
  );
}

function Wait({ isWaiting, children }: { isWaiting: boolean; children: ReactNode }) {
  if (isWaiting) throw NEVER;
  return children;
}
