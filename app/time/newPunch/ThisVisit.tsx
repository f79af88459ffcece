import { RESUME_COMPLETE_EVENT, useEventListener } from 'app/foundation/appEvents';
import { Fragment, type ReactNode, useState } from 'react';

/** As old as a position may be. */
const VISIT_MS = 5 * 60_000;

/**
 * A punch begins when its page opens, and where. Whoever comes back to the page later, perhaps the next
 * morning, opens it anew: they must not be paid for the night.
 */
export function ThisVisit({ children }: { children: ReactNode }) {
  const [openedAt, setOpenedAt] = useState(Date.now);
  useEventListener(RESUME_COMPLETE_EVENT, function openAnewIfLater() {
    if (Date.now() - openedAt > VISIT_MS) setOpenedAt(Date.now());
  });
  return <Fragment key={openedAt}>{children}</Fragment>;
}
